import { message } from '@wisp/intl'

/** Name the limit where it is known. */
export const amountLimitMessages = {
  belowMinimum: message({
    id: 'money_management_common.currency_conversion.input.amount_error_too_low',
    defaultMessage:
      "{minAmount, select, undefined {Amount is too low.} other {Amount can't be lower than {minAmount}.}}",
  }),
  aboveMaximum: message({
    id: 'money_management_common.currency_conversion.input.amount_error_too_high',
    defaultMessage:
      "{maxAmount, select, undefined {Amount is too high.} other {Amount can't be higher than {maxAmount}.}}",
  }),
}
