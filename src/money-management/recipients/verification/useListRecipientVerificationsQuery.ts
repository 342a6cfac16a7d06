import { graphql } from '@wisp/data'
import { useRegisterRefetchableQuery } from '@wisp/data/refetch/RefetchableQueryContext'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import type {
  ListRecipientVerificationsQuery,
  ListRecipientVerificationsQueryVariables,
} from './useListRecipientVerificationsQuery.generated'

export const listRecipientVerificationsQuery = graphql<
  ListRecipientVerificationsQuery,
  ListRecipientVerificationsQueryVariables
>`
  query ListRecipientVerificationsQuery(
    $recipient: String!
    $payoutMethod: String!
    $verificationType: V2RecipientVerificationsOpenEnumVerificationType!
    $statuses: [V2RecipientVerificationsRecipientVerificationStatus!]!
    $v2Context: ZorvakContextInput!
  ) {
    v2ListRecipientVerifications(
      recipient: $recipient
      payout_method: $payoutMethod
      verification_type: $verificationType
      statuses: $statuses
      context: $v2Context
    ) {
      data {
        id
      }
    }
  }
`

export default function useListRecipientVerificationsQuery(
  options: V2QueryOptions<typeof listRecipientVerificationsQuery>,
) {
  useRegisterRefetchableQuery(listRecipientVerificationsQuery)
  return useV2Query(listRecipientVerificationsQuery, {
    fetchPolicy: 'network-only',
    notifyOnNetworkStatusChange: true,
    ...options,
  })
}
