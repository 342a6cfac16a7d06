import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import type {
  RetrieveOutboundPaymentQuery,
  RetrieveOutboundPaymentQueryVariables,
} from './useRetrieveOutboundPaymentQuery.generated'

export const retrieveOutboundPaymentQuery = graphql<
  RetrieveOutboundPaymentQuery,
  RetrieveOutboundPaymentQueryVariables
>`
  query RetrieveOutboundPaymentQuery($id: ID!, $v2Context: ZorvakContextInput!) {
    v2RetrieveOutboundPayment(id: $id, context: $v2Context) {
      id
      cancelable
      expected_arrival_date
      status
    }
  }
`

export default function useRetrieveOutboundPaymentQuery(
  options: V2QueryOptions<typeof retrieveOutboundPaymentQuery>,
) {
  return useV2Query(retrieveOutboundPaymentQuery, {
    fetchPolicy: 'cache-and-network',
    expectedErrors: [],
    ...options,
  })
}
