/*
 * Loads the list of charts an account shows and repairs it on the way. The stored ids are healed
 * and written back only if that changed something. An account without a list gets the default
 * charts, which are stored at once.
 */
import { AppLogger } from '@/observability/AppLogger'
import { StorageDataError, StorageKeyNotFoundError } from '@/storage/storageErrors'
import { type ChartTypeId, isChartTypeId } from '../kinds/ChartTypeId'
import { CHART_TYPES } from '../kinds/chartTypes'
import { getAccountStorages } from './accountPreferencesStorage'
import type { Account } from './accountPreferencesStore'

const renamed = new Map<string, ChartTypeId>([
  ['new_subscribers', 'new_subscriber_count'],
  ['average_revenue_per_subscriber', 'average_revenue_per_customer'],
  ['lifetime_value', 'customer_lifetime_value'],
])

/**
 * Renaming comes first, or old ids would be dropped as unknown. The Set then removes duplicates,
 * keeping the first position.
 */
const heal = (stored: readonly string[]): ChartTypeId[] => [
  ...new Set(stored.map((id) => renamed.get(id) ?? id).filter(isChartTypeId)),
]

const getDefaultCharts = () =>
  CHART_TYPES.filter(({ isDefaultEnabled }) => isDefaultEnabled).map(({ id }) => id)

/** Loads the account's charts, migrating renamed ids and dropping unknown ones. Never rejects. */
export async function initIncludedChartsFromStorage({
  token,
}: Pick<Account, 'token'>): Promise<ChartTypeId[]> {
  const { readCharts, writeCharts } = getAccountStorages(token)

  // A failed write is logged and the charts are returned anyway, so the load goes on.
  async function keep(charts: ChartTypeId[]): Promise<ChartTypeId[]> {
    try {
      await writeCharts(charts)
    } catch (error) {
      AppLogger.error('Failed to self-heal chart preferences', error)
    }
    return charts
  }

  try {
    const stored = await readCharts()
    const charts = heal(stored)
    return stored.length === charts.length && charts.every((id, index) => id === stored[index])
      ? charts
      : await keep(charts)
  } catch (error) {
    if (error instanceof StorageKeyNotFoundError) return keep(getDefaultCharts())
    if (!(error instanceof StorageDataError)) AppLogger.error('Error reading included charts', error)
    // Unlike the case of a missing key, nothing is written here, so a stored list that could not
    // be read is not overwritten.
    return getDefaultCharts()
  }
}
