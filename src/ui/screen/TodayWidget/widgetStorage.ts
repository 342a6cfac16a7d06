/*
 * Stores the records of widgets in user storage and removes them singly or by key prefix.
 * `createWidgetStorage` gives the handle for one record, and `operationsFor` builds save, get and
 * remove on top of it, once for configs and once for data. The bulk functions work on AsyncStorage
 * directly, through `findKeys`. Reading treats a failure as no record, while saving and removing
 * pass it on to the caller.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { AppLogger } from '@/observability/AppLogger'
import { createUserStorage } from '@/storage/createUserStorage'
import { getStorageKeyKind } from '@/storage/getStorageKeyKind'
import { getFailureKind, StorageDataError, StorageKeyNotFoundError } from '@/storage/storageErrors'
import type { Schema, TypedStorage } from '@/storage/typedStorage'

/**
 * A type added here becomes part of `WidgetType` and is covered by `deleteAllWidgetData`.
 */
export const WIDGET_KEY_PREFIXES = { TodayWidget: 'TodayWidget:' } as const

export type WidgetType = keyof typeof WIDGET_KEY_PREFIXES

type RecordKind = 'config' | 'data'

/** One handle for each key: only writes through the same handle keep their order. */
const handles = new Map<string, unknown>()

/** Storage for one widget, keyed by the id that the launcher assigns to it. */
export function createWidgetStorage<Value>(
  type: WidgetType,
  kind: RecordKind,
  widgetId: number,
  schema: Schema<Value>,
): TypedStorage<Value> {
  // The config of widget 7 gets the key "TodayWidget:config:7", and its figures
  // "TodayWidget:data:7".
  const key = `${WIDGET_KEY_PREFIXES[type]}${kind}:${widgetId}`
  // The first call for a key decides its schema; a schema passed later is ignored.
  if (!handles.has(key)) handles.set(key, createUserStorage(key, schema))
  // The map does not know the value types, so this cast holds only while a key is used with one
  // and the same schema.
  return handles.get(key) as TypedStorage<Value>
}

function operationsFor(kind: RecordKind) {
  return {
    save: <Value>(type: WidgetType, widgetId: number, value: Value, schema: Schema<Value>) =>
      createWidgetStorage(type, kind, widgetId, schema).update(value),
    remove: <Value>(type: WidgetType, widgetId: number, schema: Schema<Value>) =>
      createWidgetStorage(type, kind, widgetId, schema).remove(),
    /** Never rejects: a damaged record reads as none. */
    get: async <Value>(type: WidgetType, widgetId: number, schema: Schema<Value>): Promise<Value | null> => {
      const storage = createWidgetStorage(type, kind, widgetId, schema)
      try {
        return await storage.read()
      } catch (error) {
        // No record, or one that does not fit, is an expected case and is not logged.
        if (error instanceof StorageKeyNotFoundError || error instanceof StorageDataError) return null
        // Logs the kind of key and of failure instead of the key and the error themselves.
        const fields = { key_kind: getStorageKeyKind(storage.key), failure_kind: getFailureKind(error) }
        AppLogger.error(`[WidgetStorage] Failed to read widget ${kind}`, fields)
        return null
      }
    },
  }
}

export const {
  save: saveWidgetConfig,
  get: getWidgetConfig,
  remove: deleteWidgetConfig,
} = operationsFor('config')
export const { save: saveWidgetData, get: getWidgetData, remove: deleteWidgetData } = operationsFor('data')

async function findKeys(prefixes: string[]): Promise<string[]> {
  return (await AsyncStorage.getAllKeys()).filter((key) => prefixes.some((prefix) => key.startsWith(prefix)))
}

/**
 * Logs a failure and throws it again, so the caller learns that the keys may still be there.
 * `subject` is used only in the log texts.
 */
async function deleteKeys(prefixes: string[], subject: string): Promise<void> {
  try {
    const keys = await findKeys(prefixes)
    // Without matching keys nothing is removed or logged.
    if (keys.length === 0) return
    await AsyncStorage.multiRemove(keys)
    AppLogger.log(`[WidgetStorage] Cleared ${keys.length} ${subject} storage keys`)
  } catch (error) {
    AppLogger.error(`[WidgetStorage] Failed to clear ${subject} data:`, error)
    throw error
  }
}

export const deleteAllWidgetData = () => deleteKeys(Object.values(WIDGET_KEY_PREFIXES), 'widget')

export const deleteWidgetTypeData = (type: WidgetType) => deleteKeys([WIDGET_KEY_PREFIXES[type]], type)

/**
 * A failure gives an empty list, which a caller cannot tell from a type without records.
 */
export function getWidgetTypeKeys(type: WidgetType): Promise<string[]> {
  return findKeys([WIDGET_KEY_PREFIXES[type]]).catch((error: unknown) => {
    AppLogger.error(`[WidgetStorage] Failed to get ${type} keys:`, error)
    return []
  })
}
