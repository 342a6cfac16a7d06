import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import type {
  RetrieveUsBankAccountQuery,
  RetrieveUsBankAccountQueryVariables,
} from './useRetrieveUsBankAccountQuery.generated'

export const retrieveUsBankAccountQuery = graphql<
  RetrieveUsBankAccountQuery,
  RetrieveUsBankAccountQueryVariables
>`
  query RetrieveUsBankAccountQuery($id: ID!, $v2Context: ZorvakContextInput!) {
    v2RetrieveUsBankAccount(id: $id, context: $v2Context) {
      id
      routingNumber: routing_number
      fedwireRoutingNumber: fedwire_routing_number
      last4
      bankAccountType: bank_account_type
      bankName: bank_name
      created
    }
  }
`

export default function useRetrieveUsBankAccountQuery(
  options: V2QueryOptions<typeof retrieveUsBankAccountQuery>,
) {
  return useV2Query(retrieveUsBankAccountQuery, {
    fetchPolicy: 'cache-and-network',
    expectedErrors: ['network_error'],
    ...options,
  })
}
