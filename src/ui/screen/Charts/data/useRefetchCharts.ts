import { useCallback } from 'react'
import { isStoryChartType } from '@/charts/kinds/chartDataStories'
import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import { useRefetchQueries } from '@wisp/data'
import { chartQueries } from '../queries/chartQueries'
import { executeDataStoryQuery } from '../queries/useExecuteDataStoryQuery'

const allDocuments = [...Object.values(chartQueries), executeDataStoryQuery]

/**
 * Loads every chart that is mounted again, or those of one kind, past the cache. Settles when all have, whatever their
 * outcome.
 */
export function useRefetchCharts(type?: ChartTypeId): () => Promise<void> {
  const refetchQueries = useRefetchQueries()
  // Screens list it in their effects.
  return useCallback(() => {
    if (!type) return refetchQueries(allDocuments)
    return refetchQueries([isStoryChartType(type) ? executeDataStoryQuery : chartQueries[type]])
  }, [refetchQueries, type])
}
