/*
 * Binds the general widget storage to the `TodayWidget` type and its two schemas. Each widget has
 * a config record and a record of cached figures, and any change of the config also drops the
 * figures.
 */
import {
  type TodayWidgetCachedData,
  TodayWidgetCachedDataSchema,
  type TodayWidgetConfig,
  TodayWidgetConfigSchema,
} from './TodayWidgetConfigSchema'
import {
  deleteWidgetConfig,
  deleteWidgetData,
  getWidgetConfig,
  getWidgetData,
  saveWidgetConfig,
  saveWidgetData,
} from './widgetStorage'

const type = 'TodayWidget'

export const getTodayWidgetConfig = (widgetId: number) =>
  getWidgetConfig(type, widgetId, TodayWidgetConfigSchema)

/** Also removes the cached figures, which may be another business's. */
export async function saveTodayWidgetConfig(config: TodayWidgetConfig): Promise<void> {
  // The config goes first: an update still fetching for the old config compares it before caching,
  // and must find the new one by the time the figures are cleared.
  await saveWidgetConfig(type, config.widgetId, config, TodayWidgetConfigSchema)
  await clearWidgetCachedData(config.widgetId)
}

export async function deleteTodayWidgetConfig(widgetId: number): Promise<void> {
  // Same order as in saving, so that a running update finds no config and does not cache its
  // figures again.
  await deleteWidgetConfig(type, widgetId, TodayWidgetConfigSchema)
  await clearWidgetCachedData(widgetId)
}

export const getWidgetCachedData = (widgetId: number) =>
  getWidgetData(type, widgetId, TodayWidgetCachedDataSchema)

export const saveWidgetCachedData = (widgetId: number, data: TodayWidgetCachedData) =>
  saveWidgetData(type, widgetId, data, TodayWidgetCachedDataSchema)

export const clearWidgetCachedData = (widgetId: number) =>
  deleteWidgetData(type, widgetId, TodayWidgetCachedDataSchema)
