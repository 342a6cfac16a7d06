/*
 * Messages for the labels that do not come from a storage or credit kind: the generic fallback and
 * the two texts of a payments account.
 */
import { message } from '@wisp/intl'

export const financialAccountLabelMessages = {
  financialAccount: message({
    id: 'money_management_common.FinancialAccountBalanceLabel.financialAccount',
    defaultMessage: 'Financial account',
  }),
  paymentsBalance: message({
    id: 'money_management_common.FinancialAccountBalanceLabel.paymentsBalance',
    defaultMessage: 'Payments balance',
  }),
  primaryAccount: message({
    id: 'money_management_common.FinancialAccountBalanceLabel.primaryAccount',
    defaultMessage: 'Primary account',
  }),
}
