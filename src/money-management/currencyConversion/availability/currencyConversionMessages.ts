import { message } from '@wisp/intl'

/** Why a conversion is not on offer. `<doc>` marks a link to the documentation. */
export const currencyConversionMessages = {
  noPermission: message({
    id: 'money_management_common.currencyConversion.availability.noPermission',
    defaultMessage: 'You do not have permission to convert currencies.',
  }),
  disabled: message({
    id: 'money_management_common.currencyConversion.availability.disabled',
    defaultMessage:
      "You don't have permission to convert money. View docs to see which roles have this permission.",
  }),
  disabledWithDoc: message({
    id: 'money_management_common.currencyConversion.availability.disabledWithDoc',
    defaultMessage:
      "You don't have permission to convert money. <doc>View our docs</doc> to see which roles have this permission.",
  }),
  noFunds: message({
    id: 'money_management_common.currencyConversion.availability.noFunds',
    defaultMessage: "You don't have enough funds to convert.",
  }),
  noFundsWithDoc: message({
    id: 'money_management_common.currencyConversion.availability.noFundsWithDoc',
    defaultMessage: 'Add funds to convert currency. <doc>View docs</doc>',
  }),
  limitReached: message({
    id: 'money_management_common.currencyConversion.availability.limitReached',
    defaultMessage: 'You have reached your daily limit for currency conversion.',
  }),
  unavailable: message({
    id: 'money_management_common.currencyConversion.availability.offboarded',
    defaultMessage: 'Currency conversion not supported yet. Pay out funds to external bank account.',
  }),
  noConvertibleCurrencies: message({
    id: 'money_management_common.currencyConversion.availability.noConvertibleCurrencies',
    defaultMessage: 'You need multiple currencies to convert between.',
  }),
}
