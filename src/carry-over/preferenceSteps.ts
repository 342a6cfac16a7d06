/*
 * Holds the steps that each carry one setting of the previous Android app over into this app's
 * storage. A step reads the old value, translates it and gives up quietly if nothing usable is
 * left. Most then ask isFree whether this app already has a value, and those for user data or
 * credentials also check that carrying over is still allowed. Errors are not caught here, so the
 * caller can count a failed step.
 */
import { getAccountStorages } from '@/charts/preferences/accountPreferencesStorage'
import { AppLogger } from '@/observability/AppLogger'
import type { SharedPreferences } from '@/platform/sharedPreferences.types'
import { initDebugSettingsFromStorage, setDebugSettings } from '@/session/access/debugSettings'
import { appearanceStorage } from '@/storage/devicePreferences'
import { mayCarryOverCredentials, mayCarryOverUserData } from '@/storage/migration/carryOverEnd'
import { migratedGraphFilterStorage } from '@/storage/migration/migratedGraphFilter'
import { permissionDialogShownStorage } from '@/storage/pushStorages'
import { StorageDataError, StorageKeyNotFoundError } from '@/storage/storageErrors'
import { TodayWidgetConfigSchema } from '@/ui/screen/TodayWidget/TodayWidgetConfigSchema'
import { createWidgetStorage, saveWidgetConfig } from '@/ui/screen/TodayWidget/widgetStorage'
import {
  buildWidgetConfig,
  chartsKeyPrefix,
  extractAccountToken,
  extractWidgetId,
  transformAndroidChartTab,
  transformAppearance,
  transformChartPreferences,
} from './preferenceTransforms'

/** Migrates one setting of the previous app. Rejects if a read or write fails. */
export type PreferenceStep = (preferences: SharedPreferences) => Promise<void>

const device = 'nonuser'
const charts = 'ZORVAK_PREFERENCES'

/** True if no valid value is stored yet. A retried migration must not overwrite what the user has since chosen. */
async function isFree(read: () => Promise<unknown>): Promise<boolean> {
  try {
    await read()
    return false
  } catch (error) {
    if (error instanceof StorageKeyNotFoundError || error instanceof StorageDataError) return true
    throw error
  }
}

export const migrateAppearance: PreferenceStep = async (preferences) => {
  const text = preferences.getString(device, 'AppSettings:appearance', false)
  const appearance = transformAppearance(text)
  if (!appearance) {
    AppLogger.log('[Migration:Prefs] No appearance setting found in native')
    return
  }
  // The read function is passed without its object, so it must not depend on `this`.
  if (!(await isFree(appearanceStorage.read))) return
  await appearanceStorage.update(appearance)
  AppLogger.log('[Migration:Prefs] Appearance migrated', { has_native_value: text !== null, appearance })
}

export const migrateChartPreferences: PreferenceStep = async (preferences) => {
  AppLogger.log('[Migration:Prefs] Entering chart preferences migration...')
  const keys = preferences.getAllKeys(charts, chartsKeyPrefix, false)
  AppLogger.log('[Migration:Prefs] Chart preference keys found', { count: keys.length })
  if (keys.length === 0) AppLogger.log('[Migration:Prefs] No chart preferences found in native')

  for (const key of keys) {
    const accountToken = extractAccountToken(key)
    // A key that yields no account token is skipped, and the other accounts go on.
    if (!accountToken) continue
    const text = preferences.getString(charts, key, false)
    const included = transformChartPreferences(text)
    const count = { chart_count: included.length }
    AppLogger.log('[Migration:Prefs] Chart preference transformed', {
      has_native_value: text !== null,
      ...count,
    })
    // An empty result is not saved, since it would count as a choice of no charts and make this
    // account no longer free.
    if (included.length === 0) continue
    const { readCharts, writeCharts } = getAccountStorages(accountToken)
    // The carry-over check comes after the awaited read and directly before the write. In the
    // opposite order, a sign-out during the read would go unnoticed.
    if (!(await isFree(readCharts)) || !mayCarryOverUserData()) continue
    await writeCharts(included)
    AppLogger.log('[Migration:Prefs] Chart preferences saved', count)
  }
}

