import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  MultiEntityReportRunResultsQuery,
  MultiEntityReportRunResultsQueryVariables,
} from './useMultiEntityReportRunResultsQuery.generated'

export const multiEntityReportRunResultsQuery = gql<
  MultiEntityReportRunResultsQuery,
  MultiEntityReportRunResultsQueryVariables
>`
  query MultiEntityReportRunResultsQuery(
    $input: OpenapiGetV1ReportingMultiEntityReportRunsMultiEntityReportRunResultsInput
    $v1Context: V1ContextInput!
  ) {
    v1ReportingMultiEntityReportRunsMultiEntityReportRunResults(input: $input, v1Context: $v1Context)
      @rest(
        method: "GET"
        runtimePath: "/v1/reporting/multi_entity_report_runs/:multi_entity_report_run/results"
      ) {
      id
      data {
        row
      }
      columns {
        name
      }
      total_rows
    }
  }
`

/** The rows of a report run over several accounts. */
export default function useMultiEntityReportRunResultsQuery(
  options?: V1QueryOptions<typeof multiEntityReportRunResultsQuery>,
) {
  return useV1Query(multiEntityReportRunResultsQuery, options)
}
