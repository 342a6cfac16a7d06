import type { MoneyManagementAccountsSummaryQuery } from '../balances/useMoneyManagementAccountsSummaryQuery.generated'

export type InvestmentAccount = {
  /** Unique, unlike the account's id: an account may hold both currencies. */
  key: string
  financialAccountId: string
  displayName: string | null
  currency: 'usd' | 'usdc'
  /** In the currency's own minor units, not in millionths. */
  value: number
}

/** The balances that can be invested, and that a withdrawal can go to. */
export const listInvestmentAccounts = (
  summary: MoneyManagementAccountsSummaryQuery | undefined,
): InvestmentAccount[] =>
  (summary?.v1MoneyManagementBalanceSummary?.data?.financialAccounts ?? [])
    .filter(({ status }) => status === 'open')
    .flatMap(({ id, displayName, available }) =>
      (available ?? []).flatMap(({ currency, value }) =>
        currency === 'usd' || currency === 'usdc'
          ? [{ key: `${id}-${currency}`, financialAccountId: id, displayName, currency, value }]
          : [],
      ),
    )
