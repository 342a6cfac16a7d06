import type { ChartFilterId } from '../time/chartTime'
import { store } from './accountPreferencesStore'

export const useChartsFilter = () => store.useSelector((state) => state.chartsFilterAndUnits.filter)

const notInClassicLook: readonly ChartFilterId[] = ['today', 'six_months', 'custom']

/** The classic look offers fewer periods; the others show as a week there. */
export function useClassicChartsFilter(): ChartFilterId {
  const filter = useChartsFilter()
  return notInClassicLook.includes(filter) ? 'one_week' : filter
}

export const useChartsCustomRange = () => store.useSelector((state) => state.chartsFilterAndUnits.customRange)

export const useChartsCustomCompareRange = () =>
  store.useSelector((state) => state.chartsFilterAndUnits.customCompareRange)

export const useChartsUnitForFilter = (filter: ChartFilterId) =>
  store.useSelector((state) => state.chartsFilterAndUnits.units[filter])

export const useChartsCompare = () => store.useSelector((state) => state.chartsFilterAndUnits.compare)

/** False until the account's preferences are loaded; until then the hooks above return the defaults. */
export const useAccountPreferencesReady = (token: string | null | undefined): boolean =>
  store.useSelector((state) => Boolean(token) && state.account?.token === token)
