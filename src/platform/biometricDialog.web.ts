import { askInNativeDialog } from './nativeDialog.web'

/** What a person's finger would have done. */
export type BiometricOutcome = 'passed' | 'cancelled' | 'enrollmentChanged' | 'failed'

/** A page cannot read fingers: the person at the browser, or a test, says what the sensor would have said. */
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
