import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  V1ReportingExecuteDataStoryQuery,
  V1ReportingExecuteDataStoryQueryVariables,
} from './useV1ReportingExecuteDataStoryQuery.generated'

export const v1ReportingExecuteDataStoryQuery = gql<
  V1ReportingExecuteDataStoryQuery,
  V1ReportingExecuteDataStoryQueryVariables
>`
  query V1ReportingExecuteDataStoryQuery(
    $reportType: String!
    $parameters: OpenapiGetV1ReportingExecuteDataStoryInputParameters
    $v1Context: V1ContextInput!
  ) {
    v1ReportingExecuteDataStory(
      input: { report_type: $reportType, parameters: $parameters }
      v1Context: $v1Context
    ) @rest(method: "GET", runtimePath: "/v1/reporting/execute_data_story") {
      id
      columns {
        name
      }
      rows
      totalRowsCount: total_rows_count
      resultsMetadata: results_metadata {
        next_search_after
        previous_search_after
      }
    }
  }
`

/** Runs a data story and returns its rows in the same request. */
export default function useV1ReportingExecuteDataStoryQuery(
  options?: V1QueryOptions<typeof v1ReportingExecuteDataStoryQuery>,
) {
  return useV1Query(v1ReportingExecuteDataStoryQuery, {
    expectedErrors: ['unexpected_api_error', 'resource_missing'],
    mutedErrors: ['could_not_get_error_code'],
    ...options,
  })
}
