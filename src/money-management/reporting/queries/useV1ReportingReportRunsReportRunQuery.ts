import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import { reportRunFragment } from './reportRunFragment'
import type {
  V1ReportingReportRunsReportRunQuery,
  V1ReportingReportRunsReportRunQueryVariables,
} from './useV1ReportingReportRunsReportRunQuery.generated'

export const v1ReportingReportRunsReportRunQuery = gql<
  V1ReportingReportRunsReportRunQuery,
  V1ReportingReportRunsReportRunQueryVariables
>`
  query V1ReportingReportRunsReportRunQuery($reportRun: String!, $v1Context: V1ContextInput!) {
    v1ReportingReportRunsReportRun(input: { report_run: $reportRun }, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/reporting/report_runs/:report_run") {
      ...ReportRunFragment
      progress_percentage
    }
  }
  ${reportRunFragment}
`

/** The current status of a report run. */
export default function useV1ReportingReportRunsReportRunQuery(
  options?: V1QueryOptions<typeof v1ReportingReportRunsReportRunQuery>,
) {
  return useV1Query(v1ReportingReportRunsReportRunQuery, options)
}
