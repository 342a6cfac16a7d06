import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type { ProgramsListQuery, ProgramsListQueryVariables } from './useProgramsListQuery.generated'

export const programsListQuery = gql<ProgramsListQuery, ProgramsListQueryVariables>`
  query ProgramsListQuery($input: OpenapiGetV1CardoraProgramsListInput, $v1Context: V1ContextInput!) {
    v1CardoraProgramsList(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/cardora_programs_list") {
      data {
        id
        isDefault: is_default
        capability
        name
        brand
        binSponsor: bin_sponsor
      }
    }
  }
`

export type CardoraProgram = NonNullable<ProgramsListQuery['v1CardoraProgramsList']>['data'][number]

/** The card programs in which the business is enrolled. */
export default function useProgramsListQuery(options?: V1QueryOptions<typeof programsListQuery>) {
  return useV1Query(programsListQuery, options)
}
