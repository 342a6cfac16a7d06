/*
 * Sorts reader errors by code, native code or message, so that callers can tell those to pass over
 * from those they foresee. The lists overlap on purpose of use: discovery accepts its own codes
 * and also those of an unsupported device.
 */
import type { ReaderSdkError } from '@/platform/readerSdk.types'

const unsupportedDevice = [
  'TAP_TO_PAY_UNSUPPORTED_DEVICE',
  'TAP_TO_PAY_UNSUPPORTED_ANDROID_VERSION',
  'TAP_TO_PAY_DEVICE_TAMPERED',
  'TAP_TO_PAY_INSECURE_ENVIRONMENT',
  'TAP_TO_PAY_UNSUPPORTED_PROCESSOR',
  'TAP_TO_PAY_DEBUG_NOT_SUPPORTED',
]
/**
 * Compared as strings, and consulted just for UNSUPPORTED_OPERATION.
 */
const unsupportedDeviceNative = ['2910', '2920']

const expectedDuringDiscovery = [
  'TAP_TO_PAY_INSECURE_ENVIRONMENT',
  'LOCATION_SERVICES_DISABLED',
  'TAP_TO_PAY_NFC_DISABLED',
  'SESSION_EXPIRED',
  'TAP_TO_PAY_UNSUPPORTED_DEVICE',
  'TAP_TO_PAY_UNSUPPORTED_ANDROID_VERSION',
  'ZORVAK_API_CONNECTION_ERROR',
]

/** The reader is connected, about to be, or was told to stop. */
export const isIgnorableTapToPayReaderError = (error?: ReaderSdkError): boolean =>
  error?.code === 'ALREADY_CONNECTED_TO_READER' ||
  error?.code === 'CANCELED' ||
  (error?.code === 'READER_BUSY' && /busy.*discoverReaders/is.test(error.message))

/**
 * UNSUPPORTED_OPERATION alone is not enough: with native code 2920 it is expected, with 2930 or
 * none it is not.
 */
export const isExpectedTapToPaySupportError = ({ code, nativeErrorCode = '' }: ReaderSdkError): boolean =>
  unsupportedDevice.includes(code) ||
  (code === 'UNSUPPORTED_OPERATION' && unsupportedDeviceNative.includes(nativeErrorCode))

export const isExpectedTapToPayDiscoveryError = (error: ReaderSdkError): boolean =>
  expectedDuringDiscovery.includes(error.code) ||
  isExpectedTapToPaySupportError(error) ||
  error.nativeErrorCode === '9050'
