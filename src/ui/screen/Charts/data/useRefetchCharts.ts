import { useRefetchQueries } from '@wisp/data'
import { useCallback } from 'react'
import { chartQueries } from '../queries/chartQueries'
import { executeDataStoryQuery } from '../queries/useExecuteDataStoryQuery'

const documents = [...Object.values(chartQueries), executeDataStoryQuery]

/** Loads every chart that is mounted again, past the cache. Settles when all have, whatever their outcome. */
export function useRefetchCharts(): () => Promise<void> {
  const refetchQueries = useRefetchQueries()
  // Screens list it in their effects.
  return useCallback(() => refetchQueries(documents), [refetchQueries])
}
