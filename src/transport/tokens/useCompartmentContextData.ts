import { checkPermissions } from '@wisp/data'
import { useMemo } from 'react'
import type { CapabilityToken } from './CapabilityToken'
import type { CompartmentContextValue } from './CompartmentContext'
import { checkType, getIdFromToken } from './tokenFields'
import { type RetriableResult, useQueryRetryOnNetworkError } from './useQueryRetry'
import useV2GetOrganizationByIdQuery from './useV2GetOrganizationByIdQuery'
import useV2RetrieveWorkspaceQuery from './useV2RetrieveWorkspaceQuery'

type MaybeToken = CapabilityToken | undefined

const maxRetries = 2

/** Loads a token's workspace or organisation, if the token has permission to read it. */
export function useCompartmentContextData({ skip, token }: { skip: boolean; token: MaybeToken }) {
  const isWorkspace = !checkType(token, 'ORG') && !checkType(token, 'PLAYGROUND')
  const workspaceToken = isWorkspace
    ? checkPermissions(token, { Query_v2RetrieveWorkspace: true })
    : undefined
  const skipsWorkspace = skip || !workspaceToken
  const workspaceQuery = useV2RetrieveWorkspaceQuery({ token: workspaceToken, skip: skipsWorkspace })
  const workspace = skipsWorkspace ? undefined : workspaceQuery.data?.v2RetrieveWorkspace

  const orgToken = checkPermissions(checkType(token, 'ORG'), { Query_v2GetOrganizationById: true })
  const orgId = getIdFromToken(orgToken)
  const skipsOrg = skip || !orgId
  const orgQuery = useV2GetOrganizationByIdQuery({
    token: orgToken,
    variables: { orgId: orgId ?? '' },
    skip: skipsOrg,
  })
  const org = skipsOrg ? undefined : orgQuery.data?.v2GetOrganizationById

  const retries = [useRetry(workspaceQuery), useRetry(orgQuery)]
  const isRetrying = retries.some(({ willRetry }) => willRetry)
  return {
    loading: isRetrying || workspaceQuery.loading || orgQuery.loading,
    error: isRetrying ? undefined : (workspaceQuery.error ?? orgQuery.error),
    compartmentContext: useContextValue(org ?? undefined, workspace ?? undefined, token),
  }
}

const useRetry = (query: RetriableResult) => useQueryRetryOnNetworkError(query, maxRetries)

/** Memoized: a new value re-renders the whole tree below the provider. */
function useContextValue(
  org: CompartmentContextValue['compartment']['org'],
  workspace: CompartmentContextValue['compartment']['workspace'],
  token: MaybeToken,
): CompartmentContextValue | undefined {
  return useMemo(() => {
    if (!org && !workspace) return undefined
    return { compartment: org ? { org } : { workspace }, idFromToken: getIdFromToken(token) ?? '' }
  }, [org, workspace, token])
}
