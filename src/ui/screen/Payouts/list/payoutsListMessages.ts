/*
 * Holds the texts of the payout list. The two error titles read the same but have separate ids, so
 * each look can be translated on its own.
 */
import { message } from '@wisp/intl'

export const payoutsListMessages = {
  errorTitle: message({
    id: 'tillbook_app.balances.activity.errorTitle',
    defaultMessage: 'Something went wrong',
  }),
  errorTitle2026: message({
    id: 'tillbook_app.balances.newPayoutsList.errorTitle',
    defaultMessage: 'Something went wrong',
  }),
  emptyTitle: message({ id: 'tillbook_app.payouts.list.emptyTitle', defaultMessage: 'No payouts yet' }),
  emptySubtitle: message({
    id: 'tillbook_app.payouts.list.emptySubtitle',
    defaultMessage: 'Money sent to your bank account will appear here.',
  }),
}
