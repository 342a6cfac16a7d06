import { createUserStorage } from '@/storage/createUserStorage'
import type { Schema, TypedStorage } from '@/storage/typedStorage'

export const WIDGET_KEY_PREFIXES = { TodayWidget: 'TodayWidget:' } as const

export type WidgetType = keyof typeof WIDGET_KEY_PREFIXES

/** Storage for one widget, keyed by the id that the launcher assigns to it. */
export function createWidgetStorage<Value>(
  type: WidgetType,
  kind: 'config' | 'data',
  widgetId: number,
  schema: Schema<Value>,
): TypedStorage<Value> {
  return createUserStorage(`${WIDGET_KEY_PREFIXES[type]}${kind}:${widgetId}`, schema)
}

export async function saveWidgetConfig<Value>(
  type: WidgetType,
  widgetId: number,
  value: Value,
  schema: Schema<Value>,
): Promise<void> {
  await createWidgetStorage(type, 'config', widgetId, schema).update(value)
}
