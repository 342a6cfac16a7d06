import { type ReactNode, useEffect, useLayoutEffect, useMemo, useReducer, useRef } from 'react'
import { setEventListener } from '@/navigation/deepLinks/deepLinkIntentStore'
import { AppLogger } from '@/observability/AppLogger'
import type { AppPhase } from '@/session/phase/AppPhase'
import { AppStateContext } from '@/session/phase/AppStateContext'
import { appStateReducer } from './appStateReducer'
import { createInitialPhase } from './createInitialPhase'

export function AppStateProvider({ children }: { children?: ReactNode }) {
  const [phase, dispatch] = useReducer(appStateReducer, undefined, createInitialPhase)
  const prevPhaseRef = useRef<AppPhase | null>(null)

  // A layout effect, so that no deep link can arrive between the first render and subscribing, and be lost.
  useLayoutEffect(() => setEventListener(dispatch), [])

  useEffect(() => {
    const previous = prevPhaseRef.current
    prevPhaseRef.current = phase
    if (previous && previous.kind !== phase.kind) {
      AppLogger.log(`[AppState] ${previous.kind} → ${phase.kind}`)
    }
  }, [phase])

  // Memoized: the whole app reads this context, so it must change only with the phase.
  const state = useMemo(() => ({ phase, dispatch, prevPhaseRef }), [phase])
  return <AppStateContext value={state}>{children}</AppStateContext>
}
