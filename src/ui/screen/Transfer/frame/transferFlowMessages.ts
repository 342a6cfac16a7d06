/*
 * Holds the texts of the flow's frame: its title, the bank account labels and the failure screen.
 */
import { message } from '@wisp/intl'

/**
 * In `bankAccountDetail`, the `undefined` branch supplies "Bank account" when no bank name is
 * passed, which gives "Bank account ••••6789". Callers must therefore pass undefined, not an empty
 * string, for a missing name.
 */
export const transferFlowMessages = {
  title: message({ id: 'tillbook_app.transferFlow.title', defaultMessage: 'Transfer' }),
  bankAccounts: message({ id: 'tillbook_app.transferFlow.bankAccounts', defaultMessage: 'Bank accounts' }),
  bankAccountDetail: message({
    id: 'tillbook_app.transferFlow.bankAccountDetail',
    defaultMessage: '{bankName, select, undefined{Bank account} other{{bankName}}} ••••{last4}',
  }),
  failureTitle: message({
    id: 'tillbook_app.balances.transfer_flow.failure.title',
    defaultMessage: 'Transfer failed',
  }),
  failureDescription: message({
    id: 'tillbook_app.balances.transfer_flow.failure.description',
    defaultMessage: 'Something went wrong. Please try again.',
  }),
  failureClose: message({
    id: 'tillbook_app.balances.transfer_flow.failure.close_button',
    defaultMessage: 'Close',
  }),
}
