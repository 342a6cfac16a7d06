/*
 * Loads an account's time controls and fills in what older records lack. A stored record passes
 * through addPill. A missing one starts from the date range left by the previous app, if there is
 * one, and otherwise from the defaults.
 */
import { AppLogger } from '@/observability/AppLogger'
import { migratedGraphFilterStorage } from '@/storage/migration/migratedGraphFilter'
import { StorageDataError, StorageKeyNotFoundError } from '@/storage/storageErrors'
import type { ChartFilterId } from '../time/chartTime'
import { getAccountStorages } from './accountPreferencesStorage'
import type { Account } from './accountPreferencesStore'
import { type ChartsFilterAndUnits, defaultChartsFilterAndUnits } from './ChartsFilterAndUnits'
import { DEFAULT_COMPARE, derivePillId } from './dateRangePills2026'

/** Loads the account's period, units and comparison. Never rejects. */
export async function initChartsFilterAndUnits({
  token,
}: Pick<Account, 'token'>): Promise<ChartsFilterAndUnits> {
  const storage = getAccountStorages(token).chartsFilterAndUnits
  try {
    // The await keeps a rejected read inside this try block.
    return addPill(await storage.read())
  } catch (error) {
    if (error instanceof StorageKeyNotFoundError) return startWithMigratedFilter(storage.update)
    // Data that fails to parse just yields the defaults without an error entry; other failures are
    // logged.
    if (!(error instanceof StorageDataError)) AppLogger.error('Error reading charts filter and units', error)
    return defaultChartsFilterAndUnits
  }
}

/** Records stored before the pills existed have no pill id, so derive one. */
function addPill(stored: ChartsFilterAndUnits): ChartsFilterAndUnits {
  const { filter, units, compare, customRange } = stored
  // For example, "one_week" with unit 'day' and the default comparison gets its own pill, while
  // 'hour' gives "extended".
  const selectedPillId = stored.selectedPillId ?? derivePillId(filter, units[filter], compare)
  const own = {
    filter,
    unit: units[filter] ?? ('day' as const),
    compare,
    ...(customRange && { customRange }),
  }
  // The extended pill needs a configuration to show, so the record's own choices become one; with
  // a pinned pill it stays null.
  const extendedPillConfig = stored.extendedPillConfig ?? (selectedPillId === 'extended' ? own : null)
  return { ...stored, selectedPillId, extendedPillConfig }
}

async function startWithMigratedFilter(
  write: (record: ChartsFilterAndUnits) => Promise<void>,
): Promise<ChartsFilterAndUnits> {
  const filter = await consumeMigratedGraphFilter()
  if (!filter) return defaultChartsFilterAndUnits
  const selectedPillId = derivePillId(filter, undefined, DEFAULT_COMPARE)
  const record = { ...defaultChartsFilterAndUnits, filter, selectedPillId }
  try {
    // A failed write costs only persistence: the filter still applies to this session.
    await write(record)
  } catch (error) {
    AppLogger.error('[AccountPreferences] Failed to store the migrated graph filter', error)
  }
  return record
}

async function consumeMigratedGraphFilter(): Promise<ChartFilterId | null> {
  try {
    const filter = await migratedGraphFilterStorage.read()
    // Removed before use so that no other account picks it up. If reading or removing fails, the
    // result is null and the defaults apply.
    await migratedGraphFilterStorage.remove()
    AppLogger.log(`[AccountPreferences] Applied migrated graph filter: "${filter}"`)
    return filter
  } catch {
    return null
  }
}
