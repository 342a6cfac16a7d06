/*
 * Chooses a path from the stored version state: a bound phone reads the protected marker back, an
 * unbound one writes the marker and then records the version, and other states are refused without
 * a prompt. The caller may go stale during an await, so isCurrent is asked again before the work
 * goes on or succeeds. Errors become a reason, except a cancellation by the arbiter, which is
 * rethrown.
 */
import { AppLogger } from '@/observability/AppLogger'
import { getErrorKind } from '@/storage/storageErrors'
import { BiometricOperationCancelledError } from './biometricErrors'
import type { BiometricVerificationResult, NativeSteps } from './contracts'
import {
  classifyEnrollmentBinding,
  getEnrollmentBindingVersionState,
  readEnrollmentBindingMarker,
  recordEnrollmentBindingVersion,
  writeEnrollmentBindingMarker,
} from './enrollmentBinding'

const refuse = (reason: 'failed' | 'cancelled' | 'enrollment_changed') =>
  ({ success: false, reason }) as const

/**
 * Verifies the user and, in the same prompt, that no fingerprint or face was enrolled since the binding was created.
 * Rejects only when the arbiter cancels the operation.
 */
export async function authenticateWithEnrollmentBinding(
  isCurrent: () => boolean,
  steps: NativeSteps,
): Promise<BiometricVerificationResult> {
  const state = await getEnrollmentBindingVersionState()
  if (!isCurrent()) return refuse('failed')
  if (state === 'bound') return checkBinding(isCurrent, steps)
  if (state === 'legacy_unbound') return establishBinding(isCurrent, steps)
  return refuse(state === 'enrollment_changed' ? state : 'failed')
}

async function checkBinding(
  isCurrent: () => boolean,
  { runProtectedRead }: NativeSteps,
): Promise<BiometricVerificationResult> {
  let marker: string | null
  try {
    marker = await runProtectedRead(readEnrollmentBindingMarker)
  } catch (error) {
    // Must come before explain, which would turn this code into a plain 'failed'.
    if (getCode(error) === 'ERR_DECRYPT') return refuse('enrollment_changed')
    return refuse(explain(error))
  }
  if (!isCurrent()) return refuse('failed')
  // A successful read is not enough: the marker, which may be null, must also be classified as
  // bound.
  const isUnchanged = classifyEnrollmentBinding('bound', marker) === 'bound'
  return isUnchanged ? { success: true } : refuse('enrollment_changed')
}

async function establishBinding(
  isCurrent: () => boolean,
  { runProtectedWrite }: NativeSteps,
): Promise<BiometricVerificationResult> {
  try {
    await runProtectedWrite(writeEnrollmentBindingMarker)
    if (!isCurrent()) return refuse('failed')
    // Recorded last, so that a failed write or a stale caller leaves no version that vouches for a
    // missing marker.
    await recordEnrollmentBindingVersion()
  } catch (error) {
    // Rethrows a cancellation, which then skips both the log and the refusal.
    const reason = explain(error)
    if (reason === 'failed') {
      AppLogger.error('[BiometricEnrollmentBinding] Failed to establish binding', {
        failure_code: getCode(error) ?? 'unknown',
        failure_kind: getErrorKind(error),
      })
    }
    return refuse(reason)
  }
  return isCurrent() ? { success: true } : refuse('failed')
}

function explain(error: unknown): 'cancelled' | 'failed' {
  if (error instanceof BiometricOperationCancelledError) throw error
  return getCode(error) === 'ERR_AUTHENTICATION' ? 'cancelled' : 'failed'
}

function getCode(error: unknown): string | undefined {
  // Native errors carry their code as a string. Anything else, such as 7, counts as no code.
  const code = typeof error === 'object' && error !== null && 'code' in error ? error.code : undefined
  return typeof code === 'string' ? code : undefined
}
