/*
 * Holds local flag overrides by account token, in a store for immediate reads and in device
 * storage for the next launch. A change replaces the account's entry in the store at once, then
 * queues a save of the whole record. Accounts without overrides have no entry.
 */
import { z } from 'zod'
import { AppLogger } from '@/observability/AppLogger'
import { createDeviceStorage } from '@/storage/createDeviceStorage'
import { createStore } from '@/storage/createStore'
import { inOrder } from '@/storage/inOrder'

type Overrides = Record<string, boolean>
export type FlagOverridesByAccount = Record<string, Overrides>

const schema = z.record(z.string(), z.record(z.string(), z.boolean()))
const storage = createDeviceStorage('feature_flag_overrides', schema)
const store = createStore<FlagOverridesByAccount>({})
const queue = inOrder()
/**
 * One shared object, so that accounts without overrides get the same reference each time.
 */
const none: Overrides = {}

/**
 * Replaces the whole store, so call it before any change is made. A failed read leaves no
 * overrides.
 */
export async function initFeatureFlagOverridesFromStorage(): Promise<void> {
  try {
    const overrides = await storage.read({})
    AppLogger.log('[FeatureFlagOverrides] Loaded from storage')
    store.set(overrides)
  } catch (error) {
    AppLogger.error('[FeatureFlagOverrides] Failed to load from storage, using defaults', error)
    store.set({})
  }
}

export const getOverridesForAccount = (accountToken: string | null | undefined): Overrides =>
  (accountToken && store.getState()[accountToken]) || none

export const useFeatureFlagOverrides = () => store.useSelector((overrides) => overrides)

export const useActiveOverrideCount = (accountToken: string | null | undefined) =>
  store.useSelector((overrides) => Object.keys((accountToken && overrides[accountToken]) || none).length)

/** Null removes the override, so that the server's value applies. */
export function setFlagOverride(accountToken: string, flag: string, value: boolean | null): Promise<void> {
  // Given { a: true, b: false }, null for a leaves { b: false }.
  const { [flag]: _removed, ...others } = getOverridesForAccount(accountToken)
  return change(accountToken, value === null ? others : { ...others, [flag]: value })
}

export const clearAllOverrides = (accountToken: string) => change(accountToken, none)

function change(accountToken: string, overrides: Overrides): Promise<void> {
  const { [accountToken]: _removed, ...others } = store.getState()
  // An empty set drops the account's key, which lets persist see when nothing is left.
  store.set(Object.keys(overrides).length > 0 ? { ...others, [accountToken]: overrides } : others)
  return queue(persist)
}

async function persist(): Promise<void> {
  // Read when the save runs, not when it was queued, so the last save writes the latest state.
  const overrides = store.getState()
  try {
    if (Object.keys(overrides).length === 0) await storage.remove()
    else await storage.update(overrides)
  } catch (error) {
    // The change stays in effect in memory, and the caller's promise still resolves.
    AppLogger.error('[FeatureFlagOverrides] Failed to persist to storage', error)
  }
}
