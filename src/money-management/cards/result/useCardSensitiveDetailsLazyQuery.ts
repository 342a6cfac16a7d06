import { gql } from '@wisp/data'
import { useV1LazyQuery } from '@wisp/data/v1/useV1LazyQuery'
import type { V1LazyQueryOptions } from '@wisp/data/v1/v1Types'
import type {
  CardSensitiveDetailsLazyQuery,
  CardSensitiveDetailsLazyQueryVariables,
} from './useCardSensitiveDetailsLazyQuery.generated'

export const cardSensitiveDetailsLazyQuery = gql<
  CardSensitiveDetailsLazyQuery,
  CardSensitiveDetailsLazyQueryVariables
>`
  query CardSensitiveDetailsLazyQuery($input: OpenapiGetV1CardoraCardsCardInput, $v1Context: V1ContextInput!)
  @private {
    v1CardoraCardsCard(input: $input, v1Context: $v1Context)
      @params(expand: ["number", "cvc", "pin.number"])
      @rest(method: "GET", runtimePath: "/v1/cardora/cards/:card") {
      id
      number
      cvc
      pin {
        number
      }
      expMonth: exp_month
      expYear: exp_year
    }
  }
`

/** Keep the result in the component that shows it: no route, event or report may hold it. */
export default function useCardSensitiveDetailsLazyQuery(
  options?: V1LazyQueryOptions<typeof cardSensitiveDetailsLazyQuery>,
) {
  return useV1LazyQuery(cardSensitiveDetailsLazyQuery, {
    fetchPolicy: 'network-only',
    expectedErrors: ['resource_missing'],
    ...options,
  })
}