export const migrateChartTab: PreferenceStep = async (preferences) => {
  // Missing and unknown tabs both end in the branch below, and nothing is stored.
  const filter = transformAndroidChartTab(preferences.getString(charts, 'charts_last_selected_tab', false))
  if (!filter) {
    AppLogger.log('[Migration:Prefs] No chart tab setting found in native')
    return
  }
  if (!(await isFree(migratedGraphFilterStorage.read))) return
  await migratedGraphFilterStorage.update(filter)
  AppLogger.log('[Migration:Prefs] Chart tab migrated', { filter })
}

/**
 * Handles each widget in turn. Unlike a skipped widget, a failed read or write rejects the step,
 * so the widgets after it are not reached.
 */
export const migrateWidgetConfigs: PreferenceStep = async (preferences) => {
  AppLogger.log('[Migration:Prefs] Entering widget config migration...')
  const keys = preferences.getAllKeys(device, 'TodayWidget:account:', false)
  AppLogger.log('[Migration:Prefs] Widget account keys found', { count: keys.length })
  if (keys.length === 0) AppLogger.log('[Migration:Prefs] No widget configs found in native')

  for (const key of keys) {
    const widgetId = extractWidgetId(key)
    if (widgetId === undefined) continue
    const accountToken = preferences.getString(device, key, false)
    // The stat types are stored under a key of their own, joined to the account key by the widget
    // id.
    const stats = preferences.getString(device, `TodayWidget:statTypes:${widgetId}`, false)
    AppLogger.log('[Migration:Prefs] Widget preference read', {
      widget_id: widgetId,
      has_account: Boolean(accountToken),
      stat_type_count: (stats ?? '').split(',').filter(Boolean).length,
    })
    const config = buildWidgetConfig(widgetId, accountToken, stats)
    if (!config) continue
    const storage = createWidgetStorage('TodayWidget', 'config', widgetId, TodayWidgetConfigSchema)
    // The config is checked per widget, so one that was already set up here does not keep the
    // others from being migrated.
    if (!(await isFree(storage.read)) || !mayCarryOverUserData()) continue
    await saveWidgetConfig('TodayWidget', widgetId, config, TodayWidgetConfigSchema)
    const count = { stat_type_count: config.statTypes.length }
    AppLogger.log('[Migration:Prefs] Widget config saved', { widget_id: widgetId, ...count })
  }
}

export const migrateNotificationDialogTimestamp: PreferenceStep = async (preferences) => {
  // Only the first matching key is used, even if there are several. The full key is needed to read
  // the value, as the prefix alone does not name it.
  const [key] = preferences.getAllKeys(device, 'last_seen_notifications_permission_dialog:', false)
  if (key === undefined) {
    AppLogger.log('[Migration:Prefs] No notification dialog timestamp found in native')
    return
  }
  const time = preferences.getLong(device, key, false)
  // Zero and negative numbers are not taken as a time the dialog was shown, so nothing is stored
  // for them.
  if (time === null || time <= 0) {
    AppLogger.log('[Migration:Prefs] Notification dialog timestamp is null or invalid')
    return
  }
  if (!(await isFree(permissionDialogShownStorage.read)) || !mayCarryOverUserData()) return
  await permissionDialogShownStorage.update(time)
  AppLogger.log('[Migration:Prefs] Notification dialog timestamp migrated')
}

export const migrateTestMode: PreferenceStep = async (preferences) => {
  const testMode = preferences.getBoolean(charts, 'use_test_mode', false)
  // Only null means that the setting is missing. A stored false is carried over like true, so a
  // plain truth test would lose it.
  if (testMode === null) {
    AppLogger.log('[Migration:Prefs] No test mode setting found in native')
    return
  }
  // Setting one field writes the whole record, which has not been loaded yet this early in the launch.
  await initDebugSettingsFromStorage()
  // Asked after the settings have loaded, so that a change during the load still prevents the
  // write.
  if (!mayCarryOverCredentials()) return
  await setDebugSettings({ testMode })
  AppLogger.log('[Migration:Prefs] Test mode migrated', { test_mode: testMode })
}
