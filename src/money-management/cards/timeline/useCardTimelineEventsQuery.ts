import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  CardTimelineEventsQuery,
  CardTimelineEventsQueryVariables,
} from './useCardTimelineEventsQuery.generated'

export const cardTimelineEventsQuery = gql<CardTimelineEventsQuery, CardTimelineEventsQueryVariables>`
  query CardTimelineEventsQuery($input: OpenapiGetV1CardoraCardsCardInput, $v1Context: V1ContextInput!) {
    v1CardoraCardsCard(input: $input, v1Context: $v1Context)
      @params(expand: ["replaced_by"])
      @rest(method: "GET", runtimePath: "/v1/cardora/cards/:card") {
      id
      type
      created
      canceledAt: canceled_at
      cancellationReason: cancellation_reason
      shipping {
        shippedAt: shipped_at
        eta
        deliveredAt: delivered_at
      }
      firstActivatedAt: first_activated_at
      firstDeactivatedForFraudAt: first_deactivated_for_fraud_at
      programOnboardingGroup: program_onboarding_group
      replacedBy: replaced_by {
        id
        created
        nickname
        last4
      }
    }
  }
`

export default function useCardTimelineEventsQuery(options?: V1QueryOptions<typeof cardTimelineEventsQuery>) {
  return useV1Query(cardTimelineEventsQuery, {
    fetchPolicy: 'cache-and-network',
    expectedErrors: ['resource_missing'],
    ...options,
  })
}
