export type PresenceRefusal =
  'not_enrolled' | 'lockout' | 'cancelled' | 'not_satisfied' | 'unavailable' | 'failed'

/** Verifies the user and reads a protected item in a single prompt. */
export type BiometricPresence = {
  verifyPresenceAndReadEnrollmentMarkerAsync: (
    options: Record<string, unknown>,
  ) => Promise<{ success: true; value: string | null } | { success: false; reason: PresenceRefusal }>
}
