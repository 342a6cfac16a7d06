import { createTypedStorage, type Schema, type TypedStorage } from './typedStorage'

/** A value of this installation: it outlives a sign-out. Writes are not ordered; wait for one before the next. */
export function createDeviceStorage<Value>(key: string, schema: Schema<Value>): TypedStorage<Value> {
  return createTypedStorage(key, schema)
}
