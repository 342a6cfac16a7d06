import { type Account, store } from './accountPreferencesStore'
import { initChartsFilterAndUnits } from './initChartsFilterAndUnits'
import { initIncludedChartsFromStorage } from './initIncludedChartsFromStorage'

let latestLoad = 0

/** Loads the preferences of the account that was given last; without one, as after a sign-out, there are none. */
export async function initAccountPreferences(account?: Account | null): Promise<void> {
  const load = ++latestLoad
  store.reset()
  if (!account) return
  const includedCharts = await initIncludedChartsFromStorage(account)
  const chartsFilterAndUnits = await initChartsFilterAndUnits(account)
  if (load === latestLoad) store.set({ account, includedCharts, chartsFilterAndUnits })
}
