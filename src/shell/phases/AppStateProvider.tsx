import { type ReactNode, useEffect, useMemo, useRef, useState } from 'react'
import { clearPersistedIntent } from '@/navigation/deepLinks/deepLinkIntentStore'
import { AppLogger } from '@/observability/AppLogger'
import type { AppAction } from '@/session/phase/AppAction'
import type { AppPhase, AppPhaseKind } from '@/session/phase/AppPhase'
import { AppDispatchContext, AppStateContext } from '@/session/phase/AppStateContext'
import { appStateReducer } from './appStateReducer'
import { createInitialPhase } from './createInitialPhase'

const unusedSessionKinds: readonly AppPhaseKind[] = [
  'awaiting_biometric',
  'signed_out',
  'stored_session_prompt',
]

/** A link waits for the sign-in, but neither outlives a session that was in use nor a failed switch. */
function dropsPendingLink(phase: AppPhase, { type }: AppAction): boolean {
  if (type === 'SIGN_OUT_COMPLETE') return !unusedSessionKinds.includes(phase.kind)
  return type === 'SWITCH_ACCOUNT_FAILED' || type === 'TEST_MODE_TOGGLE_FAILED'
}

export function AppStateProvider({ children }: { children?: ReactNode }) {
  const [phase, setPhase] = useState(createInitialPhase)
  const prevPhaseRef = useRef<AppPhase | null>(null)

  const [dispatch] = useState(() => {
    // Ahead of the rendered phase when several actions come in one tick, as when an expired session fails to load.
    let latest = phase
    return (action: AppAction) => {
      if (dropsPendingLink(latest, action)) clearPersistedIntent()
      latest = appStateReducer(latest, action)
      setPhase(latest)
    }
  })

  useEffect(() => {
    const previous = prevPhaseRef.current
    prevPhaseRef.current = phase
    if (previous && previous.kind !== phase.kind) {
      AppLogger.log(`[AppState] ${previous.kind} → ${phase.kind}`)
    }
  }, [phase])

  // Memoized: the whole app reads this context, so it must change only with the phase.
  const state = useMemo(() => ({ phase, dispatch, prevPhaseRef }), [phase, dispatch])
  return (
    <AppDispatchContext value={dispatch}>
      <AppStateContext value={state}>{children}</AppStateContext>
    </AppDispatchContext>
  )
}
