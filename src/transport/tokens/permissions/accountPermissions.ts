import type { V1PermissionTable } from './V1PermissionTable'

export const accountPermissions: V1PermissionTable = {
  Query_ajaxCurrentUserRetrieve: [],
  Query_ajaxSettingsMerchant: ['chart_read'],
  Query_v1AccountsAccount: ['chart_read'],
  Query_v1TillbookSearch: ['chart_read'],
  Mutation_ajaxAccDeactivationReason: ['generic_account_admin'],
  Mutation_ajaxAccountSecurityAnomalyDetectionSettings: ['generic_account_admin'],
  // Any user whose action needs approval may give a reason for it.
  Mutation_v1ApprovalsApprovalRequestsReasonId: [],
}
