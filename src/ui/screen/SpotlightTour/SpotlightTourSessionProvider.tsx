/*
 * Reads, marks and resets whether the tour has been handled, and gives that state to the tree
 * below through a context. The provider makes a session for the login it captures, renders from
 * the session's store and starts its load in an effect. Loading and resetting wait for storage, so
 * they settle the store only if the login is still current and no later mark or reset has begun.
 * Marking settles the store at once and persists afterwards.
 */
import { createContext, type ReactNode, useContext, useEffect, useMemo } from 'react'
import { AppLogger } from '@/observability/AppLogger'
import { type Login, useCaptureLogin } from '@/session/provider/useCaptureLogin'
import { createStore } from '@/storage/createStore'
import {
  markSpotlightTourHandled,
  readSpotlightTourState,
  resetSpotlightTourState,
} from './spotlightTourStorage'

export type SpotlightTourSession = {
  /** The stored state has been read for this login. */
  initialized: boolean
  handled: boolean
  markHandled: () => void
  /** Resolves to false if the reset failed, or `canPresent` refused it. */
  resetForDebug: (canPresent?: () => boolean) => Promise<boolean>
}

/**
 * Without a provider, `initialized` stays false, so consumers never see a settled state, and a
 * reset reports failure.
 */
export const SpotlightTourSessionContext = createContext<SpotlightTourSession>({
  initialized: false,
  handled: false,
  markHandled: () => undefined,
  resetForDebug: () => Promise.resolve(false),
})

export const useSpotlightTourSession = () => useContext(SpotlightTourSessionContext)

/** Whether this login has been through the tour. Outlives the tour, which a switch of account or mode remounts. */
export function SpotlightTourSessionProvider({ children }: { children?: ReactNode }) {
  const captureLogin = useCaptureLogin()
  // A new `captureLogin` makes a new session, which starts uninitialized rather than with the
  // previous session's answer.
  const session = useMemo(() => createSession(captureLogin()), [captureLogin])
  const { initialized, handled } = session.store.useSelector((state) => state)
  useEffect(() => void session.load(), [session])
  const { markHandled, resetForDebug } = session
  return (
    <SpotlightTourSessionContext value={{ initialized, handled, markHandled, resetForDebug }}>
      {children}
    </SpotlightTourSessionContext>
  )
}

function createSession(login: Login) {
  const store = createStore({ initialized: false, handled: false })
  const settle = (handled: boolean) => store.set({ initialized: true, handled })
  /** Advances with every mark and reset, which makes earlier reads and resets stale. */
  let revision = 0
  const isLatest = (started: number) => login.isCurrent() && revision === started

  return {
    store,
    load: async () => {
      if (!login.isCurrent()) return
      const started = revision
      const { handled } = await readSpotlightTourState()
      if (isLatest(started)) settle(handled)
    },
    markHandled: () => {
      if (!login.isCurrent() || store.getState().handled) return
      // A load begun at revision 0 now finds 1 and drops its answer, which could still say that
      // the tour is unhandled.
      revision += 1
      // Settled before the write ends: this session counts the tour as handled even if persisting
      // fails.
      settle(true)
      markSpotlightTourHandled().catch((error: unknown) =>
        AppLogger.error('[Spotlight tour] Failed to persist handled state', error),
      )
    },
    resetForDebug: async (canPresent = () => true) => {
      if (!login.isCurrent()) return false
      const started = (revision += 1)
      const wasHandled = store.getState().handled
      try {
        await resetSpotlightTourState()
        if (!isLatest(started)) return false
        // Asked after the write, so the answer is about the moment of presenting, not the moment
        // of the request.
        if (canPresent()) {
          settle(false)
          return true
        }
        if (wasHandled) await markSpotlightTourHandled()
        if (isLatest(started)) settle(wasHandled)
      } catch (error) {
        AppLogger.error('[Spotlight tour] Failed to reset handled state', error)
      }
      return false
    },
  }
}
