/*
 * Gives a launch its first phase: locked, with credentials not yet known.
 */
import type { AppPhase } from '@/session/phase/AppPhase'

export function createInitialPhase(): AppPhase {
  return { kind: 'awaiting_biometric', bufferedCredentials: null }
}
