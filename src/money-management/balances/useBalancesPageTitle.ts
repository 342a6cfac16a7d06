/*
 * Chooses the page title from the accounts summary query and reports whether a financial account
 * exists. A loaded list decides first, then the caller's hint, then "Balances".
 */
import { message, useIntl } from '@wisp/intl'
import useMoneyManagementAccountsSummaryQuery from './useMoneyManagementAccountsSummaryQuery'

export const balancesPageTitleMessages = {
  balances: message({
    id: 'money_management_common.balances.page_title.balances',
    defaultMessage: 'Balances',
  }),
  holdra: message({ id: 'money_management_common.balances.page_title.holdra', defaultMessage: 'Holdra' }),
}

type Options = {
  component: string
  /** The value from an earlier visit, used until the accounts have loaded. */
  hasFinancialAccountsHint?: boolean
}

/** The title is "Holdra" once the business has a financial account, otherwise "Balances". */
export function useBalancesPageTitle({ component, hasFinancialAccountsHint }: Options): {
  title: string | undefined
  hasFinancialAccounts: boolean | undefined
} {
  const intl = useIntl()
  const { data, loading, error } = useMoneyManagementAccountsSummaryQuery({ component })
  const accounts = data?.v1MoneyManagementBalanceSummary?.data?.financialAccounts
  // An empty list gives false, a missing one undefined, which lets the hint count below.
  const hasFinancialAccounts = accounts ? accounts.length > 0 : undefined
  // After an error there is nothing left to wait for, so even without a hint a title is returned.
  const isUndecided = loading && !data && !error && hasFinancialAccountsHint === undefined
  if (isUndecided) return { title: undefined, hasFinancialAccounts }
  // With `??`, a loaded false wins over a hint of true.
  const isHoldra = hasFinancialAccounts ?? hasFinancialAccountsHint ?? false
  const title = intl.formatMessage(balancesPageTitleMessages[isHoldra ? 'holdra' : 'balances'])
  return { title, hasFinancialAccounts }
}
