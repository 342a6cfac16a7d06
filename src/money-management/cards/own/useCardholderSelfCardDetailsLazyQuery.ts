import { gql } from '@wisp/data'
import { useV1LazyQuery } from '@wisp/data/v1/useV1LazyQuery'
import type { V1LazyQueryOptions } from '@wisp/data/v1/v1Types'
import type {
  CardholderSelfCardDetailsLazyQuery,
  CardholderSelfCardDetailsLazyQueryVariables,
} from './useCardholderSelfCardDetailsLazyQuery.generated'

export const cardholderSelfCardDetailsLazyQuery = gql<
  CardholderSelfCardDetailsLazyQuery,
  CardholderSelfCardDetailsLazyQueryVariables
>`
  query CardholderSelfCardDetailsLazyQuery(
    $input: OpenapiGetV1CardoraCardholderSelfCardsCardDetailsInput
    $v1Context: V1ContextInput!
  ) @private {
    v1CardoraCardholderSelfCardsCardDetails(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/cardora/cardholder_self/cards/:card/details") {
      number
      cvc
      expMonth: exp_month
      expYear: exp_year
    }
  }
`

/** The number of one of the signed-in person's own cards. Keep the result in the component that shows it. */
export default function useCardholderSelfCardDetailsLazyQuery(
  options?: V1LazyQueryOptions<typeof cardholderSelfCardDetailsLazyQuery>,
) {
  return useV1LazyQuery(cardholderSelfCardDetailsLazyQuery, { fetchPolicy: 'network-only', ...options })
}
