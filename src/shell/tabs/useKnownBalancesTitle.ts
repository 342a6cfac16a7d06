import { balancesPageTitleMessages } from '@/money-management/balances/balancesPageTitleMessages'
import { useSession } from '@/session/records/useSession'
import { useIntl } from '@wisp/intl'
import { balancesTitleStore, type BalancesTitleScope, getBalancesTitleCacheKey } from './balancesTitleStore'

/** The balances that the person looks at; null while there is no account. */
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

/** What the balances are called for this account, as far as that is known. */
export function useKnownBalancesTitle(): string | undefined {
  const intl = useIntl()
  const scope = useBalancesTitleScope()
  const title = useBalancesTitleValue(scope)
  const hasFinancialAccounts = useCachedHasFinancialAccounts(scope)
  if (title !== undefined || hasFinancialAccounts === undefined) return title
  return intl.formatMessage(balancesPageTitleMessages[hasFinancialAccounts ? 'holdra' : 'balances'])
}

/** For places that cannot stay without a name. */
export function useCachedBalancesTitle(): string {
  const intl = useIntl()
  return useKnownBalancesTitle() ?? intl.formatMessage(balancesPageTitleMessages.balances)
}
