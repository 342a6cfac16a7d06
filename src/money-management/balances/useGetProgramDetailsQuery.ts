import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import type {
  GetProgramDetailsQuery,
  GetProgramDetailsQueryVariables,
} from './useGetProgramDetailsQuery.generated'

export const getProgramDetailsQuery = graphql<GetProgramDetailsQuery, GetProgramDetailsQueryVariables>`
  query GetProgramDetailsQuery($v2Context: ZorvakContextInput!, $program: String!) {
    v2GetProgramDetails(context: $v2Context, program: $program) {
      rate {
        percentage
        period
      }
      nextDisbursementDate: next_disbursement_date
    }
  }
`

/** The terms under which an account earns interest. */
export default function useGetProgramDetailsQuery(options: V2QueryOptions<typeof getProgramDetailsQuery>) {
  return useV2Query(getProgramDetailsQuery, { fetchPolicy: 'cache-and-network', ...options })
}
