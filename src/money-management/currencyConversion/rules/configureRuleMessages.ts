/*
 * Holds the messages for invalid entries in the rule form. The caller fills `{minimum}` and
 * `{maximum}` with amounts already formatted in the currency, such as $99,999,999.00.
 */
import { message } from '@wisp/intl'

export const configureRuleMessages = {
  currencies: message({
    id: 'money_management_common.currency_conversion.rules.choose_currencies',
    defaultMessage: 'Choose which currencies to convert.',
  }),
  target: message({
    id: 'money_management_common.currency_conversion.rules.target_out_of_range',
    defaultMessage: 'Enter an amount up to {maximum}.',
  }),
  minimumBalance: message({
    id: 'money_management_common.currency_conversion.rules.minimum_balance_out_of_range',
    defaultMessage: 'Enter a minimum balance from {minimum} to {maximum}.',
  }),
}
