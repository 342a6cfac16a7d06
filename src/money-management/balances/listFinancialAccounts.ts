import type { MoneyManagementAccountsSummaryQuery } from './useMoneyManagementAccountsSummaryQuery.generated'

export type BalanceSummary = NonNullable<
  NonNullable<MoneyManagementAccountsSummaryQuery['v1MoneyManagementBalanceSummary']>['data']
>
export type SummaryAccount = NonNullable<BalanceSummary['financialAccounts']>[number]

/** The accounts that have an entry of their own, the oldest first and credit last. */
export function listFinancialAccounts(accounts: readonly SummaryAccount[]): SummaryAccount[] {
  const listed = accounts
    .filter(({ type, status }) => type !== 'payments' && status.toLowerCase() !== 'closed')
    .sort((one, other) => one.created - other.created)
  const isCredit = ({ type }: SummaryAccount) => type === 'credit'
  return [...listed.filter((account) => !isCredit(account)), ...listed.filter(isCredit)]
}
