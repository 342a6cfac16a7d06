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

  // In the same turn as the first render, so that no link arrives in between and is lost.
  useLayoutEffect(() => setEventListener(dispatch), [])

  useEffect(() => {
    const previous = prevPhaseRef.current
    prevPhaseRef.current = phase
    if (previous && previous.kind !== phase.kind) {
      AppLogger.log(`[AppState] ${previous.kind} → ${phase.kind}`)
    }
  }, [phase])

  // The whole app reads this record: it may only change with the phase.
  const state = useMemo(() => ({ phase, dispatch, prevPhaseRef }), [phase])
  return <AppStateContext value={state}>{children}</AppStateContext>
}
