import { AppLogger } from '@/observability/AppLogger'
import type { SessionInfo } from '@/session/records/SessionInfo'
import { createStore } from '@/storage/createStore'
import type { ChartTypeId } from '../kinds/ChartTypeId'
import { type ChartsFilterAndUnits, defaultChartsFilterAndUnits } from './ChartsFilterAndUnits'

export type Account = SessionInfo['account']

export type AccountPreferencesState = {
  /** Whose preferences these are; none until they are loaded. */
  account: Account | null
  /** As stored: it may hold kinds that the account cannot see at the moment. */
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
