/*
 * Splits the chart types into those the account shows and those it could still add. Both hooks
 * combine the store's list with the current enablements and apply the same visibility test, so a
 * chart the user may not see is in neither result, though it stays in the stored list.
 */
import type { Enablement } from '@/session/access/Enablement'
import { useEnablements } from '@/session/access/enablements'
import type { FeatureName } from '@/session/access/Features'
import type { ChartTypeId } from '../kinds/ChartTypeId'
import { CHART_TYPES, type ChartType, findChartType } from '../kinds/chartTypes'
import { type Account, store } from './accountPreferencesStore'

type Enablements = Readonly<Record<FeatureName, Enablement>>

/**
 * A type without a feature counts as enabled. Types for platform accounts stay hidden while no
 * account is loaded.
 */
function isVisible(type: ChartType, enablements: Enablements, account: Account | null): boolean {
  const isEnabled = type.feature === null || enablements[type.feature].isEnabled
  return isEnabled && (!type.parentPlexaAccountOnly || account?.is_plexa_platform === true)
}

/**
 * Filtering creates a new array on each run, so equality is judged by items and their order.
 */
const sameCharts = <Item>(previous: readonly Item[], next: readonly Item[]) =>
  previous.length === next.length && previous.every((item, index) => item === next[index])

/** The charts that the account shows, in its order. The list stays the same object until its charts change. */
export function useIncludedCharts(): readonly ChartTypeId[] {
  const enablements = useEnablements()
  return store.useSelector(({ account, includedCharts }) => {
    const isShown = (id: ChartTypeId) => {
      const type = findChartType(id)
      return type !== undefined && isVisible(type, enablements, account)
    }
    return includedCharts.filter(isShown)
  }, sameCharts)
}

/** The charts that the account could add. */
export function useUnincludedCharts(): readonly ChartType[] {
  const enablements = useEnablements()
  return store.useSelector(
    ({ account, includedCharts }) =>
      CHART_TYPES.filter(
        (type) => !includedCharts.includes(type.id) && isVisible(type, enablements, account),
      ),
    sameCharts,
  )
}
