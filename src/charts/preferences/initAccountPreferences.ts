import { type Account, store } from './accountPreferencesStore'
import { initChartsFilterAndUnits } from './initChartsFilterAndUnits'
import { initIncludedChartsFromStorage } from './initIncludedChartsFromStorage'

let latestLoad = 0

/** Loads an account's preferences; the latest call wins. Without an account, as after a sign-out, only resets. */
export async function initAccountPreferences(account?: Account | null): Promise<void> {
  const load = ++latestLoad
  store.reset()
  if (!account) return
  const includedCharts = await initIncludedChartsFromStorage(account)
  const chartsFilterAndUnits = await initChartsFilterAndUnits(account)
  if (load === latestLoad) store.set({ account, includedCharts, chartsFilterAndUnits })
}
