import { AppLogger } from '@/observability/AppLogger'
import type { SessionInfo } from '@/session/records/SessionInfo'
import { createStore } from '@/storage/createStore'
import type { ChartTypeId } from '../kinds/ChartTypeId'
import { type ChartsFilterAndUnits, defaultChartsFilterAndUnits } from './ChartsFilterAndUnits'

export type Account = SessionInfo['account']

export type AccountPreferencesState = {
  /** The account that these preferences belong to; null until they are loaded. */
  account: Account | null
  /** As stored: may include charts that the account cannot currently see. */
  includedCharts: readonly ChartTypeId[]
  chartsFilterAndUnits: ChartsFilterAndUnits
}

export const store = createStore<AccountPreferencesState>({
  account: null,
  includedCharts: [],
  chartsFilterAndUnits: defaultChartsFilterAndUnits,
})

export function ensureAccount(account: Account | null | undefined): account is Account {
  if (account) return true
  AppLogger.error('AccountPreferences not initialized')
  return false
}
