import { useEffect, useLayoutEffect } from 'react'
import { AppLogger } from '@/observability/AppLogger'
import { useSpotlightTour } from './useSpotlightTour'

type Conditions = { ready: boolean; focused: boolean; isOverview?: boolean }

/** For the home overview: starts the tour once home is ready, in front, and has laid out the first target. */
export function useAutomaticSpotlightTour({ ready, focused, isOverview = true }: Conditions): void {
  const tour = useSpotlightTour()
  const { endHomeVisit, setHomeConditions, evaluateAutomaticTour, subscribeTargetChanges } = tour

  useLayoutEffect(() => {
    if (!isOverview) endHomeVisit()
    setHomeConditions({ ready, focused: focused && isOverview })
    return () => setHomeConditions({ ready: false, focused: false })
  }, [ready, focused, isOverview, endHomeVisit, setHomeConditions])

  const isHomeInFront = ready && focused && isOverview && !tour.temporarilyCovered
  // Blocking implies an eligible, unhandled tour, and turns on again after a debug reset.
  const canStart = isHomeInFront && tour.initialized && tour.blocksCompetingPresentations

  useEffect(() => {
    if (!canStart) return
    const abort = new AbortController()
    let isRunning = false
    let isWantedAgain = false
    const evaluate = async () => {
      isWantedAgain = isRunning
      if (isRunning) return
      isRunning = true
      await evaluateAutomaticTour(abort.signal).catch((error: unknown) => {
        if (!abort.signal.aborted) AppLogger.error('[Spotlight tour] Failed to evaluate Home', error)
      })
      isRunning = false
      if (isWantedAgain && !abort.signal.aborted) void evaluate()
    }
    void evaluate()
    const unsubscribe = subscribeTargetChanges(() => void evaluate())
    return () => {
      abort.abort()
      unsubscribe()
    }
  }, [canStart, evaluateAutomaticTour, subscribeTargetChanges])
}
