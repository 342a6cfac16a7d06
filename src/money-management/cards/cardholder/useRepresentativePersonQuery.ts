import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  RepresentativePersonQuery,
  RepresentativePersonQueryVariables,
} from './useRepresentativePersonQuery.generated'

export const representativePersonQuery = gql<RepresentativePersonQuery, RepresentativePersonQueryVariables>`
  query RepresentativePersonQuery(
    $input: OpenapiGetV1AccountsAccountPersonsInput
    $v1Context: V1ContextInput!
  ) {
    v1AccountsAccountPersons(input: $input, v1Context: $v1Context)
      @params(expand: ["total_count"])
      @rest(method: "GET", runtimePath: "/v1/accounts/:account/persons") {
      data {
        id
        firstName: first_name
        lastName: last_name
        fullName: full_name
        email
        phone
        dob {
          day
          month
          year
        }
        address {
          city
          country
          line1
          line2
          postalCode: postal_code
          state
        }
        relationship {
          representative
        }
      }
      count
      hasMore: has_more
      object
      totalCount: total_count
      url
    }
  }
`

/** The people behind a business. Its representative prefills a new cardholder. */
export default function useRepresentativePersonQuery(
  options?: V1QueryOptions<typeof representativePersonQuery>,
) {
  return useV1Query(representativePersonQuery, options)
}
