import { AppLogger } from '@/observability/AppLogger'
import { isExpectedError } from '@/security/biometrics/biometricErrors'

/** Runs a switch's or row's action and logs failures, except expected ones such as a cancelled biometric prompt. */
export const runSetting = (step: Promise<unknown>): void =>
  void step.catch((error: unknown) => {
    if (!isExpectedError(error)) AppLogger.error('[Settings] Failed', error)
  })
