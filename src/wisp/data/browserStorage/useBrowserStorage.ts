/*
 * Ties React state to one key of a storage adapter. The setter only writes; the adapter then
 * notifies the listeners, and every mounted hook with the same storage, adapter and key takes over
 * the new value. A write that fails raises no event, so the state stays as it was.
 */
import { useCallback, useEffect, useState } from 'react'
import { useReports } from '@/observability/useReports'
import { useDataConfig } from '../client/useDataConfig'
import { localStorageAdapter, sessionStorageAdapter } from './adapters'
import type { BrowserStorage, StorageAdapter, StorageChange } from './BrowserStorage'

type Stored = [value: string | null, set: (value: string) => void]

/** State that mirrors a stored value. The setter writes to storage; the state updates on the change event. */
export function useBrowserStorage(storage: BrowserStorage, adapter: StorageAdapter, key: string): Stored {
  const reports = useReports()
  const [value, setValue] = useState(() => adapter.get(storage, key, reports))
  useEffect(() => {
    const listener = (change: StorageChange) => {
      // A clear event carries no key and concerns every hook, so it is handled before keys are
      // compared.
      if (change.type === 'clear') setValue(null)
      else if (change.key === key) setValue(change.type === 'set' ? change.value : null)
    }
    adapter.subscribe(storage, listener, reports)
    return () => adapter.unsubscribe(storage, listener, reports)
  }, [storage, adapter, key, reports])
  const set = useCallback(
    (next: string) => adapter.set(storage, key, next, reports),
    [storage, adapter, key, reports],
  )
  return [value, set]
}

/**
 * One shared object: a new `{}` in each render would change the effect's dependencies and
 * subscribe again every time.
 */
const noStorage: BrowserStorage = {}

export const useConfiguredStorage = () => (useDataConfig().browserStorage as BrowserStorage) ?? noStorage

export const useLocalStorage = (key: string): Stored =>
  useBrowserStorage(useConfiguredStorage(), localStorageAdapter, key)

export const useSessionStorage = (key: string): Stored =>
  useBrowserStorage(useConfiguredStorage(), sessionStorageAdapter, key)
