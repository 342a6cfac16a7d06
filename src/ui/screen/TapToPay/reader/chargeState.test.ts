/*
 * Checks how charge errors are sorted into classes, and that the charge reducer makes a new record
 * for a repeated cancellation.
 */
import {
  classifyTtpChargeError,
  getTapToPayChargeViewState,
  initialTapToPayChargeState,
  tapToPayChargeReducer,
} from './chargeState'

// Some rows pin the order of the checks: PAYMENT_DECLINED becomes transient_sdk when the message
// names ReaderRpcException, while LOCATION_SERVICES_DISABLED keeps its class despite it.
test.each([
  ['LOCATION_SERVICES_DISABLED', 'ReaderRpcException', undefined, 'expected_device_state'],
  ['TAP_TO_PAY_INSECURE_ENVIRONMENT', '', undefined, 'transient_sdk'],
  ['PAYMENT_DECLINED', 'ReaderRpcException: gone', undefined, 'transient_sdk'],
  ['CARD_NOT_SUPPORTED', '', undefined, 'payment_declined'],
  ['UNSUPPORTED_OPERATION', 'Not during a Phone Call', undefined, 'phone_call_active'],
  ['UNSUPPORTED_OPERATION', '', '2930', 'phone_call_active'],
  ['UNSUPPORTED_OPERATION', '', '2910', 'unknown'],
  ['TTP_CONFIRM_NOT_SUCCEEDED', '', undefined, 'unknown'],
])('%s with %j and %j is %s', (code, message, nativeErrorCode, expected) => {
  expect(classifyTtpChargeError({ code, message, nativeErrorCode })).toBe(expected)
})

test('a charge that was canceled twice is announced twice', () => {
  const once = tapToPayChargeReducer(initialTapToPayChargeState, { type: 'CHARGE_CANCELED' })
  const twice = tapToPayChargeReducer(once, { type: 'CHARGE_CANCELED' })
  // Compares identity, not content: both records are equal by value, and a reused one would give
  // React nothing new to render.
  expect(twice).not.toBe(once)
  expect(getTapToPayChargeViewState(twice)).toEqual({ isCharging: false, inlineError: 'charge_canceled' })
})
