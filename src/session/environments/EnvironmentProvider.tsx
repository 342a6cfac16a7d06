/*
 * Works out the current account's environments and shares them through a context. Two queries
 * depend on each other: the first finds the live parent when the session or account is in test
 * mode, and its id is the input of the second, which lists the sandboxes. The catalog is built on
 * each render from whatever has arrived, and is published with the queries' joint loading and
 * error state.
 */
import { checkPermissions } from '@wisp/data'
import { createContext, type ReactNode, useContext } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { useIsInternal } from '../records/useIsInternal'
import { useSession } from '../records/useSession'
import { buildEnvironmentCatalog, type EnvironmentCatalog } from './buildEnvironmentCatalog'
import useGetAccessibleEnvironmentsQuery from './useGetAccessibleEnvironmentsQuery'
import useGetNearestLiveEnvironmentQuery from './useGetNearestLiveEnvironmentQuery'

type Environments = EnvironmentCatalog & {
  loading: boolean
  error: unknown
  refetch: () => Promise<unknown>
}

/**
 * Null means that no provider is mounted, which useEnvironments turns into an error.
 */
const EnvironmentsContext = createContext<Environments | null>(null)

export function useEnvironments(): Environments {
  const environments = useContext(EnvironmentsContext)
  if (!environments) throw new Error('useEnvironments must be used inside EnvironmentProvider')
  return environments
}

export const useLivemode = () => useEnvironments().currentEnvironment.kind === 'live'
export const useIsSandbox = () => useEnvironments().currentEnvironment.kind === 'sandbox'
export const useIsLegacyTestMode = () => useEnvironments().currentEnvironment.kind === 'legacy_testmode'

/**
 * A null or undefined testModeOnly counts as false: (false, null) gives false, (false, true) gives
 * true.
 */
export const shouldResolveNearestLiveParent = (testMode: boolean, testModeOnly: boolean | null | undefined) =>
  testMode || testModeOnly === true

type Props = { token: CapabilityToken; compartmentId: string; children?: ReactNode }

/** Provides the current account's environments. Only internal users see more than the current one. */
export function EnvironmentProvider({ token, compartmentId, children }: Props) {
  const { sessionInfo, testMode } = useSession()
  const account = sessionInfo?.account
  const isInternal = useIsInternal()
  // An account without a workspace id is identified by its own token instead.
  const currentWorkspaceId = account?.workspace_id ?? account?.token ?? ''
  const needsParent = shouldResolveNearestLiveParent(testMode, account?.test_mode_only)

  const parentToken = checkPermissions(token, { Query_v2GetNearestLivemodeParentCompartmentAttributes: true })
  // Skipped in live mode, where the current workspace is itself the live one, and when the
  // permission check gives no token.
  const parentQuery = useGetNearestLiveEnvironmentQuery({
    token: parentToken,
    component: 'EnvironmentProvider',
    variables: { id: compartmentId },
    skip: !isInternal || !needsParent || !compartmentId || !parentToken,
  })
  const parent = parentQuery.data?.v2GetNearestLivemodeParentCompartmentAttributes
  // In test mode this is the parent's workspace, or its organization if it has none. It stays
  // undefined until the parent is known, which holds back the sandboxes query.
  const liveParentId = needsParent ? (parent?.workspace_id ?? parent?.organization_id) : currentWorkspaceId

  const sandboxesToken = checkPermissions(token, { Query_v2GetUserAccessibleSandboxes: true })
  // The empty id is never queried, because a missing liveParentId also sets skip.
  const sandboxesQuery = useGetAccessibleEnvironmentsQuery({
    token: sandboxesToken,
    component: 'EnvironmentProvider',
    notifyOnNetworkStatusChange: true,
    variables: { liveCompartmentParentId: liveParentId ?? '' },
    skip: !isInternal || !sandboxesToken || !liveParentId,
  })

  // Built for other users as well, from the account alone, since both queries are skipped for
  // them. The live merchant is the parent's backing merchant if known; otherwise it is the account
  // itself in live mode, and undefined in test mode.
  const catalog = buildEnvironmentCatalog({
    accessible: sandboxesQuery.data?.v2GetUserAccessibleSandboxes,
    currentMerchantId: account?.token ?? '',
    currentWorkspaceId,
    currentMerchantName: account?.nickname ?? 'Sandbox',
    currentMerchantIcon: account?.icon,
    currentAccountTestModeOnly: account?.test_mode_only === true,
    testMode,
    liveWorkspaceId: liveParentId,
    liveMerchantId: parent?.v1_backing_merchant_live_parent ?? (needsParent ? undefined : account?.token),
  })
  const refetch = async () => {
    // Other users have no query to repeat.
    if (!isInternal) return
    if (needsParent) await parentQuery.refetch()
    await sandboxesQuery.refetch()
  }
  // If both queries failed, the parent's error is the one shown.
  const value = {
    ...catalog,
    loading: parentQuery.loading || sandboxesQuery.loading,
    error: parentQuery.error ?? sandboxesQuery.error ?? null,
    refetch,
  }
  return <EnvironmentsContext value={value}>{children}</EnvironmentsContext>
}
