/*
 * Maps the code of a failed device check to a translatable message. Several codes may share one
 * message, and a code without an entry, or no code, gets the general one.
 */
import { lookUp } from '@/utils/lookUp'
import { message } from '@wisp/intl'

/**
 * Serves both as the entry for an unsupported device and as the fallback of the lookup.
 */
const generic = message({
  id: 'tillbook_app.tapToPay.supportError.generic',
  defaultMessage:
    'This device does not meet the requirements for Tap to Pay. Check the device requirements and try again.',
})
/**
 * Shared by the tampered and insecure environment codes, so the user sees the same text for both.
 */
const securityRequirementsNotMet = message({
  id: 'tillbook_app.tapToPay.supportError.securityRequirementsNotMet',
  defaultMessage: 'Tap to Pay is not supported on this device because its security requirements are not met.',
})

/**
 * The keys must equal the codes exactly, or the lookup falls back to the general message.
 */
const messages = {
  TAP_TO_PAY_UNSUPPORTED_DEVICE: generic,
  TAP_TO_PAY_UNSUPPORTED_ANDROID_VERSION: message({
    id: 'tillbook_app.tapToPay.supportError.unsupportedAndroidVersion',
    defaultMessage:
      "This device's Android version is not supported for Tap to Pay. Update your device and try again.",
  }),
  TAP_TO_PAY_DEVICE_TAMPERED: securityRequirementsNotMet,
  TAP_TO_PAY_INSECURE_ENVIRONMENT: securityRequirementsNotMet,
  TAP_TO_PAY_UNSUPPORTED_PROCESSOR: message({
    id: 'tillbook_app.tapToPay.supportError.unsupportedProcessor',
    defaultMessage: "This device's processor is not supported for Tap to Pay.",
  }),
  TAP_TO_PAY_DEBUG_NOT_SUPPORTED: message({
    id: 'tillbook_app.tapToPay.supportError.debugNotSupported',
    defaultMessage: 'Tap to Pay is not supported in this app configuration.',
  }),
}

/** Why this phone cannot take payments, by the code of the failed check. */
export const getTapToPaySupportMessage = (code?: string) => lookUp(messages, code) ?? generic
