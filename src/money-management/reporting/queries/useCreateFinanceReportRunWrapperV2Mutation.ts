import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import { createReportRunErrors } from './expectedErrors'
import { reportRunFragment } from './reportRunFragment'
import type {
  CreateFinanceReportRunWrapperV2Mutation,
  CreateFinanceReportRunWrapperV2MutationVariables,
} from './useCreateFinanceReportRunWrapperV2Mutation.generated'

export const createFinanceReportRunWrapperV2Mutation = gql<
  CreateFinanceReportRunWrapperV2Mutation,
  CreateFinanceReportRunWrapperV2MutationVariables
>`
  mutation CreateFinanceReportRunWrapperV2Mutation(
    $reportType: String!
    $parameters: OpenapiPostV1ReportingReportRunsInputParameters
    $notifyWhenReady: Boolean
    $columnRenderingMode: OpenapiPostV1ReportingReportRunsInputColumnRenderingModeEnum
    $export_to_warehouse: Boolean
    $warehouse_id: String
    $v1Context: V1ContextInput!
  ) {
    createReportRun: v1ReportingReportRuns(
      input: {
        report_type: $reportType
        parameters: $parameters
        notify_when_ready: $notifyWhenReady
        column_rendering_mode: $columnRenderingMode
        export_to_warehouse: $export_to_warehouse
        warehouse_id: $warehouse_id
      }
      v1Context: $v1Context
    ) @rest(method: "POST", runtimePath: "/v1/reporting/report_runs") {
      ...ReportRunFragment
    }
  }
  ${reportRunFragment}
`

/** Starts a report run. Unlike other mutations, it rejects when it fails. */
export default function useCreateFinanceReportRunWrapperV2Mutation(
  options?: V1MutationOptions<typeof createFinanceReportRunWrapperV2Mutation>,
) {
  return useV1Mutation(createFinanceReportRunWrapperV2Mutation, {
    expectedErrors: createReportRunErrors,
    onError: (error) => {
      throw error
    },
    ...options,
  })
}
