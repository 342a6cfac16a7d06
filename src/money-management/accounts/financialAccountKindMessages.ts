/*
 * Messages that name an account by its kind: one for credit accounts and three for storage
 * accounts. The label tests expect the same texts, so a reworded default has to be changed there
 * too.
 */
import { message } from '@wisp/intl'

export const creditFaMessages = {
  defaultDisplayName: message({
    id: 'money_management_common.balances.creditFinancialAccount.defaultDisplayName',
    defaultMessage: 'Corporate card',
  }),
}

export const storageFaMessages = {
  checkingAccount: message({
    id: 'money_management_common.balances.storageFinancialAccount.checkingAccount',
    defaultMessage: 'Checking account',
  }),
  consumerAccount: message({
    id: 'money_management_common.balances.storageFinancialAccount.consumerAccount',
    defaultMessage: 'Consumer account',
  }),
  businessAccount: message({
    id: 'money_management_common.balances.storageFinancialAccount.businessAccount',
    defaultMessage: 'Business account',
  }),
}
