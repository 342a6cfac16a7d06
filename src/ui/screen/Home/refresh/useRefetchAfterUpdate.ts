import { useCallback, useEffect, useRef, useState } from 'react'
import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import { useRefetchCharts } from '@/ui/screen/Charts/data/useRefetchCharts'

/**
 * Returns a function that refetches all charts, or those of one type, after the next render. Charts affected by a new
 * date have started their own requests by then, and the refetch is merged with those. Refetching immediately would also
 * request the old period.
 */
export function useRefetchAfterUpdate(type?: ChartTypeId): () => Promise<void> {
  const refetchCharts = useRefetchCharts(type)
  const waiting = useRef<(() => void)[]>([])
  const [, update] = useState(0)
  useEffect(() => {
    waiting.current.splice(0).forEach((proceed) => proceed())
  })
  // Must be stable: an effect depends on it.
  return useCallback(async () => {
    await new Promise<void>((resolve) => {
      waiting.current.push(resolve)
      update((count) => count + 1)
    })
    await refetchCharts()
  }, [refetchCharts])
}
