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
    // The account may have changed during the read, or its balances may have loaded.
    if (state.scopeKey !== key || state.hasFinancialAccounts !== undefined) return
    balancesTitleStore.set({ ...state, hasFinancialAccounts })
  } catch {
    // No cached value: it is set once the balances have loaded.
  }
}

/** Loads an account's cached value ahead of its first screen. Null resets the store. */
export async function loadBalancesTitleCache(scope: BalancesTitleScope | null): Promise<void> {
  const key = scope && getBalancesTitleCacheKey(scope)
  if (key === null || balancesTitleStore.getState().scopeKey !== key) {
    balancesTitleStore.set({ scopeKey: key })
    pending = key === null ? null : { key, done: readStoredAnswer(key) }
  }
  if (pending?.key === key) await pending.done
}
