import { useCallback } from 'react'
import { isStoryChartType } from '@/charts/kinds/chartDataStories'
import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import { useRefetchQueries } from '@wisp/data'
import { chartQueries } from '../queries/chartQueries'
import { executeDataStoryQuery } from '../queries/useExecuteDataStoryQuery'

const allDocuments = [...Object.values(chartQueries), executeDataStoryQuery]

/**
 * Returns a function that refetches all mounted charts, or those of one type, bypassing the cache. It resolves once all
 * requests have settled, even if some fail.
 */
export function useRefetchCharts(type?: ChartTypeId): () => Promise<void> {
  const refetchQueries = useRefetchQueries()
  // Must be stable: screens use it as an effect dependency.
  return useCallback(() => {
    if (!type) return refetchQueries(allDocuments)
    return refetchQueries([isStoryChartType(type) ? executeDataStoryQuery : chartQueries[type]])
  }, [refetchQueries, type])
}
