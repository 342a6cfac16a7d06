import { graphql } from '@wisp/data'
import { useV2LazyQuery } from '@/transport/gateway/classic/useV2LazyQuery'
import type { V2LazyQueryOptions } from '@/transport/gateway/classic/v2Types'
import type {
  RetrieveUsBankAccountLazyQuery,
  RetrieveUsBankAccountLazyQueryVariables,
} from './useRetrieveUsBankAccountLazyQuery.generated'

export const retrieveUsBankAccountLazyQuery = graphql<
  RetrieveUsBankAccountLazyQuery,
  RetrieveUsBankAccountLazyQueryVariables
>`
  query RetrieveUsBankAccountLazyQuery($id: ID!, $v2Context: ZorvakContextInput!) {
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

export default function useRetrieveUsBankAccountLazyQuery(
  options?: V2LazyQueryOptions<typeof retrieveUsBankAccountLazyQuery>,
) {
  return useV2LazyQuery(retrieveUsBankAccountLazyQuery, { fetchPolicy: 'cache-and-network', ...options })
}
