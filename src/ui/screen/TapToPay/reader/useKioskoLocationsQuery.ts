import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type { KioskoLocationsQuery, KioskoLocationsQueryVariables } from './useKioskoLocationsQuery.generated'

export const kioskoLocationsQuery = gql<KioskoLocationsQuery, KioskoLocationsQueryVariables>`
  query KioskoLocationsQuery($input: OpenapiGetV1KioskoLocationsInput, $v1Context: V1ContextInput!) {
    v1KioskoLocations(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/kiosko/locations") {
      data {
        id
        displayName: display_name
        address {
          id
          city
          country
          line1
          line2
          postalCode: postal_code
          state
        }
        addressKanji: address_kanji {
          country
        }
        addressKana: address_kana {
          country
        }
        livemode
        metadata
      }
      hasMore: has_more
    }
  }
`

export default function useKioskoLocationsQuery(options?: V1QueryOptions<typeof kioskoLocationsQuery>) {
  return useV1Query(kioskoLocationsQuery, options)
}
