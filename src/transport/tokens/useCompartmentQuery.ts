import { graphql, type Skip, skip } from '@wisp/data'
import { mergeV2Options } from '../gateway/revamped/mergeV2Options'
import { useV2Query } from '../gateway/revamped/useV2Query'
import type { CapabilityToken } from './CapabilityToken'
import {
  type Organization,
  organizationFragment,
  type Workspace,
  workspaceFragment,
} from './compartmentFragments'
import { checkType, getOrgIdFromToken } from './tokenFields'
import type {
  OrgQuery,
  OrgQueryVariables,
  WorkspaceQuery,
  WorkspaceQueryVariables,
} from './useCompartmentQuery.generated'

export const workspaceQuery = graphql<WorkspaceQuery, WorkspaceQueryVariables>`
  query WorkspaceQuery($v2Context: ZorvakContextInput!) {
    workspace: v2RetrieveWorkspace(context: $v2Context) {
      id
      ...WorkspaceFragment
    }
  }
  ${workspaceFragment}
`

export const orgQuery = graphql<OrgQuery, OrgQueryVariables>`
  query OrgQuery($orgId: ID!, $v2Context: ZorvakContextInput!) {
    org: v2GetOrganizationById(id: $orgId, context: $v2Context) {
      id
      ...OrganizationFragment
    }
  }
  ${organizationFragment}
`

/** These hooks load the compartment themselves and suspend; `useCompartment` reads what `WithRootToken` loaded. */
export function useWorkspaceQuery(token: CapabilityToken | Skip) {
  return useV2Query(
    mergeV2Options({ doc: workspaceQuery, expectedErrors: [] }, token === skip ? skip : { token }),
  )
}

export function useOrgQuery(token: CapabilityToken | Skip) {
  const orgId = token === skip ? undefined : getOrgIdFromToken(token)
  const result = useV2Query(
    mergeV2Options(
      { doc: orgQuery, expectedErrors: [] },
      token === skip || !orgId ? skip : { token, variables: { orgId } },
    ),
  )
  if (token !== skip && !orgId) throw new Error('Org token is missing a compartment id')
  return result
}

export function useCompartmentQuery(
  argument: { token: CapabilityToken } | Skip,
): Workspace | Organization | undefined {
  const token = argument === skip ? undefined : argument.token
  const accountToken = checkType(token, 'ACCOUNT')
  const orgToken = checkType(token, 'ORG')
  const workspace = useWorkspaceQuery(accountToken ?? skip).data?.workspace
  const org = useOrgQuery(orgToken ?? skip).data?.org
  if (argument === skip) return undefined
  if (accountToken) return workspace ?? fail('Workspace not found')
  if (!orgToken) return fail('Invalid token passed')
  return org ?? fail('Org not found')
}

function fail(message: string): never {
  throw new Error(message)
}
