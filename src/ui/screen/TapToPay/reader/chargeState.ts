/*
 * Keeps the state of one charge and sorts the reader's errors into classes. The reducer turns an
 * event's type into the next state through two tables, one for inline errors that can be retried
 * and one for plain kinds, and getTapToPayChargeViewState reduces that state to what a screen
 * shows. classifyTtpChargeError stands apart from the reducer: it returns a class, and choosing
 * the event that follows is left to its caller.
 */
import type { ReaderSdkError } from '@/platform/readerSdk.types'
import { lookUp } from '@/utils/lookUp'

export type TapToPayInlineError = 'charge_canceled' | 'reader_connection_interrupted' | 'phone_call_active'

export type TapToPayChargeState =
  | { kind: 'idle' | 'charging' | 'terminal_error' | 'unexpected_error' | 'succeeded' }
  | { kind: 'retryable_error'; inlineError: TapToPayInlineError }

export type TapToPayChargeEvent = {
  type:
    | 'CHARGE_STARTED'
    | 'CHARGE_CANCELED'
    | 'CHARGE_TRANSIENT_FAILED'
    | 'CHARGE_PHONE_CALL_ACTIVE'
    | 'CHARGE_TERMINAL_FAILED'
    | 'CHARGE_UNEXPECTED_FAILED'
    | 'CHARGE_SUCCEEDED'
    | 'CHARGE_RESET'
}

export const initialTapToPayChargeState: TapToPayChargeState = { kind: 'idle' }

/**
 * Together with inlineErrors this must cover the event types. One missing from both would give a
 * state whose kind is undefined, and the casts in the reducer keep the compiler from noticing.
 */
const kinds = {
  CHARGE_STARTED: 'charging',
  CHARGE_TERMINAL_FAILED: 'terminal_error',
  CHARGE_UNEXPECTED_FAILED: 'unexpected_error',
  CHARGE_SUCCEEDED: 'succeeded',
  CHARGE_RESET: 'idle',
} as const

const inlineErrors = {
  CHARGE_CANCELED: 'charge_canceled',
  CHARGE_TRANSIENT_FAILED: 'reader_connection_interrupted',
  CHARGE_PHONE_CALL_ACTIVE: 'phone_call_active',
} as const

/** Every event applies in every state. A repeated inline error is a new record, so that it is announced again. */
export function tapToPayChargeReducer(
  state: TapToPayChargeState,
  { type }: TapToPayChargeEvent,
): TapToPayChargeState {
  if (type in inlineErrors) {
    return { kind: 'retryable_error', inlineError: inlineErrors[type as keyof typeof inlineErrors] }
  }
  const kind = kinds[type as keyof typeof kinds]
  // A repeated plain event, such as CHARGE_STARTED while charging, returns the same object, so
  // React can skip the render.
  return state.kind === kind ? state : { kind }
}

/**
 * A succeeded charge still counts as charging, so the view does not fall back to its ready look
 * after the payment.
 */
export const getTapToPayChargeViewState = (state: TapToPayChargeState) => ({
  isCharging: state.kind === 'charging' || state.kind === 'succeeded',
  inlineError: state.kind === 'retryable_error' ? state.inlineError : undefined,
})

export type TtpChargeErrorClass =
  | 'expected_device_state'
  | 'transient_sdk'
  | 'payment_declined'
  | 'zorvak_api_error'
  | 'phone_call_active'
  | 'unknown'

const classes: Record<string, TtpChargeErrorClass> = {
  LOCATION_SERVICES_DISABLED: 'expected_device_state',
  TAP_TO_PAY_NFC_DISABLED: 'expected_device_state',
  SESSION_EXPIRED: 'expected_device_state',
  UNEXPECTED_SDK_ERROR: 'transient_sdk',
  READER_COMMUNICATION_ERROR: 'transient_sdk',
  CARD_READ_TIMED_OUT: 'transient_sdk',
  TAP_TO_PAY_INSECURE_ENVIRONMENT: 'transient_sdk',
  REQUEST_TIMED_OUT: 'transient_sdk',
  NOT_CONNECTED_TO_READER: 'transient_sdk',
  PAYMENT_DECLINED: 'payment_declined',
  DECLINED_BY_ZORVAK_API: 'payment_declined',
  DECLINED_BY_READER: 'payment_declined',
  CARD_NOT_SUPPORTED: 'payment_declined',
  ZORVAK_API_ERROR: 'zorvak_api_error',
  ZORVAK_API_CONNECTION_ERROR: 'zorvak_api_error',
}

/**
 * The order of the checks decides. A device state wins over the message, and the message wins over
 * the other known codes: PAYMENT_DECLINED with "ReaderRpcException: gone" is transient_sdk, not
 * payment_declined.
 */
export function classifyTtpChargeError({
  code,
  message,
  nativeErrorCode,
}: ReaderSdkError): TtpChargeErrorClass {
  const known = lookUp(classes, code)
  if (known === 'expected_device_state') return known
  if (message.includes('ReaderRpcException')) return 'transient_sdk'
  if (known) return known
  // Either sign of a call is enough, but it counts just with UNSUPPORTED_OPERATION. That code with
  // native code 2910 and an empty message gives unknown.
  const isPhoneCall = nativeErrorCode === '2930' || /phone call/i.test(message)
  return code === 'UNSUPPORTED_OPERATION' && isPhoneCall ? 'phone_call_active' : 'unknown'
}
