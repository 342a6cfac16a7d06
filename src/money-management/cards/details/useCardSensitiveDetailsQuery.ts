import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  CardSensitiveDetailsQuery,
  CardSensitiveDetailsQueryVariables,
} from './useCardSensitiveDetailsQuery.generated'

export const cardSensitiveDetailsQuery = gql<CardSensitiveDetailsQuery, CardSensitiveDetailsQueryVariables>`
  query CardSensitiveDetailsQuery($input: OpenapiGetV1CardoraCardsCardInput, $v1Context: V1ContextInput!)
  @private {
    v1CardoraCardsCard(input: $input, v1Context: $v1Context)
      @params(expand: ["number", "cvc"])
      @rest(method: "GET", runtimePath: "/v1/cardora/cards/:card") {
      id
      number
      cvc
      expMonth: exp_month
      expYear: exp_year
    }
  }
`

/** Keep the result in the component that shows it: no route, event or report may hold it. */
export default function useCardSensitiveDetailsQuery(
  options?: V1QueryOptions<typeof cardSensitiveDetailsQuery>,
) {
  return useV1Query(cardSensitiveDetailsQuery, { expectedErrors: ['resource_missing'], ...options })
}
