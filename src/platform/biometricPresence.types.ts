export type PresenceRefusal =
  'not_enrolled' | 'lockout' | 'cancelled' | 'not_satisfied' | 'unavailable' | 'failed'

/** Checks that the person is there and reads a protected item, in one prompt. */
export type BiometricPresence = {
  verifyPresenceAndReadEnrollmentMarkerAsync: (
    options: Record<string, unknown>,
  ) => Promise<{ success: true; value: string | null } | { success: false; reason: PresenceRefusal }>
}
