import { createTypedStorage, type Schema, type TypedStorage } from './typedStorage'

/** A per-installation value that survives sign-out. Writes are not queued: await one before starting the next. */
export function createDeviceStorage<Value>(key: string, schema: Schema<Value>): TypedStorage<Value> {
  return createTypedStorage(key, schema)
}
