/*
 * Holds the texts of the older payout detail, for its title, rows, statuses and links.
 */
import { message } from '@wisp/intl'

/**
 * The title's {amount} takes text that is already formatted; with no amount the screen shows the
 * payout id instead. "Expected by" is only half a sentence: the status row appends the arrival
 * date after a space, so a translation has to read well with the date last.
 */
export const payoutMessages = {
  title: message({ id: 'tillbook_app.payout.title', defaultMessage: '{amount} payout' }),
  openInWebTillbook: message({
    id: 'tillbook_app.payout.open_in_web_tillbook',
    defaultMessage: 'Open in web Tillbook',
  }),
  id: message({ id: 'tillbook_app.payout.id', defaultMessage: 'ID' }),
  bankAccount: message({ id: 'tillbook_app.payout.bankAccount', defaultMessage: 'Bank Account' }),
  description: message({ id: 'tillbook_app.payout.description', defaultMessage: 'Description' }),
  learnMore: message({ id: 'tillbook_app.payout.learnMore', defaultMessage: 'Learn about payouts' }),
  payoutTransactions: message({ id: 'tillbook_app.payout.payoutTransactions', defaultMessage: 'Payments' }),
  status: message({ id: 'tillbook_app.payout.status', defaultMessage: 'Status' }),
  statusPaid: message({ id: 'tillbook_app.payout.status.paid', defaultMessage: 'Completed' }),
  statusPending: message({ id: 'tillbook_app.payout.status.pending', defaultMessage: 'Expected by' }),
  statusFailed: message({ id: 'tillbook_app.payout.status.failed', defaultMessage: 'Failed' }),
  statusCanceled: message({ id: 'tillbook_app.payout.status.canceled', defaultMessage: 'Canceled' }),
  statusUnknown: message({ id: 'tillbook_app.payout.status.unknown', defaultMessage: 'Unknown' }),
}
