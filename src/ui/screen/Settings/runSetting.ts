import { AppLogger } from '@/observability/AppLogger'
import { isExpectedError } from '@/security/biometrics/biometricErrors'

/** For switches and rows: who declined a check of their identity needs no report of it. */
export const runSetting = (step: Promise<unknown>): void =>
  void step.catch((error: unknown) => {
    if (!isExpectedError(error)) AppLogger.error('[Settings] Failed', error)
  })
