/*
 * Turns the reader SDK's answer about this phone into a plain result for the app. An error from
 * the SDK and a rejected call take the same path: they are logged and reported as not supported.
 */
import { AppLogger } from '@/observability/AppLogger'
import type { ReaderSdk, ReaderSdkError } from '@/platform/readerSdk.types'
import { isExpectedTapToPaySupportError } from './reader/readerErrorCodes'

export type DeviceSupport = {
  /** Undefined until the phone has been checked. */
  isDeviceSupported: boolean | undefined
  /**
   * Present only when the check failed, not when the SDK simply answered no.
   */
  deviceSupportError?: Pick<ReaderSdkError, 'code' | 'message'>
}

function logTapToPaySupportCheckError(error: ReaderSdkError): void {
  const { code, message, nativeErrorCode } = error
  // Failures that are expected on some phones are logged as information, so that warnings stand
  // for the unexpected ones.
  const log = isExpectedTapToPaySupportError(error) ? AppLogger.info : AppLogger.warn
  log('Reader support check failed', { code, message, nativeErrorCode })
}

/** Asks the reader SDK whether this phone can read cards. Never rejects. */
export async function checkReaderSupport(
  supportsReadersOfType: ReaderSdk['supportsReadersOfType'],
  isSimulated: boolean,
): Promise<DeviceSupport> {
  AppLogger.info('Checking reader support', { isSimulated })
  // A rejection is given the shape of an SDK answer, so the code below handles one case. A thrown
  // value that is not an Error leaves the message empty.
  const { error, readerSupportResult } = await supportsReadersOfType({
    deviceType: 'tapToPay',
    discoveryMethod: 'tapToPay',
    simulated: isSimulated,
  }).catch((thrown: unknown) => ({
    error: { code: 'UNEXPECTED_SDK_ERROR', message: thrown instanceof Error ? thrown.message : '' },
    readerSupportResult: false,
  }))
  // An error decides the result, whatever readerSupportResult says.
  if (error) {
    logTapToPaySupportCheckError(error)
    return {
      isDeviceSupported: false,
      deviceSupportError: { code: error.code, message: error.message },
    }
  }
  AppLogger.info('Reader support', readerSupportResult)
  return { isDeviceSupported: readerSupportResult }
}
