/*
 * Answers which live business and which sandboxes go with a compartment id. Both queries resolve
 * the id through liveParentOf, which searches only the user's own memberships, so an id from
 * elsewhere gives nulls and an empty list instead of an error.
 */
import type { Feature } from '../api/endpoints'
import type { Business } from '../seed/business'
import type { User } from '../seed/scenario'

/** The live business that a sandbox or a test compartment belongs to. */
function liveParentOf(user: User, id: string): Business | undefined {
  // The business is tested together with its sandboxes, so its own ids lead back to itself. Each
  // candidate can match by its id, its workspace or its test workspace.
  const belongs = (business: Business) =>
    [business, ...business.sandboxes].some((one) =>
      [one.id, one.workspaceId, one.testWorkspaceId].includes(id),
    )
  return user.memberships.find((membership) => belongs(membership.business))?.business
}

export const environments: Feature = {
  query: {
    // Lists the sandboxes of the whole business even when the given id is that of one sandbox,
    // since the id is first resolved to the live parent.
    v2GetUserAccessibleSandboxes: ({ live_compartment_parent_id: id }, { user }) => {
      const business = liveParentOf(user, id)
      return {
        __typename: 'V2AccessibleSandboxes',
        organizations: [],
        workspaces: (business?.sandboxes ?? []).map((sandbox) => ({
          __typename: 'V2SandboxWorkspace',
          cache_context_key: null,
          id: sandbox.workspaceId,
          icon: null,
          name: sandbox.name,
          merchant_id: sandbox.id,
          is_tillbook_accessible: true,
          is_legacy_testmode_compartment: false,
        })),
        v1_backing_merchant_legacy_testmode: business?.id ?? null,
      }
    },
    v2GetNearestLivemodeParentCompartmentAttributes: ({ id }, { user }) => {
      const business = liveParentOf(user, id)
      return {
        __typename: 'V2LivemodeParentCompartment',
        workspace_id: business?.workspaceId ?? null,
        organization_id: null,
        name: business?.name ?? null,
        v1_backing_merchant_live_parent: business?.id ?? null,
      }
    },
  },
}
