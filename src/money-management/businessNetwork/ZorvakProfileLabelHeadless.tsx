/*
 * Gives a render function a business's names through two chained queries. The account query runs
 * only when there is an account id but no `networkId`, and the id it finds feeds the profile
 * query. Without a token both are skipped.
 */
import type { ReactNode } from 'react'
import type { MaybeToken } from '@/transport/gateway/classic/v2Types'
import useV2RetrieveAccountRelatedNetworkObjectQuery from './useV2RetrieveAccountRelatedNetworkObjectQuery'
import useV2RetrieveNetworkBusinessProfileQuery from './useV2RetrieveNetworkBusinessProfileQuery'

export type ZorvakProfileLabelHeadlessProps = {
  /** The profile's id. Without it the profile is found through `accountId`. */
  networkId?: string | null
  accountId?: string | null
  token: MaybeToken
  children: (result: {
    isLoading: boolean
    displayName: string | null
    username: string | null
    error: null
  }) => ReactNode
}

const component = 'ZorvakProfileLabelHeadless'

/** The public names of another business on the network. A failed lookup gives no names, and no error. */
export function ZorvakProfileLabelHeadless({
  networkId,
  accountId,
  token,
  children,
}: ZorvakProfileLabelHeadlessProps) {
  // Hooks must run on every render in the same order, so an unneeded query is skipped by its
  // options and not by a branch.
  const account = useV2RetrieveAccountRelatedNetworkObjectQuery(
    token && accountId && !networkId
      ? { token, variables: { id: accountId }, component }
      : { skip: true, component },
  )
  const id =
    account.data?.v2SecondaryRoutingOfRetrieveAccount?.relatedNetworkObject?.networkBusinessProfile ||
    networkId
  const lookup = useV2RetrieveNetworkBusinessProfileQuery(
    token && id ? { token, variables: { id }, component } : { skip: true, component },
  )
  // While either query loads, the names are null even if the profile query already holds data.
  const isLoading = account.loading || lookup.loading
  const profile = isLoading ? undefined : lookup.data?.v2RetrieveNetworkBusinessProfile
  return children({
    isLoading,
    displayName: profile?.displayName ?? null,
    username: profile?.username ?? null,
    error: null,
  })
}
