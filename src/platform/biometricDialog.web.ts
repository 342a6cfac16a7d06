import { askInNativeDialog } from './nativeDialog.web'

/** The simulated result of a biometric prompt. */
export type BiometricOutcome = 'passed' | 'cancelled' | 'enrollmentChanged' | 'failed'

/** A browser has no biometric sensor, so the user or a test picks the outcome in a dialog. */
export async function askForBiometrics(message = 'Confirm that it is you'): Promise<BiometricOutcome> {
  const outcome = await askInNativeDialog<BiometricOutcome>(
    'Biometric prompt',
    [message],
    [
      ['passed', { label: 'Touch the sensor', tone: 'main' }],
      ['cancelled', { label: 'Cancel' }],
      ['enrollmentChanged', { label: 'Touch it after a finger was added' }],
      ['failed', { label: 'Let the sensor fail' }],
    ],
  )
  return outcome ?? 'cancelled'
}
