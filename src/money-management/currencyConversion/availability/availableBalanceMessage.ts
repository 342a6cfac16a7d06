import { type IntlObject, message } from '@wisp/intl'
import { type ConversionBalanceSummary, getAvailableBalanceForCurrencyConversion } from './conversionBalances'

const messages = {
  available: message({
    id: 'money_management_common.currency_conversion.flow.available_for_conversion',
    defaultMessage: '{amount} is available to convert.',
  }),
  lessThanBalance: message({
    id: 'money_management_common.currency_conversion.flow.balance_differs_from_conversion',
    defaultMessage: 'Only {availableAmount} of your {balanceAmount} balance is available to convert.',
  }),
}

/** How much may be converted; undefined if that is the whole balance. */
export function getAvailableBalanceMessagePlain(
  balance: ConversionBalanceSummary | undefined,
  sourceCurrency: string | undefined,
  destinationCurrency: string | undefined,
  intl: IntlObject,
  balanceAmount?: number,
): string | undefined {
  if (!sourceCurrency) return undefined
  const available = getAvailableBalanceForCurrencyConversion(balance, sourceCurrency, destinationCurrency)
  const format = (amount: number) => intl.formatCurrency(amount, { currency: sourceCurrency })
  const availableAmount = format(available)
  if (balanceAmount === undefined) return intl.formatMessage(messages.available, { amount: availableAmount })
  // The two numbers are loaded separately: the one to convert can be the newer and larger one.
  if (available >= balanceAmount) return undefined
  return intl.formatMessage(messages.lessThanBalance, {
    availableAmount,
    balanceAmount: format(balanceAmount),
  })
}
