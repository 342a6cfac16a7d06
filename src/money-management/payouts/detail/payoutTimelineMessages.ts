/*
 * Holds the texts for the steps of a payout's timeline, each as a message with a translation id
 * and an English default. Withdrawals and other payouts are worded separately, so code that builds
 * a timeline has to pick the entry for the right kind as well as the right step. Nothing here
 * makes that choice.
 */
import { message } from '@wisp/intl'

/**
 * The id of an entry ends in its key, and changing an id detaches the text from translations
 * stored under it. The pairs are not named alike: `paid` is the payout counterpart of
 * `withdrawal`, and `inTransit` that of `inTransitWithdrawal`. Only payouts distinguish an
 * automatic from a manual start, and `canceled` has no withdrawal wording.
 */
export const payoutTimelineMessages = {
  initiatedWithdrawal: message({
    id: 'money_management_common.payoutDetail.timeline.initiatedWithdrawal',
    defaultMessage: 'Withdrawal initiated',
  }),
  initiatedAutomatic: message({
    id: 'money_management_common.payoutDetail.timeline.initiatedAutomatic',
    defaultMessage: 'Payout initiated automatically',
  }),
  initiatedManual: message({
    id: 'money_management_common.payoutDetail.timeline.initiatedManual',
    defaultMessage: 'Payout initiated manually',
  }),
  inTransitWithdrawal: message({
    id: 'money_management_common.payoutDetail.timeline.inTransitWithdrawal',
    defaultMessage: 'Withdrawal in transit',
  }),
  inTransit: message({
    id: 'money_management_common.payoutDetail.timeline.inTransit',
    defaultMessage: 'Payout in transit',
  }),
  paid: message({
    id: 'money_management_common.payoutDetail.timeline.paid',
    defaultMessage: 'Payout completed',
  }),
  withdrawal: message({
    id: 'money_management_common.payoutDetail.timeline.withdrawal',
    defaultMessage: 'Withdrawal complete',
  }),
  withdrawalExpectedCompletion: message({
    id: 'money_management_common.payoutDetail.timeline.withdrawalExpectedCompletion',
    defaultMessage: 'Withdrawal expected to complete',
  }),
  payoutExpectedCompletion: message({
    id: 'money_management_common.payoutDetail.timeline.payoutExpectedCompletion',
    defaultMessage: 'Payout expected to complete',
  }),
  canceled: message({
    id: 'money_management_common.payoutDetail.timeline.canceled',
    defaultMessage: 'Payout canceled',
  }),
  failedPayout: message({
    id: 'money_management_common.payoutDetail.timeline.failedPayout',
    defaultMessage: 'Payout failed',
  }),
  failedWithdrawal: message({
    id: 'money_management_common.payoutDetail.timeline.failedWithdrawal',
    defaultMessage: 'Withdrawal failed',
  }),
  balanceTransferInitiated: message({
    id: 'money_management_common.payoutDetail.timeline.balanceTransferInitiated',
    defaultMessage: 'Balance transfer initiated from payments balance',
  }),
  balanceTransferReceived: message({
    id: 'money_management_common.payoutDetail.timeline.balanceTransferReceived',
    defaultMessage: 'Money received in financial account',
  }),
}
