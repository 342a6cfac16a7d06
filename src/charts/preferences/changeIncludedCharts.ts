import type { ChartTypeId } from '../kinds/ChartTypeId'
import { getAccountStorages } from './accountPreferencesStorage'
import { ensureAccount, store } from './accountPreferencesStore'

async function setIncludedCharts(includedCharts: readonly ChartTypeId[]): Promise<void> {
  const state = store.getState()
  store.set({ ...state, includedCharts })
  if (ensureAccount(state.account)) await getAccountStorages(state.account.token).writeCharts(includedCharts)
}

/** False when the chart is shown already. */
export async function addIncludedChart(chart: ChartTypeId): Promise<boolean> {
  const { includedCharts } = store.getState()
  if (includedCharts.includes(chart)) return false
  await setIncludedCharts([...includedCharts, chart])
  return true
}

/** False when the chart is not shown, or is the only one left. */
export async function removeIncludedChart(chart: ChartTypeId): Promise<boolean> {
  const { includedCharts } = store.getState()
  if (includedCharts.length <= 1 || !includedCharts.includes(chart)) return false
  await setIncludedCharts(includedCharts.filter((id) => id !== chart))
  return true
}

/** Reorders the given charts. Charts that are not in `ordered` keep their positions. */
export async function reorderIncludedCharts(ordered: readonly ChartTypeId[]): Promise<void> {
  const next = ordered.values()
  const { includedCharts } = store.getState()
  await setIncludedCharts(includedCharts.map((id) => (ordered.includes(id) ? (next.next().value ?? id) : id)))
}
