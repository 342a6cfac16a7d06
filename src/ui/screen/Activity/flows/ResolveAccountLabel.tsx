/*
 * Finds the text for one side of a flow and hands it to a render function as a `FlowRowField`.
 * Most kinds of account resolve at once from the label given; a business on the network goes
 * through a profile lookup and passes through a loading field first.
 */
import { checkPermissions } from '@wisp/data'
import type { ReactNode } from 'react'
import { type FlowAccount, ZorvakProfileLabelHeadless } from '@/money-management'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { isNetworkBusinessProfile } from './flowLabels'
import { type FlowRowField, LOADING_FIELD, resolvedField } from './FlowRowView'

/**
 * `children` is a function rather than an element, so a caller can nest two of these and have both
 * fields at hand in the innermost one.
 */
type Shared = { token: CapabilityToken; children: (field: FlowRowField) => ReactNode }

/** The label of one side of a flow. For a business on the network it is the "@username", once that has loaded. */
export function ResolveAccountLabel({
  account,
  label,
  token,
  children,
}: Shared & { account: FlowAccount; label: string }) {
  // The guard also narrows the type, which is what makes `networkBusinessProfile` and `accountId`
  // readable below.
  if (!isNetworkBusinessProfile(account)) return children(resolvedField(label))
  return (
    <ResolveProfileLabel
      networkId={account.networkBusinessProfile}
      accountId={account.accountId}
      fallbackLabel={label}
      token={token}
    >
      {children}
    </ResolveProfileLabel>
  )
}

type ResolveProfileLabelProps = Shared & {
  networkId?: string | null
  accountId?: string | null
  fallbackLabel: string
  format?: (text: string) => string
}

export function ResolveProfileLabel({
  networkId,
  accountId,
  fallbackLabel,
  format = (text) => text,
  token,
  children,
}: ResolveProfileLabelProps) {
  // The lookup receives the token returned for these two queries, not the caller's own, so a
  // further query in the lookup would have to be listed here.
  const lookupToken = checkPermissions(token, {
    Query_v2SecondaryRoutingOfRetrieveAccount: true,
    Query_v2RetrieveNetworkBusinessProfile: true,
  })
  return (
    <ZorvakProfileLabelHeadless networkId={networkId} accountId={accountId} token={lookupToken}>
      {({ isLoading, username }) =>
        children(isLoading ? LOADING_FIELD : resolvedField(format(username ? `@${username}` : fallbackLabel)))
      }
    </ZorvakProfileLabelHeadless>
  )
}
