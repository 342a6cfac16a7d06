/*
 * Defines which workspace and organisation fields are fetched, and exports the matching result
 * types under shorter names.
 */
import { graphql } from '@wisp/data'
import type { OrganizationFragment, WorkspaceFragment } from './compartmentFragments.generated'

export type Workspace = WorkspaceFragment
export type Organization = OrganizationFragment

/**
 * The aliases turn the schema's snake_case names into the camelCase keys of WorkspaceFragment, so
 * renaming one here breaks code that reads the typed result.
 */
export const workspaceFragment = graphql`
  fragment WorkspaceFragment on V2CompartmentsWorkspace {
    id
    compartmentLabels: compartment_labels {
      usageType: usage_type
    }
    name
    parentOrganizationId: parent_organization_id
    isLegacyTestmodeCompartment: is_legacy_testmode_compartment
    parentCompartmentId: parent_compartment_id
    rootCompartmentId: root_compartment_id
    livemode
  }
`

export const organizationFragment = graphql`
  fragment OrganizationFragment on V2CompartmentsOrganization {
    id
    name
    livemode
  }
`
