/*
 * Sorts the server's refusals of a conversion into two classes and holds the text for each. The
 * class is found from the error's code, then selects the message and tells whether another attempt
 * makes sense. A code outside the map has no class, and the review step lets such an error go to
 * its error boundary.
 */
import { message } from '@wisp/intl'
import { extractErrorCode } from '@/transport/errors/apiErrors'

export type CurrencyConversionErrorClass = 'daily_limit_reached' | 'exchange_rate_invalid'

/**
 * The key type is `unknown` so that whatever `extractErrorCode` returns can be looked up without a
 * cast.
 */
const classes = new Map<unknown, CurrencyConversionErrorClass>([
  ['currency_conversion_trade_count_limit', 'daily_limit_reached'],
  ['currency_conversion_volume_limit', 'daily_limit_reached'],
  ['currency_conversion_invalid_fx_quote_expired', 'exchange_rate_invalid'],
  ['currency_conversion_invalid_fx_quote_rate_drift', 'exchange_rate_invalid'],
])

/** Undefined for a refusal that has no text of its own. */
export const classifyCurrencyConversionError = (error: unknown): CurrencyConversionErrorClass | undefined =>
  classes.get(extractErrorCode(error))

/** Whether a new exchange rate can help. */
export const isCurrencyConversionErrorRetryable = (
  errorClass: CurrencyConversionErrorClass | undefined,
): boolean => errorClass === 'exchange_rate_invalid'

/**
 * The keys equal the class names, so a class can be used directly as an index.
 */
export const conversionErrorMessages = {
  daily_limit_reached: {
    title: message({
      id: 'money_management_common.currency_conversion.review.error.limit_reached_title',
      defaultMessage: 'Limit reached',
    }),
    description: message({
      id: 'money_management_common.currency_conversion.review.error.limit_reached_description',
      defaultMessage: 'You have reached your daily conversion limit. You can try again tomorrow.',
    }),
  },
  exchange_rate_invalid: {
    title: message({
      id: 'money_management_common.currency_conversion.review.error.exchange_rate_invalid_title',
      defaultMessage: 'Exchange rate expired',
    }),
    description: message({
      id: 'money_management_common.currency_conversion.review.error.exchange_rate_invalid_description',
      defaultMessage: 'Please try again to receive a new exchange rate.',
    }),
  },
}
