import AsyncStorage from '@react-native-async-storage/async-storage'
import { AppLogger } from '@/observability/AppLogger'
import { getStorageKeyKind } from './getStorageKeyKind'
import { getFailureKind, StorageDataError, StorageKeyNotFoundError } from './storageErrors'

export type Schema<Value> = { parse: (value: unknown) => Value }

/** One JSON value under one key, checked on every read and write. */
export type TypedStorage<Value> = {
  readonly key: string
  read: Read<Value>
  update: (value: Value) => Promise<void>
  remove: () => Promise<void>
}

/** Without a default, rejects if the value is missing or invalid. Any default counts, even null, 0, "" and false. */
type Read<Value> = {
  (): Promise<Value>
  <Default>(fallback: Default): Promise<Value | Default>
}

async function readStored<Value>(key: string, schema: Schema<Value>): Promise<Value> {
  const text = await AsyncStorage.getItem(key)
  if (text === null) throw new StorageKeyNotFoundError(key)
  return schema.parse(JSON.parse(text))
}

function logAndWrap(key: string, error: unknown): unknown {
  const failureKind = getFailureKind(error)
  if (failureKind !== 'schema' && failureKind !== 'json') return error
  AppLogger.error('[Storage] Invalid stored data', {
    key_kind: getStorageKeyKind(key),
    failure_kind: failureKind,
  })
  return new StorageDataError(failureKind)
}

function logFallback(key: string, error: unknown): void {
  const fields = { key_kind: getStorageKeyKind(key), failure_kind: getFailureKind(error) }
  if (fields.failure_kind === 'schema') {
    AppLogger.warn('[Storage] Invalid stored value; returning default', fields)
  } else if (fields.failure_kind === 'json') {
    AppLogger.error('[Storage] Stored value could not be parsed', fields)
  } else {
    AppLogger.error('[Storage] Read failed; returning default', fields)
  }
}

export function createTypedStorage<Value>(key: string, schema: Schema<Value>): TypedStorage<Value> {
  return {
    key,
    read: async <Default>(...fallback: [Default?]) => {
      try {
        return await readStored(key, schema)
      } catch (error) {
        if (fallback.length === 0) throw logAndWrap(key, error)
        if (!(error instanceof StorageKeyNotFoundError)) logFallback(key, error)
        return fallback[0] as Value & Default
      }
    },
    update: async (value) => AsyncStorage.setItem(key, JSON.stringify(schema.parse(value))),
    remove: () => AsyncStorage.removeItem(key),
  }
}
