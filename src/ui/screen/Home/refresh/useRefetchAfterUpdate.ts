import { useCallback, useEffect, useRef, useState } from 'react'
import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import { useRefetchCharts } from '@/ui/screen/Charts/data/useRefetchCharts'

/**
 * Loads all charts again, or those of one kind. First those that a new date concerns ask for themselves: the two
 * requests are one then, where loading at once would ask for the old period as well.
 */
export function useRefetchAfterUpdate(type?: ChartTypeId): () => Promise<void> {
  const refetchCharts = useRefetchCharts(type)
  const waiting = useRef<(() => void)[]>([])
  const [, update] = useState(0)
  useEffect(() => {
    waiting.current.splice(0).forEach((proceed) => proceed())
  })
  // An effect lists it.
  return useCallback(async () => {
    await new Promise<void>((resolve) => {
      waiting.current.push(resolve)
      update((count) => count + 1)
    })
    await refetchCharts()
  }, [refetchCharts])
}
