/*
 * Turns a payout's display status into its translated label. The table's keys are the status
 * strings themselves, which is why `in_transit` keeps its underscore. A status that is not in the
 * table gives an empty string instead of an error.
 */
import { lookUp } from '@/utils/lookUp'
import { type IntlObject, message } from '@wisp/intl'

/** By display status. "out_of_band_transfer" has no label. */
export const payoutStatusMessages = {
  paid: message({ id: 'tillbook_app.balances.recentActivity.status.paid', defaultMessage: 'Paid' }),
  pending: message({ id: 'tillbook_app.balances.recentActivity.status.pending', defaultMessage: 'Pending' }),
  in_transit: message({
    id: 'tillbook_app.balances.recentActivity.status.inTransit',
    defaultMessage: 'In transit',
  }),
  failed: message({ id: 'tillbook_app.balances.recentActivity.status.failed', defaultMessage: 'Failed' }),
  canceled: message({
    id: 'tillbook_app.balances.recentActivity.status.canceled',
    defaultMessage: 'Canceled',
  }),
  delayed: message({ id: 'tillbook_app.balances.recentActivity.status.delayed', defaultMessage: 'Delayed' }),
  withdrawn: message({
    id: 'tillbook_app.balances.recentActivity.status.withdrawn',
    defaultMessage: 'Withdrawn',
  }),
}

/** Empty for a status without a label. */
export function getStatusLabel(status: string, intl: IntlObject): string {
  // The status is a plain string, so the lookup may find nothing; callers can test the result for
  // emptiness, as the payout row does before it shows a badge.
  const label = lookUp(payoutStatusMessages, status)
  return label ? intl.formatMessage(label) : ''
}
