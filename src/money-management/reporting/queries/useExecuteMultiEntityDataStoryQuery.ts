import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import { multiEntityStoryErrors } from './expectedErrors'
import type {
  ExecuteMultiEntityDataStoryQuery,
  ExecuteMultiEntityDataStoryQueryVariables,
} from './useExecuteMultiEntityDataStoryQuery.generated'

export const executeMultiEntityDataStoryQuery = gql<
  ExecuteMultiEntityDataStoryQuery,
  ExecuteMultiEntityDataStoryQueryVariables
>`
  query ExecuteMultiEntityDataStoryQuery(
    $reportType: String!
    $parameters: OpenapiGetV1ReportingExecuteMultiEntityReportInputParameters
    $rootCompartmentId: String!
    $requestedCompartments: [String!]
    $v1Context: V1ContextInput!
  ) {
    v1ReportingExecuteMultiEntityReport(
      input: {
        report_type: $reportType
        parameters: $parameters
        root_compartment_id: $rootCompartmentId
        requested_compartments: $requestedCompartments
      }
      v1Context: $v1Context
    ) @rest(method: "GET", runtimePath: "/v1/reporting/execute_multi_entity_report") {
      id
      columns {
        name
      }
      rows
      query_id
      totalRowsCount: total_rows_count
      resultsMetadata: results_metadata {
        next_search_after
        previous_search_after
      }
    }
  }
`

/** Runs a data story over several accounts in one request. */
export default function useExecuteMultiEntityDataStoryQuery(
  options?: V1QueryOptions<typeof executeMultiEntityDataStoryQuery>,
) {
  return useV1Query(executeMultiEntityDataStoryQuery, { expectedErrors: multiEntityStoryErrors, ...options })
}
