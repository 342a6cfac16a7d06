/*
 * Answers queries about the caller's rights and about the workspace behind a business. A business
 * has `workspaceId`, and `testWorkspaceId` for a separate test compartment, which is not used if
 * it is `testModeOnly`. The workspace query and the account lookup both keep to this, so their ids
 * match.
 */
import type { Feature } from '../api/endpoints'
import { ApiError } from '../api/errors'
import { gatewaySchema } from '../api/schemas'
import { gatewayRightsOf } from '../auth/rights'
import { findMembership } from '../auth/sessions'

const notFound = (what: string) => new ApiError(404, { code: 'not_found', message: `No such ${what}` })

export const compartments: Feature = {
  query: {
    inlineRetrieveUserPermissions: (_args, { business, roles }) => ({
      __typename: 'V2UserPermissions',
      permissions: gatewayRightsOf(gatewaySchema, business, roles),
    }),
    v2RetrieveWorkspace: (_args, { business, testMode }) => {
      // A `testModeOnly` business in test mode therefore reports its ordinary `workspaceId`, with
      // `livemode` false.
      const isTestCompartment = testMode && !business.testModeOnly
      return {
        __typename: 'V2CompartmentsWorkspace',
        id: isTestCompartment ? business.testWorkspaceId : business.workspaceId,
        compartment_labels: [],
        name: business.name,
        parent_organization_id: null,
        is_legacy_testmode_compartment: isTestCompartment,
        parent_compartment_id: null,
        root_compartment_id: business.workspaceId,
        livemode: !testMode,
      }
    },
    // No seeded business belongs to an organization.
    v2GetOrganizationById: () => {
      throw notFound('organization')
    },
    v2GetCompartmentByV1AccountGraphQL: (
      { v1_account_id, merchant_to_compartment_mapping_mode },
      { user },
    ) => {
      // Looks through the user's own memberships, so the account may be another business than the
      // one the call is made for.
      const business = findMembership(user, v1_account_id)?.business
      const isTest = merchant_to_compartment_mapping_mode === 'testmode'
      // Any mapping mode other than `testmode` falls through to the ordinary workspace.
      if (!business || (isTest && business.testModeOnly)) throw notFound('compartment')
      return {
        __typename: 'V2CompartmentOfAccount',
        compartment_id: isTest ? business.testWorkspaceId : business.workspaceId,
      }
    },
  },
}
