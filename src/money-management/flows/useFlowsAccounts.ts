/*
 * Works out which accounts the flows list covers, which currencies its filter can offer and which
 * account ids the search must exclude. The accounts come from the caller or from a query that
 * returns at most 20. When one account is asked for and that list may be cut short, the balance
 * summary is fetched as well, so that the other accounts can still be excluded. The result also
 * tells callers whether the exclusions are complete and whether to wait.
 */
import { checkPermissions } from '@wisp/data'
import { type IntlObject, message, useIntl } from '@wisp/intl'
import { useMemo } from 'react'
import type { MaybeToken } from '@/transport/gateway/classic/v2Types'
import useMoneyManagementAccountsSummaryQuery from '../balances/useMoneyManagementAccountsSummaryQuery'
import { useFlag } from '../core/flags'
import { isFirstLoad } from '../core/isFirstLoad'
import useListFinancialAccountsQuery, {
  type FlowsFinancialAccount,
  MAX_LISTED_ACCOUNTS,
  SEARCH_FLOWS_FINANCIAL_ACCOUNT_TYPES,
} from './useListFinancialAccountsQuery'

export type FlowsAccountsOptions = {
  token: MaybeToken
  /** Used instead of fetching the accounts. Null means that there is no list. */
  financialAccounts?: readonly FlowsFinancialAccount[] | null
  /** Lists only this account's flows. */
  financialAccountId?: string
}

const savingsAccount = message({
  id: 'money_management_common.searchFlows.financialAccount.savings',
  defaultMessage: 'Savings account',
})

/** The accounts whose flows are listed, their currencies, and the ids of those that the search leaves out. */
export function useFlowsAccounts({
  token,
  financialAccounts: given,
  financialAccountId,
}: FlowsAccountsOptions) {
  const intl = useIntl()
  const filtersByType = useFlag('mmc_enable_financial_account_types_filter')
  const listToken = checkPermissions(token, { Query_v2ListFinancialAccounts: true })
  const component = 'FlowsListHeadless'
  // The check is for undefined, so a null from the caller also skips the fetch and leaves `all`
  // undefined.
  const query = useListFinancialAccountsQuery(
    listToken && given === undefined
      ? {
          token: listToken,
          variables: filtersByType ? { types: SEARCH_FLOWS_FINANCIAL_ACCOUNT_TYPES } : undefined,
          component,
        }
      : { skip: true, component },
  )
  const all = given ?? query.data?.v2ListFinancialAccounts?.data
  const derived = useMemo(() => divideAccounts(all, intl), [all, intl])
  // Three states: undefined while loading, true for a full list, false for a missing or possibly
  // cut one. Exactly 20 accounts count as cut, since a 21st would not show. Only false starts the
  // summary query.
  const isListed = isFirstLoad(query) ? undefined : all !== undefined && all.length < MAX_LISTED_ACCOUNTS
  // The list ends after 20 accounts. The balance summary names every one.
  const summary = useMoneyManagementAccountsSummaryQuery({
    skip: !financialAccountId || isListed !== false,
    component,
  })
  const balances = summary.data?.v1MoneyManagementBalanceSummary?.data?.financialAccounts
  // A summary without the account itself is not complete either.
  const summarized = balances?.some(({ id }) => id === financialAccountId) ? balances : undefined
  // For one account, every other known id is excluded, and an id found in both sources is sent
  // once thanks to the Set below. Otherwise only payments accounts are left out.
  const excluded = financialAccountId
    ? [...(all ?? []), ...(summarized ?? [])].filter(({ id }) => id !== financialAccountId)
    : (all ?? []).filter(({ type }) => type === 'payments')
  // A usable summary makes up for a failed list, so the list's error is then dropped.
  return {
    ...derived,
    excludeFinancialAccountIds: excluded.length > 0 ? [...new Set(excluded.map(({ id }) => id))] : undefined,
    isComplete: isListed || Boolean(summarized),
    isWaiting: isFirstLoad(query) || isFirstLoad(summary),
    error: summarized ? undefined : query.error,
  }
}

/**
 * Currencies are gathered after payments accounts are removed. They stay undefined while there is
 * no list, which differs from an empty array for a list without currencies.
 */
function divideAccounts(all: readonly FlowsFinancialAccount[] | undefined, intl: IntlObject) {
  const financialAccounts = (all ?? [])
    .filter(({ type }) => type !== 'payments')
    .map((account) =>
      account.type === 'savings' && !account.display_name
        ? { ...account, display_name: intl.formatMessage(savingsAccount) }
        : account,
    )
  const currencies = financialAccounts.flatMap(
    ({ type, savings, storage }) => (type === 'savings' ? savings : storage)?.holds_currencies ?? [],
  )
  return {
    financialAccounts,
    availableCurrencies: all && [...new Set(currencies)],
  }
}
