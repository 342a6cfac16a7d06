/*
 * Turns the type of a balance transaction into a translated label. For adjustments the description
 * is matched against a few English prefixes first, because it can call for a more exact label or
 * be shown itself. Other types, and adjustments that match nothing, are looked up in the table,
 * and a type missing there is shown in capitals.
 */
import { type IntlObject, message } from '@wisp/intl'
import { lookUp } from '@/utils/lookUp'

/**
 * The keys have to equal the API's type strings, since the raw type is the lookup key; the message
 * ids are independent of them. A type added here stops appearing in capitals.
 * `application_fee_refund` is also used for adjustments whose description names such a refund.
 */
const typeLabels = {
  adjustment: message({
    id: 'money_management_common.payoutDetail.transactions.type.adjustment',
    defaultMessage: 'Adjustment',
  }),
  advance: message({
    id: 'money_management_common.payoutDetail.transactions.type.advance',
    defaultMessage: 'Advance',
  }),
  application_fee: message({
    id: 'money_management_common.payoutDetail.transactions.type.applicationFee',
    defaultMessage: 'Application fee',
  }),
  application_fee_refund: message({
    id: 'money_management_common.payoutDetail.transactions.type.applicationFeeRefund',
    defaultMessage: 'Application fee refund',
  }),
  charge: message({
    id: 'money_management_common.payoutDetail.transactions.type.charge',
    defaultMessage: 'Charge',
  }),
  dispute: message({
    id: 'money_management_common.payoutDetail.transactions.type.dispute',
    defaultMessage: 'Dispute',
  }),
  dispute_reversal: message({
    id: 'money_management_common.payoutDetail.transactions.type.disputeReversal',
    defaultMessage: 'Dispute reversal',
  }),
  payment: message({
    id: 'money_management_common.payoutDetail.transactions.type.payment',
    defaultMessage: 'Payment',
  }),
  payment_failure_refund: message({
    id: 'money_management_common.payoutDetail.transactions.type.paymentFailureRefund',
    defaultMessage: 'Refund of failed payment',
  }),
  payment_refund: message({
    id: 'money_management_common.payoutDetail.transactions.type.paymentRefund',
    defaultMessage: 'Payment refund',
  }),
  payout: message({
    id: 'money_management_common.payoutDetail.transactions.type.payout',
    defaultMessage: 'Payout',
  }),
  payout_cancel: message({
    id: 'money_management_common.payoutDetail.transactions.type.payoutCancel',
    defaultMessage: 'Canceled payout',
  }),
  payout_failure: message({
    id: 'money_management_common.payoutDetail.transactions.type.payoutFailure',
    defaultMessage: 'Failed payout',
  }),
  refund: message({
    id: 'money_management_common.payoutDetail.transactions.type.refund',
    defaultMessage: 'Refund',
  }),
  refund_failure: message({
    id: 'money_management_common.payoutDetail.transactions.type.refundFailure',
    defaultMessage: 'Failed refund',
  }),
  reserve_transaction: message({
    id: 'money_management_common.payoutDetail.transactions.type.reserveTransaction',
    defaultMessage: 'Reserved funds',
  }),
  tax_fee: message({
    id: 'money_management_common.payoutDetail.transactions.type.taxFee',
    defaultMessage: 'Tax',
  }),
  topup: message({
    id: 'money_management_common.payoutDetail.transactions.type.topup',
    defaultMessage: 'Top-up',
  }),
  transfer: message({
    id: 'money_management_common.payoutDetail.transactions.type.transfer',
    defaultMessage: 'Transfer',
  }),
  transfer_refund: message({
    id: 'money_management_common.payoutDetail.transactions.type.transferRefund',
    defaultMessage: 'Transfer reversal',
  }),
  zorvak_fee: message({
    id: 'money_management_common.payoutDetail.transactions.type.zorvakFee',
    defaultMessage: 'Zorvak fee',
  }),
}

/**
 * Kept out of `typeLabels` because only an adjustment's description leads to it. As a key there it
 * would also become the label of a type called 'chargeback'.
 */
const chargeback = message({
  id: 'money_management_common.payoutDetail.transactions.type.chargeback',
  defaultMessage: 'Chargeback',
})

// The API has one type for every adjustment: only the description tells them apart.
const verbatimPatterns = [/^Chargeback reversal for /, /^Balance correction\b/]
/**
 * Ignores case, unlike the other patterns. The word boundary accepts 'Application fee refund
 * (fee_1)' but not 'Application fee refunds'.
 */
const feeRefundPattern = /^Application fee refund\b/i
/**
 * The patterns are anchored at the start, so the same words later in a description do not count.
 * None has the `g` flag, which would make `test` remember its position between calls.
 */
const chargebackPattern = /^Chargeback withdrawal for /

export function getBalanceTransactionTypeLabel(intl: IntlObject, type: string, description: string): string {
  // The description counts for adjustments alone: a 'new_kind' described as 'Chargeback reversal
  // for ch_1' is still labelled NEW_KIND.
  if (type === 'adjustment') {
    // Returned untranslated, which keeps the particulars in the text, such as the charge id in
    // 'Chargeback reversal for ch_1'.
    if (verbatimPatterns.some((pattern) => pattern.test(description))) return description
    if (feeRefundPattern.test(description)) return intl.formatMessage(typeLabels.application_fee_refund)
    if (chargebackPattern.test(description)) return intl.formatMessage(chargeback)
  }
  // An adjustment with an empty or unmatched description arrives here as well and gets the plain
  // 'Adjustment' label.
  const label = lookUp(typeLabels, type)
  return label ? intl.formatMessage(label) : type.toUpperCase()
}
