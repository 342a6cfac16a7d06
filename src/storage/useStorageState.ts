import { useEffect, useMemo } from 'react'
import { AppLogger } from '@/observability/AppLogger'
import { createStore } from './createStore'
import { getStorageKeyKind } from './getStorageKeyKind'
import { getStorageState, setStorageItemAsync } from './secureItems'

/** An in-memory copy of the secure items: undefined until loaded, null if there is no value. */
const mirror = createStore<Partial<Record<string, string | null>>>({})

export function getStorageStateSnapshot(key: string): string | null | undefined {
  return mirror.getState()[key]
}

/** Screens see the value at once; it is persisted in the background. */
export function updateStorageState(key: string, value: string | null): void {
  mirror.set({ ...mirror.getState(), [key]: value })
  void setStorageItemAsync(key, value)
}

async function load(key: string): Promise<void> {
  let value: string | null = null
  try {
    value = await getStorageState(key)
  } catch (error) {
    AppLogger.error('[SecureStore] Failed to read value', error, { key_kind: getStorageKeyKind(key) })
  }
  // A value that was set during the read is newer.
  if (getStorageStateSnapshot(key) === undefined) mirror.set({ ...mirror.getState(), [key]: value })
}

type StorageState = [
  state: [isLoading: boolean, value: string | null],
  setValue: (value: string | null) => void,
]

export function useStorageState(key: string): StorageState {
  const entry = mirror.useSelector((state) => state[key])
  useEffect(() => {
    if (getStorageStateSnapshot(key) === undefined) void load(key)
  }, [key])
  // Callers use the setter and the pair as effect dependencies.
  const setValue = useMemo(() => (value: string | null) => updateStorageState(key, value), [key])
  return useMemo(() => [[entry === undefined, entry ?? null], setValue], [entry, setValue])
}
