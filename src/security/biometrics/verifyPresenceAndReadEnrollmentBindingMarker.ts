/*
 * Verifies the user and reads the enrollment marker through the native presence module, then
 * translates its answer into binding states. `success: true` does not mean that the binding holds:
 * callers must also look at `state`, which may be `enrollment_changed` or `lockout`.
 */
import { AppLogger } from '@/observability/AppLogger'
import { biometricPresence } from '@/platform/biometricPresence'
import { classifyEnrollmentBinding, type EnrollmentBindingState } from './enrollmentBinding'

type PresenceResult =
  | { success: true; state: Extract<EnrollmentBindingState, 'bound' | 'enrollment_changed' | 'lockout'> }
  | { success: false; reason: 'cancelled' | 'failed' }

/** The same check as an unlock's, in one native call, for phones that offer it. */
export async function verifyPresenceAndReadEnrollmentBindingMarker(
  options: Record<string, unknown>,
): Promise<PresenceResult> {
  if (!biometricPresence) {
    AppLogger.error('[BiometricEnrollmentBinding] Presence module unavailable')
    return { success: false, reason: 'failed' }
  }
  const answer = await biometricPresence.verifyPresenceAndReadEnrollmentMarkerAsync(options)
  if (answer.success) {
    // Passing `bound` leaves the decision to the marker alone: a missing or different one gives
    // `enrollment_changed`.
    const isBound = classifyEnrollmentBinding('bound', answer.value) === 'bound'
    return { success: true, state: isBound ? 'bound' : 'enrollment_changed' }
  }
  if (answer.reason === 'not_enrolled') return { success: true, state: 'enrollment_changed' }
  if (answer.reason === 'lockout') return { success: true, state: 'lockout' }
  // Any reason not handled above, apart from a cancellation, is reduced to `failed`.
  return { success: false, reason: answer.reason === 'cancelled' ? 'cancelled' : 'failed' }
}
