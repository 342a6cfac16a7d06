import { AppLogger } from '@/observability/AppLogger'

/** The reason for resetting session state. */
export type SessionChange = 'signOut' | 'accountSwitch' | 'modeSwitch'

type Reset = (change: SessionChange) => void

const resets = new Set<Reset>()

/**
 * Registers a reset for in-memory state tied to an account or user: flows in progress, recent searches, figures. Call
 * at module load. Typed user storages need none: a sign-out clears them all.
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
      // One feature's error must not block the sign-out.
      AppLogger.error('[Session] Failed to reset a feature', error, { change })
    }
  }
}
