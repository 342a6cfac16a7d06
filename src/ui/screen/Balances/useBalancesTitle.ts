import { useEffect } from 'react'
import {
  balancesPageTitleMessages,
  useBalancesPageTitle,
} from '@/money-management/balances/useBalancesPageTitle'
import {
  type BalancesTitleScope,
  balancesTitleStore,
  getBalancesTitleCacheKey,
  publishBalancesTitle,
  rememberHasFinancialAccounts,
} from '@/session/balancesTitle/balancesTitleStore'
import { loadBalancesTitleCache } from '@/session/balancesTitle/loadBalancesTitleCache'
import { useSession } from '@/session/records/useSession'
import { useIntl } from '@wisp/intl'

/** The current account and mode; null while there is no account. */
export function useBalancesTitleScope(): BalancesTitleScope | null {
  const { sessionInfo, testMode } = useSession()
  return sessionInfo && { accountToken: sessionInfo.account.token, liveMode: !testMode }
}

function useScopedValue<Name extends 'title' | 'hasFinancialAccounts'>(
  name: Name,
  scope: BalancesTitleScope | null | undefined,
) {
  const key = scope && getBalancesTitleCacheKey(scope)
  return balancesTitleStore.useSelector((state) => (key && state.scopeKey === key ? state[name] : undefined))
}

export const useCachedHasFinancialAccounts = (scope?: BalancesTitleScope | null) =>
  useScopedValue('hasFinancialAccounts', scope)

export const useBalancesTitleValue = (scope?: BalancesTitleScope | null) => useScopedValue('title', scope)

/** The balances title for this account, or undefined if it is not known yet. */
export function useKnownBalancesTitle(): string | undefined {
  const intl = useIntl()
  const scope = useBalancesTitleScope()
  const title = useBalancesTitleValue(scope)
  const hasFinancialAccounts = useCachedHasFinancialAccounts(scope)
  if (title !== undefined || hasFinancialAccounts === undefined) return title
  return intl.formatMessage(balancesPageTitleMessages[hasFinancialAccounts ? 'holdra' : 'balances'])
}

/** The known title, or the default one for places that always need a title. */
export function useCachedBalancesTitle(): string {
  const intl = useIntl()
  return useKnownBalancesTitle() ?? intl.formatMessage(balancesPageTitleMessages.balances)
}

/** Fetches the title and publishes it to the store that the other hooks read. Only the balances screen calls this. */
export function useBalancesTitle(component: string): string | undefined {
  const scope = useBalancesTitleScope()
  const hasFinancialAccountsHint = useCachedHasFinancialAccounts(scope)
  const { title, hasFinancialAccounts } = useBalancesPageTitle({
    component,
    ...(hasFinancialAccountsHint !== undefined && { hasFinancialAccountsHint }),
  })
  const accountToken = scope?.accountToken
  const liveMode = scope?.liveMode ?? true

  useEffect(() => {
    if (accountToken) void loadBalancesTitleCache({ accountToken, liveMode })
  }, [accountToken, liveMode])
  useEffect(() => {
    if (accountToken && title) publishBalancesTitle({ accountToken, liveMode }, title)
  }, [accountToken, liveMode, title])
  useEffect(() => {
    if (!accountToken || hasFinancialAccounts === undefined) return
    void rememberHasFinancialAccounts({ accountToken, liveMode }, hasFinancialAccounts)
  }, [accountToken, liveMode, hasFinancialAccounts])

  return title
}
