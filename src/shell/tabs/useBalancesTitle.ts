/*
 * Fetches the title of the balances and shares what it learns. A remembered hint about financial
 * accounts goes into the request, and the answers go to the store, each under the account and mode
 * they belong to. Title and accounts are published by separate effects, because either can become
 * known first.
 */
import { useEffect } from 'react'
import { useBalancesPageTitle } from '@/money-management/balances/useBalancesPageTitle'
import { publishBalancesTitle, rememberHasFinancialAccounts } from './balancesTitleStore'
import { loadBalancesTitleCache } from './loadBalancesTitleCache'
import { useBalancesTitleScope, useCachedHasFinancialAccounts } from './useKnownBalancesTitle'

/** For the one screen that asks for the balances: what it learns about their name, every other place reads. */
export function useBalancesTitle(component: string): string | undefined {
  const scope = useBalancesTitleScope()
  const hasFinancialAccountsHint = useCachedHasFinancialAccounts(scope)
  // The hint is left out, not passed as undefined, while nothing is remembered for this scope.
  const { title, hasFinancialAccounts } = useBalancesPageTitle({
    component,
    ...(hasFinancialAccountsHint !== undefined && { hasFinancialAccountsHint }),
  })
  // The scope is a new object on each render, so the effects depend on its two plain values;
  // otherwise they would run every time. The default for `liveMode` is never published, since each
  // effect stops without a token.
  const accountToken = scope?.accountToken
  const liveMode = scope?.liveMode ?? true

  useEffect(() => {
    if (accountToken) void loadBalancesTitleCache({ accountToken, liveMode })
  }, [accountToken, liveMode])
  useEffect(() => {
    if (accountToken && title) publishBalancesTitle({ accountToken, liveMode }, title)
  }, [accountToken, liveMode, title])
  // `false` is an answer worth remembering; only undefined means not known yet.
  useEffect(() => {
    if (!accountToken || hasFinancialAccounts === undefined) return
    void rememberHasFinancialAccounts({ accountToken, liveMode }, hasFinancialAccounts)
  }, [accountToken, liveMode, hasFinancialAccounts])

  return title
}
