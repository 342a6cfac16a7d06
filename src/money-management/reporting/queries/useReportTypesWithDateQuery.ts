import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  ReportTypesWithDateQuery,
  ReportTypesWithDateQueryVariables,
} from './useReportTypesWithDateQuery.generated'

export const reportTypesWithDateQuery = gql<ReportTypesWithDateQuery, ReportTypesWithDateQueryVariables>`
  query ReportTypesWithDateQuery($reportTypes: [String!], $v1Context: V1ContextInput!) {
    v1ReportingReportTypes(input: { report_types: $reportTypes }, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/reporting/report_types") {
      data {
        dataAvailableEnd: data_available_end
        dataAvailableStart: data_available_start
        id
        updated
      }
    }
  }
`

/** The period for which each report type has data. */
export default function useReportTypesWithDateQuery(
  options?: V1QueryOptions<typeof reportTypesWithDateQuery>,
) {
  return useV1Query(reportTypesWithDateQuery, options)
}
