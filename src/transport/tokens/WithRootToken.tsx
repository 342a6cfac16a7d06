import { type ComponentType, type ReactNode, useMemo } from 'react'
import type { CapabilityToken } from './CapabilityToken'
import { CompartmentContextProvider } from './CompartmentContextProvider'
import { isPermissionDeniedError } from './tokenErrors'
import { getAccountVerifiedToken, getOrgVerifiedToken, getPlaygroundVerifiedToken } from './tokenFactories'
import { useCompartmentContextData } from './useCompartmentContextData'
import { useGateReport } from './useGateReport'
import { useRootToken } from './useRootToken'
import type { TokenArguments } from './useToken'
import { V2_USER_BASIC_PERMISSIONS } from './V2_USER_BASIC_PERMISSIONS'

export type WithRootTokenProps = TokenArguments & {
  children: (token: CapabilityToken) => ReactNode
  loadingComponent: ComponentType
  errorComponent?: ComponentType
  /** By default a failure renders the children with a minimal token, so the screen degrades but stays. */
  renderErrorComponentOnTokenFailure?: boolean
  /** Loads the workspace or organisation first, for content that reads it. */
  prefetchWorkspaceForSuspenseEmulation?: boolean
}

/** Resolves a compartment's token and passes it to the children. */
export function WithRootToken({
  children,
  loadingComponent: Loading,
  errorComponent: Failure,
  renderErrorComponentOnTokenFailure = false,
  prefetchWorkspaceForSuspenseEmulation: isPrefetching = false,
  ...scope
}: WithRootTokenProps) {
  const { token, loading, error } = useRootToken(scope)
  const compartment = useCompartmentContextData({ skip: !isPrefetching, token: usePrefetchToken(scope) })
  const { compartmentContext } = compartment
  const isLoading = loading || compartment.loading
  const fallbackToken = useFallbackToken(scope)

  const { apiKey: _secret, ...hookProps } = scope
  useGateReport(
    { errorType: 'TokenInitFailure', error, otherwise: 'token is null', extras: { hookProps } },
    !isLoading && !token,
  )
  useGateReport(
    {
      errorType: 'CompartmentContextInitializationFailure',
      error: compartment.error,
      otherwise: 'compartmentContext is null',
      extras: { token: { ...token, API_KEY: undefined } },
    },
    !isLoading &&
      isPrefetching &&
      Boolean(token) &&
      (Boolean(compartment.error) || !compartmentContext) &&
      !isPermissionDeniedError(compartment.error),
  )

  if (isLoading) return <Loading />
  if (!token && renderErrorComponentOnTokenFailure) return Failure && <Failure />
  // The same tree for both tokens, so the children keep their state when the real token arrives later.
  return (
    <CompartmentContextProvider compartmentContext={token && compartmentContext}>
      {children(token ?? fallbackToken)}
    </CompartmentContextProvider>
  )
}

/** A token that can only read the compartment itself, so that this query runs while the real token is loading. */
function usePrefetchToken({ id, liveMode, apiKey }: TokenArguments): CapabilityToken {
  // Memoized: a new token would restart the query.
  return useMemo(() => {
    if (id?.startsWith('org')) {
      return getOrgVerifiedToken(['Query_v2GetOrganizationById'], id, liveMode, apiKey)
    }
    if (id?.startsWith('play')) return getPlaygroundVerifiedToken([], id, liveMode, apiKey)
    return getAccountVerifiedToken(['Query_v2RetrieveWorkspace'], id, liveMode, apiKey)
  }, [id, liveMode, apiKey])
}

function useFallbackToken({ id, liveMode, apiKey, extraPermissions }: TokenArguments): CapabilityToken {
  // Screens compare tokens by identity.
  return useMemo(() => {
    const permissions = ['token_init_failed', ...V2_USER_BASIC_PERMISSIONS, ...(extraPermissions ?? [])]
    return getAccountVerifiedToken(permissions, id, liveMode, apiKey)
  }, [id, liveMode, apiKey, extraPermissions])
}
