import { type ComponentType, type ReactNode, useMemo } from 'react'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { useAccountId } from '@/session/records/useAccountId'
import { useSessionLoading } from '@/session/records/useSession'
import { LoadingScreen } from '@/ui/kit/LoadingScreen'
import { checkPermissions } from '@wisp/data'
import type { CapabilityToken, LiveMode } from './CapabilityToken'
import { getAccountVerifiedToken } from './tokenFactories'
import { getUserTokenWithoutCompartmentId } from './tokenIds'
import useGetLegacyTestModeEnvironmentQuery from './useGetLegacyTestModeEnvironmentQuery'
import { useV1Permissions } from './useV1Permissions'
import { WithRootToken } from './WithRootToken'

type RequestScope = { accountToken: string; compartmentId: string; liveMode: LiveMode }

type Props = {
  /** `scopeId` is the id of the tree's compartment. */
  children: (token: CapabilityToken, scopeId: string, requestScope: RequestScope) => ReactNode
  loadingComponent?: ComponentType
  errorComponent?: ComponentType
}

const component = 'WithMobileToken'

/** Gives a screen tree the token of the signed-in account, for its live or its test data. */
export function WithMobileToken({
  children,
  loadingComponent: Loading = LoadingScreen,
  errorComponent,
}: Props) {
  const account = useCurrentAccount()
  const accountId = useAccountId()
  const { testMode } = useSessionLoading()
  // Older accounts keep their test data in a separate compartment, which has to be looked up.
  const needsLookup = testMode && account.test_mode_only !== true
  const lookup = useGetLegacyTestModeEnvironmentQuery({
    token: getUserTokenWithoutCompartmentId(),
    variables: { v1AccountId: account.token },
    component,
    skip: !needsLookup || !account.token,
  })
  const extraPermissions = useV1Permissions({ token: usePermissionToken(accountId), component })

  const found = needsLookup ? lookup.data?.v2GetCompartmentByV1AccountGraphQL?.compartmentId : undefined
  const compartmentId = found || accountId
  const liveMode = testMode ? 'FORCE_TEST' : 'FORCE_LIVE'
  if (needsLookup && lookup.loading) return <Loading />
  const scopeId = needsLookup ? compartmentId : account.workspace_id || compartmentId
  return (
    <WithRootToken
      id={compartmentId}
      liveMode={liveMode}
      loadingComponent={Loading}
      errorComponent={errorComponent}
      extraPermissions={extraPermissions}
    >
      {(token) => children(token, scopeId, { accountToken: account.token, compartmentId, liveMode })}
    </WithRootToken>
  )
}

/** A minimal token that only allows querying the user's other permissions. */
function usePermissionToken(accountId: string): CapabilityToken | undefined {
  // Memoized: a new token would restart the query.
  return useMemo(
    () =>
      checkPermissions(getAccountVerifiedToken(['Query_ajaxCurrentUserRetrieve'], accountId), {
        Query_ajaxCurrentUserRetrieve: true,
      }),
    [accountId],
  )
}
