import AsyncStorage from '@react-native-async-storage/async-storage'
import { AppLogger } from '@/observability/AppLogger'
import { getStorageKeyKind } from './getStorageKeyKind'
import { inOrder } from './inOrder'
import { isUserKey } from './keyNames'
import { getFailureKind } from './storageErrors'
import { createTypedStorage, type Schema, type TypedStorage } from './typedStorage'

type Removable = Pick<TypedStorage<unknown>, 'key' | 'remove'>

const handles = new Set<Removable>()

/**
 * A per-user value, removed on sign-out. Writes through one handle run in call order. Two handles for the same key do
 * not share a queue, so create each handle once, including per-account ones.
 */
export function createUserStorage<Value>(key: string, schema: Schema<Value>): TypedStorage<Value> {
  const storage = createTypedStorage(key, schema)
  const queue = inOrder()
  const handle: TypedStorage<Value> = {
    ...storage,
    update: (value) => queue(() => storage.update(value)),
    remove: () => queue(() => storage.remove()),
  }
  handles.add(handle)
  return handle
}

export function getUserStorageKeys(): string[] {
  return [...handles].map(({ key }) => key)
}

/** User keys from earlier launches that have no handle yet, such as those of an account not opened since launch. */
async function findForgottenKeys(): Promise<string[]> {
  const opened = new Set(getUserStorageKeys())
  const stored = await AsyncStorage.getAllKeys()
  return stored.filter((key) => isUserKey(key) && !opened.has(key))
}

type Failure = { key_kind: string; failure_kind: string }

async function removeAll(storages: Iterable<Removable>): Promise<Failure[]> {
  const removals = [...storages].map(async (storage) => {
    try {
      await storage.remove()
      return []
    } catch (error) {
      return [{ key_kind: getStorageKeyKind(storage.key), failure_kind: getFailureKind(error) }]
    }
  })
  return (await Promise.all(removals)).flat()
}

async function removeForgotten(): Promise<Failure[]> {
  try {
    const keys = await findForgottenKeys()
    return await removeAll(keys.map((key) => ({ key, remove: () => AsyncStorage.removeItem(key) })))
  } catch (error) {
    return [{ key_kind: 'storage', failure_kind: getFailureKind(error) }]
  }
}

/** For sign-out. Never rejects: one failed removal must not stop the others. */
export async function clearAllUserStorages(): Promise<void> {
  const failures = (await Promise.all([removeAll(handles), removeForgotten()])).flat()
  if (failures.length === 0) return
  AppLogger.error('[Storage] Failed to clear user storage', { failure_count: failures.length, failures })
}
