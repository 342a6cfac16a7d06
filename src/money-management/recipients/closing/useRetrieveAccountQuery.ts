import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import type { RetrieveAccountQuery, RetrieveAccountQueryVariables } from './useRetrieveAccountQuery.generated'

export const retrieveAccountQuery = graphql<RetrieveAccountQuery, RetrieveAccountQueryVariables>`
  query RetrieveAccountQuery($id: ID!, $v2Context: ZorvakContextInput!) {
    v2SecondaryRoutingOfRetrieveAccount(id: $id, context: $v2Context) {
      id
      appliedConfigurations: applied_configurations
      displayName: display_name
      email: contact_email
      identity {
        entityType: entity_type
        businessDetails: business_details {
          registeredName: registered_name
        }
        individual {
          id
          givenName: given_name
          surname
        }
      }
    }
  }
`

/** Who is being closed. Sending money reads a recipient's account with a query of its own. */
export default function useRetrieveAccountQuery(options: V2QueryOptions<typeof retrieveAccountQuery>) {
  return useV2Query(retrieveAccountQuery, {
    fetchPolicy: 'cache-first',
    expectedErrors: ['not_found', 'forbidden'],
    ...options,
  })
}
