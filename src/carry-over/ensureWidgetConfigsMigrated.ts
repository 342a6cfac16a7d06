/*
 * Copies the settings of widgets placed with the previous app into this app's widget storage,
 * under a guard that remembers when this is done. The account keys in the old preferences show
 * which widgets exist, and each is migrated on its own, so that one failure does not stop the
 * others. Afterwards the widget provider info is refreshed and the guard is marked complete.
 */
import { AppLogger } from '@/observability/AppLogger'
import { SharedPreferences } from '@/platform/sharedPreferences'
import { todayWidget } from '@/platform/todayWidget'
import { loadCarryOverEnd, mayCarryOverUserData } from '@/storage/migration/carryOverEnd'
import { getTodayWidgetConfig, saveTodayWidgetConfig } from '@/ui/screen/TodayWidget/todayWidgetStorage'
import { createBuildMigrationGuard } from './createBuildMigrationGuard'
import { buildWidgetConfig, extractWidgetId } from './preferenceTransforms'

const guard = createBuildMigrationGuard('widget_migration_build_version')

/** Lets widgets that were placed with the previous app show their figures without a new set-up. */
export async function ensureWidgetConfigsMigrated(): Promise<void> {
  // Without the preferences module nothing is recorded, so a later launch checks again.
  if (!SharedPreferences || !(await guard.shouldMigrate())) return
  const keys = SharedPreferences.getAllKeys('nonuser', 'TodayWidget:account:', false)
  if (keys.length > 0) {
    // Awaited before the loop, because migrateWidget asks mayCarryOverUserData synchronously.
    await loadCarryOverEnd()
    for (const key of keys) await migrateWidget(key)
    try {
      todayWidget.refreshWidgetProviderInfo()
    } catch (error) {
      AppLogger.error('[WidgetMigration] Failed to refresh provider info', error)
    }
  }
  // Also reached when there were no keys or a single widget failed, as migrateWidget logs its
  // errors instead of throwing them.
  await guard.markComplete()
}

async function migrateWidget(accountKey: string): Promise<void> {
  const widgetId = extractWidgetId(accountKey)
  if (widgetId === undefined) return
  const read = (key: string) => SharedPreferences?.getString('nonuser', key, false) ?? null
  try {
    // A config this app already has wins over the old one.
    if (await getTodayWidgetConfig(widgetId)) return
    const config = buildWidgetConfig(widgetId, read(accountKey), read(`TodayWidget:statTypes:${widgetId}`))
    // After a sign-out, this would bring the former user's widgets back.
    if (!config || !mayCarryOverUserData()) return
    await saveTodayWidgetConfig(config)
    AppLogger.log(`[WidgetMigration] Migrated widget ${widgetId}`)
  } catch (error) {
    AppLogger.error(`[WidgetMigration] Failed to migrate widget ${widgetId}`, error)
  }
}
