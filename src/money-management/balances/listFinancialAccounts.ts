import type { MoneyManagementAccountsSummaryQuery } from './useMoneyManagementAccountsSummaryQuery.generated'

export type BalanceSummary = NonNullable<
  NonNullable<MoneyManagementAccountsSummaryQuery['v1MoneyManagementBalanceSummary']>['data']
>
export type SummaryAccount = NonNullable<BalanceSummary['financialAccounts']>[number]

/** Lower case, whatever the server sent: one account with an odd status must not take the others along. */
export const readStatus = ({ status }: { status: unknown }): string =>
  typeof status === 'string' ? status.toLowerCase() : ''

/** Leaves out payments accounts and closed accounts. Sorted oldest first, with credit accounts last. */
export function listFinancialAccounts(accounts: readonly SummaryAccount[]): SummaryAccount[] {
  const listed = accounts
    .filter((account) => account.type !== 'payments' && readStatus(account) !== 'closed')
    .sort((one, other) => one.created - other.created)
  const isCredit = ({ type }: SummaryAccount) => type === 'credit'
  return [...listed.filter((account) => !isCredit(account)), ...listed.filter(isCredit)]
}
