import { AppLogger } from '@/observability/AppLogger'

/** Why what belongs to a session has to go. */
export type SessionChange = 'signOut' | 'accountSwitch' | 'modeSwitch'

type Reset = (change: SessionChange) => void

const resets = new Set<Reset>()

/**
 * For whatever a feature keeps in memory about an account or a person: flows under way, last searches, figures.
 * Register when the module loads. Typed user storages need none: a sign-out clears them all.
 */
export function onSessionChange(reset: Reset): () => void {
  resets.add(reset)
  return () => resets.delete(reset)
}

export function resetSessionState(change: SessionChange): void {
  for (const reset of resets) {
    try {
      reset(change)
    } catch (error) {
      // One feature's fault must not keep a person signed in.
      AppLogger.error('[Session] Failed to reset a feature', error, { change })
    }
  }
}
