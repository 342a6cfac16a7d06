import { type ReactNode, useEffect, useLayoutEffect, useMemo, useReducer, useRef } from 'react'
import {
  clearPersistedIntent,
  getPersistedIntent,
  setEventListener,
} from '@/navigation/deepLinks/deepLinkIntentStore'
import { AppLogger } from '@/observability/AppLogger'
import type { AppPhase } from '@/session/phase/AppPhase'
import { AppStateContext } from '@/session/phase/AppStateContext'
import { appStateReducer } from './appStateReducer'
import { createInitialPhase } from './createInitialPhase'

const getPendingLink = (phase: AppPhase | null) =>
  phase && 'pendingIntent' in phase ? phase.pendingIntent : null

export function AppStateProvider({ children }: { children?: ReactNode }) {
  const [phase, dispatch] = useReducer(appStateReducer, undefined, createInitialPhase)
  const prevPhaseRef = useRef<AppPhase | null>(null)

  useLayoutEffect(() => {
    // A link may have arrived between the first render and this effect.
    const link = getPersistedIntent()
    if (link) dispatch({ type: 'DEEP_LINK_RECEIVED', link })
    return setEventListener(dispatch)
  }, [])

  useEffect(() => {
    const previous = prevPhaseRef.current
    prevPhaseRef.current = phase
    // The phase has dropped its link (sign-out, a failed switch), so a remount must not find it in the store.
    const dropped = getPendingLink(phase) ? null : getPendingLink(previous)
    if (dropped && dropped === getPersistedIntent()) clearPersistedIntent()
    if (previous && previous.kind !== phase.kind) {
      AppLogger.log(`[AppState] ${previous.kind} → ${phase.kind}`)
    }
  }, [phase])

  // Memoized: the whole app reads this context, so it must change only with the phase.
  const state = useMemo(() => ({ phase, dispatch, prevPhaseRef }), [phase])
  return <AppStateContext value={state}>{children}</AppStateContext>
}
