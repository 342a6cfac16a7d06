import { askForBiometrics } from './biometricDialog.web'
import type { Biometrics } from './biometrics.types'

export const biometrics: Biometrics = {
  async authenticate(promptMessage) {
    const outcome = await askForBiometrics(promptMessage)
    // The plain prompt accepts any enrolled finger, including a newly added one.
    if (outcome === 'passed' || outcome === 'enrollmentChanged') return { success: true }
    return { success: false, error: outcome === 'cancelled' ? 'user_cancel' : 'unknown' }
  },
  isEnrolled: async () => true,
  getKinds: async () => ['fingerprint'],
}
