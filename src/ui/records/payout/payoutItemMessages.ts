/*
 * Holds the payout row's destination line and the wording for a payout to a financial account.
 */
import { message } from '@wisp/intl'

export const payoutItemMessages = {
  destination: message({
    id: 'tillbook_app.payouts.listItem.destination',
    defaultMessage: 'Payout to {destination}',
  }),
  financialAccount: message({
    id: 'tillbook_app.balances.recentActivity.financialAccount',
    defaultMessage: 'Financial account',
  }),
}
