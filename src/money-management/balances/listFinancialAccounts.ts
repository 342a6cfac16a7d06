/*
 * Chooses and orders the accounts that get their own entry in the summary.
 */
import type { MoneyManagementAccountsSummaryQuery } from './useMoneyManagementAccountsSummaryQuery.generated'

export type BalanceSummary = NonNullable<
  NonNullable<MoneyManagementAccountsSummaryQuery['v1MoneyManagementBalanceSummary']>['data']
>
export type SummaryAccount = NonNullable<BalanceSummary['financialAccounts']>[number]

/** Leaves out payments accounts and closed accounts. Sorted oldest first, with credit accounts last. */
export function listFinancialAccounts(accounts: readonly SummaryAccount[]): SummaryAccount[] {
  // `filter` makes a new array, so the in-place sort leaves the caller's list alone.
  const listed = accounts
    .filter(({ type, status }) => type !== 'payments' && status.toLowerCase() !== 'closed')
    .sort((one, other) => one.created - other.created)
  // Splitting the sorted list in two keeps the order by age within both groups.
  const isCredit = ({ type }: SummaryAccount) => type === 'credit'
  return [...listed.filter((account) => !isCredit(account)), ...listed.filter(isCredit)]
}
