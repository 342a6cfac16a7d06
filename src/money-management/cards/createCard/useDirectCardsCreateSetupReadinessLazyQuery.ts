import { gql } from '@wisp/data'
import { useV1LazyQuery } from '@wisp/data/v1/useV1LazyQuery'
import type { V1LazyQueryOptions } from '@wisp/data/v1/v1Types'
import type {
  DirectCardsCreateSetupReadinessQuery,
  DirectCardsCreateSetupReadinessQueryVariables,
} from './useDirectCardsCreateSetupReadinessLazyQuery.generated'

export const directCardsCreateSetupReadinessLazyQuery = gql<
  DirectCardsCreateSetupReadinessQuery,
  DirectCardsCreateSetupReadinessQueryVariables
>`
  query DirectCardsCreateSetupReadinessQuery($v1Context: V1ContextInput!) {
    v1MoneyManagementDirectCardsCreateSetup(v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/money_management/direct_cards_create_setup") {
      cardholderCreationStatus: cardholder_creation_status
    }
  }
`

/** Whether the business can create cardholders, as of now. */
export default function useDirectCardsCreateSetupReadinessLazyQuery(
  options?: V1LazyQueryOptions<typeof directCardsCreateSetupReadinessLazyQuery>,
) {
  return useV1LazyQuery(directCardsCreateSetupReadinessLazyQuery, { fetchPolicy: 'network-only', ...options })
}
