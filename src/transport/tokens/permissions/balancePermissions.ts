/*
 * Lists the rights that unlock balance, payout and transfer operations; no list is empty, so a
 * user without rights gets none of them.
 */
import type { V1PermissionTable } from './V1PermissionTable'

/**
 * Rights do not imply each other: payout_write alone grants Mutation_v1Payouts but not
 * Query_v1Payouts.
 */
export const balancePermissions: V1PermissionTable = {
  Query_v1AccountsAccountExternalAccounts: ['chart_read'],
  Query_v1BalanceSummary: ['chart_read'],
  Query_v1MoneyManagementBalanceSummary: ['chart_read'],
  Query_v1MoneyManagementFuturePayouts: ['chart_read'],
  Query_v1Payouts: ['chart_read'],
  Mutation_ajaxAccountingSurvey: ['chart_read'],
  Mutation_v1Payouts: ['payout_write'],
  Mutation_v1Topups: ['generic_account_admin'],
  Mutation_v1Transfers: ['payout_write'],
  Mutation_v1PlexaAccountsV2GateMerchantIntoBeta: ['generic_account_admin'],
  Mutation_v1PlexaAccountsV2ProjectV1Customer: ['payout_write'],
}
