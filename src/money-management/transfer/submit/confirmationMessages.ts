/*
 * Holds the texts shown once a transfer has gone through, keyed by how the money moved. One group
 * says what happened and the other says when the funds arrive, so a screen can pair one of each.
 * Placeholders such as {amount} and {date} are inserted as given, so callers pass values already
 * formatted for display.
 */
import { message } from '@wisp/intl'

/**
 * The select in financialAccount has a branch keyed undefined, so a missing name must arrive as
 * undefined; by the rules of select, null would land in the other branch. The outbound and payout
 * texts read alike but have separate ids, so each can be translated on its own.
 */
export const confirmationMessages = {
  financialAccount: message({
    id: 'money_management_common.transfer.confirmation.financial_account_message',
    defaultMessage:
      '{amount} is now available in {destination, select, undefined {your financial account} other {{destination}}}',
  }),
  outbound: message({
    id: 'money_management_common.transfer.confirmation.outbound_message',
    defaultMessage: '{amount} is on the way to {destination}',
  }),
  payout: message({
    id: 'money_management_common.transfer.confirmation.payout_message',
    defaultMessage: '{amount} is on the way to {destination}',
  }),
  toFinancialAccount: message({
    id: 'money_management_common.transfer.confirmation.v1v2_balance_transfer_message',
    defaultMessage: '{amount} is now available in your financial account',
  }),
  toPaymentsBalance: message({
    id: 'money_management_common.transfer.confirmation.v2v1_balance_transfer_message',
    defaultMessage: '{amount} is now available in your payments balance',
  }),
  conversion: message({
    id: 'money_management_common.transfer.confirmation.currency_conversion_message',
    defaultMessage: 'Converted {sourceAmount} to {destinationAmount}',
  }),
  estimatedArrival: message({
    id: 'money_management_common.transfer.confirmation.estimated_arrival',
    defaultMessage: 'Your transfer will arrive within 1–3 business days.',
  }),
  estimatedArrivalDate: message({
    id: 'money_management_common.transfer.confirmation.estimated_arrival_date',
    defaultMessage: 'We estimate that this transfer will arrive by {date}.',
  }),
  fundsNowAvailable: message({
    id: 'money_management_common.transfer.confirmation.funds_now_available',
    defaultMessage: 'Your converted funds are now available.',
  }),
  fundsAvailableByDate: message({
    id: 'money_management_common.transfer.confirmation.funds_available_by_date',
    defaultMessage: 'Your converted funds will be available by {date}.',
  }),
}
