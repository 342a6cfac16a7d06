import {
  balancesTitleStore,
  type BalancesTitleScope,
  getBalancesTitleCacheKey,
  getBalancesTitleStorage,
} from './balancesTitleStore'

let pending: { key: string; done: Promise<void> } | null = null

async function readStoredAnswer(key: string): Promise<void> {
  try {
    const hasFinancialAccounts = await getBalancesTitleStorage(key).read()
    const state = balancesTitleStore.getState()
    // The account may have changed during the read, or its balances may have answered.
    if (state.scopeKey !== key || state.hasFinancialAccounts !== undefined) return
    balancesTitleStore.set({ ...state, hasFinancialAccounts })
  } catch {
    // Then the balances themselves will tell.
  }
}

/** Makes the last known answer of an account ready for its first screen; without an account, forgets the last one. */
export async function loadBalancesTitleCache(scope: BalancesTitleScope | null): Promise<void> {
  const key = scope && getBalancesTitleCacheKey(scope)
  if (key === null || balancesTitleStore.getState().scopeKey !== key) {
    balancesTitleStore.set({ scopeKey: key })
    pending = key === null ? null : { key, done: readStoredAnswer(key) }
  }
  if (pending?.key === key) await pending.done
}
