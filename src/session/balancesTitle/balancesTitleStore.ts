import { z } from 'zod'
import { createStore } from '@/storage/createStore'
import { createUserStorage } from '@/storage/createUserStorage'
import type { TypedStorage } from '@/storage/typedStorage'

/** An account and its mode, live or test. */
export type BalancesTitleScope = { accountToken: string; liveMode: boolean }

type BalancesTitleState = {
  /** Null after a sign-out. */
  scopeKey: string | null
  /** The cached value from the last visit, until the balances have loaded. */
  hasFinancialAccounts?: boolean
  /** As the balances screen shows it. */
  title?: string
}

export const balancesTitleStore = createStore<BalancesTitleState>({ scopeKey: null })

export function getBalancesTitleCacheKey({ accountToken, liveMode }: BalancesTitleScope): string {
  return `balances_has_financial_accounts-${accountToken}-${liveMode ? 'live' : 'test'}`
}

const storages = new Map<string, TypedStorage<boolean>>()

export function getBalancesTitleStorage(key: string): TypedStorage<boolean> {
  const storage = storages.get(key) ?? createUserStorage(key, z.boolean())
  storages.set(key, storage)
  return storage
}

export function publishBalancesTitle(scope: BalancesTitleScope, title: string): void {
  const state = balancesTitleStore.getState()
  if (state.scopeKey === getBalancesTitleCacheKey(scope)) balancesTitleStore.set({ ...state, title })
}

export async function rememberHasFinancialAccounts(scope: BalancesTitleScope, value: boolean): Promise<void> {
  const key = getBalancesTitleCacheKey(scope)
  const state = balancesTitleStore.getState()
  if (state.scopeKey !== key || state.hasFinancialAccounts === value) return
  balancesTitleStore.set({ ...state, hasFinancialAccounts: value })
  // Failures are ignored: the cache only avoids a flicker at the next launch.
  await getBalancesTitleStorage(key)
    .update(value)
    .catch(() => undefined)
}
