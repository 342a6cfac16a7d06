/*
 * Turns ledger entries and invoices into the records that the API answers with. Payments, charges,
 * refunds, disputes and invoices refer to each other, so these references are functions that build
 * the other record when called; built at once, a payment and its charge would call each other
 * without end. A payment is one entry that is shown in several shapes, and its status decides
 * which amounts and links each shape fills in. Ids of derived records come from the id of the
 * entry by swapping the prefix, so they stay the same between requests.
 */
import type {
  OpenapiBalanceTransaction,
  OpenapiCharge,
  OpenapiDispute,
  OpenapiInvoice,
  OpenapiPaymentIntent,
  OpenapiPaymentMethodDetails,
  OpenapiPaymentRecord,
  OpenapiRefund,
} from '@contracts/v1.generated'
import type { Caller } from '../api/caller'
import type { Movement } from '../ledger/balances'
import { type Dispute, type Entry, idOfHalf, type Payment, receivedOf, type Refund } from '../ledger/entries'
import { displayStatusOf, disputeOf, isRefundable, refundedOf, refundsOf } from '../ledger/payments'
import { invoiceAddress } from '../pages/invoice'
import { receiptAddress } from '../pages/receipt'
import {
  amountPaidOf,
  amountRemainingOf,
  type Invoice,
  invoiceOfPayment,
  subtotalOf,
  totalOf,
} from '../seed/invoices'
import { customerOrDeletedRecord } from './customerRecords'
import { subscriptionRecord } from './subscriptionRecords'

/**
 * Gives null for a payment without a customer, and otherwise a function, so the customer is looked
 * up when the field is read.
 */
const customerOf = ({ ledger }: Caller, { customerId }: Payment) =>
  customerId ? () => customerOrDeletedRecord(ledger, customerId) : null

/**
 * The invoice is searched for right away, because the field must be null when there is none, but
 * its record waits for the call: it points back to the payment.
 */
const invoiceLinkOf = (caller: Caller, payment: Payment) => {
  const invoice = invoiceOfPayment(caller.ledger, payment)
  return invoice ? () => invoiceRecord(caller, invoice) : null
}

/** Here, because a payment and its invoice refer to each other. */
export function invoiceRecord(caller: Caller, invoice: Invoice): OpenapiInvoice {
  // A missing `credit` counts as 0. With a total of 5000 and a credit of 1000, `amount_due` is
  // 4000 and `applied_balance` is -1000, while `total` stays 5000.
  const { id, created, number, status, payments, subscription, credit = 0, tax, lines } = invoice
  const currency = invoice.currency ?? caller.ledger.currency
  // Both must be above 0 for `has_partial_payments`: 2000 paid with 3000 remaining is partial,
  // 5000 paid with 0 remaining is not.
  const [amountPaid, remaining] = [amountPaidOf(invoice), amountRemainingOf(invoice)]
  // The first payment stands for the invoice in `payment_intent`. An empty list leaves this
  // undefined, which also makes `attempted` false.
  const [payment] = payments
  // A draft has no finalizing time, payment method types or hosted page. For the other statuses
  // the creation time doubles as the finalizing time.
  const isDraft = status === 'draft'
  // The order of the spreads matters. Each line is spread after the defaults, so its own price or
  // currency wins, and `invoice.record` comes last and can replace any field above it. Line ids
  // are numbered by position: the first two lines of `in_abc` become `il_abc0` and `il_abc1`, so
  // reordering the lines changes their ids.
  return {
    __typename: 'OpenapiInvoice',
    id,
    object: 'invoice',
    amount_due: totalOf(invoice) - credit,
    amount_paid: amountPaid,
    amount_remaining: remaining,
    amounts_due: null,
    applied_balance: -credit,
    attempted: payment !== undefined,
    auto_advance: false,
    collection_method: 'send_invoice',
    created,
    currency,
    customer: () => customerOrDeletedRecord(caller.ledger, invoice.customerId),
    deleted: null,
    description: invoice.memo ?? null,
    due_date: invoice.dueDate,
    finalized_at: isDraft ? null : created,
    finalized_payment_method_types: isDraft ? null : ['card'],
    has_partial_payments: amountPaid > 0 && remaining > 0,
    hosted_invoice_url: isDraft ? null : invoiceAddress(caller, invoice),
    lines: {
      __typename: 'OpenapiInvoiceLinesList',
      data: lines.map((line, index) => ({
        __typename: 'OpenapiLineItem',
        id: `${id.replace('in_', 'il_')}${index}`,
        price: null,
        currency,
        ...line,
      })),
      has_more: false,
    },
    metadata: {},
    next_payment_attempt: null,
    number,
    paid: status === 'paid',
    payment_intent: payment ? () => paymentIntentRecord(caller, payment) : null,
    payment_pending: false,
    post_payment_credit_notes_amount: 0,
    scheduled_payment: null,
    send_next_confirmation_reminder_at: null,
    status,
    subscription: subscription ? () => subscriptionRecord(caller, subscription) : null,
    subscription_status: null,
    tax: tax ?? null,
    total: totalOf(invoice),
    total_excluding_tax: subtotalOf(invoice),
    ...invoice.record,
  }
}

/**
 * The status decides where the amount appears. An uncaptured payment of 2000 has 2000 capturable
 * and 0 received, a succeeded one has it the other way round, and any other status has 0 in both.
 * `latest_charge` is null when `hasCharge` says that the payment never got that far.
 */
export function paymentIntentRecord(caller: Caller, payment: Payment): OpenapiPaymentIntent {
  const { id, amount, currency, created, description, status } = payment
  return {
    __typename: 'OpenapiPaymentIntent',
    id,
    object: 'payment_intent',
    amount,
    amount_capturable: status === 'uncaptured' ? amount : 0,
    amount_received: status === 'succeeded' ? amount : 0,
    canceled_at: status === 'canceled' ? created : null,
    cancellation_reason: status === 'canceled' ? 'abandoned' : null,
    capture_method: status === 'uncaptured' ? 'manual' : 'automatic',
    client_secret: null,
    confirmation_method: 'automatic',
    created,
    currency,
    customer: customerOf(caller, payment),
    description,
    display_status: displayStatusOf(payment),
    invoice: invoiceLinkOf(caller, payment),
    latest_charge: hasCharge(payment) ? () => chargeRecord(caller, payment) : null,
    livemode: !caller.testMode,
    metadata: { order: description },
    next_action: null,
    payment_method_types: [payment.kind ?? 'card'],
    receipt_email: payment.receiptEmail ?? payment.payer.email,
    status: intentStatuses[status],
  }
}

/**
 * The `Record` type makes the compiler ask for an entry here when a status is added to `Payment`.
 * Failed and incomplete payments share a value, so the two can't be told apart by `status` alone.
 */
const intentStatuses: Record<Payment['status'], string> = {
  succeeded: 'succeeded',
  pending: 'processing',
  uncaptured: 'requires_capture',
  canceled: 'canceled',
  failed: 'requires_payment_method',
  incomplete: 'requires_payment_method',
}

/** A payment that was abandoned before authorization has no charge. */
export const hasCharge = ({ status }: Payment) => status !== 'canceled' && status !== 'incomplete'

/**
 * Builds a charge for whatever payment it gets and does not test `hasCharge` itself;
 * `paymentIntentRecord` does that before it links here.
 */
export function chargeRecord(caller: Caller, payment: Payment): OpenapiCharge {
  const { chargeId, amount, currency, created, description, status } = payment
  const dispute = disputeOf(payment)
  // Only a succeeded payment has a balance transaction and a receipt. A pending one already counts
  // as captured but has neither.
  const isPaid = status === 'succeeded'
  // Summed once for three fields. `refunded` means refunded in full: of 500, a refund of 200
  // leaves it false and 500 makes it true. The test against 0 keeps a payment of 0 from counting
  // as refunded.
  const refunded = refundedOf(payment)
  return {
    __typename: 'OpenapiCharge',
    id: chargeId,
    object: 'charge',
    // Must stay a function, because the payment intent links back to this charge through
    // `latest_charge`.
    payment_intent: () => paymentIntentRecord(caller, payment),
    amount,
    amount_refunded: refunded,
    balance_transaction: isPaid
      ? () => balanceTransactionRecord(payment, () => chargeRecord(caller, payment))
      : null,
    billing_details: { __typename: 'OpenapiBillingDetails', name: payment.payer.name },
    captured: isPaid || status === 'pending',
    created,
    currency,
    customer: customerOf(caller, payment),
    description,
    display_status: displayStatusOf(payment),
    dispute: dispute ? () => disputeRecord(caller, dispute) : null,
    disputed: dispute !== undefined,
    early_fraud_warning: null,
    failure_code: payment.declineCode && 'card_declined',
    failure_message: payment.declineCode && 'The card was declined.',
    fraud_details: { __typename: 'OpenapiChargeFraudDetails', zorvak_report: null },
    invoice: invoiceLinkOf(caller, payment),
    metadata: { order: description },
    outcome: outcomeOf(payment),
    payment_method: payment.method.id,
    payment_method_details: methodDetails(payment),
    receipt_email: payment.receiptEmail ?? payment.payer.email,
    receipt_url: isPaid ? receiptAddress(caller, payment) : null,
    refundable: isRefundable(payment),
    refunded: refunded > 0 && refunded === amount,
    refunds: () => ({
      __typename: 'OpenapiChargeRefunds',
      data: refundsOf(payment).map((refund) => refundRecord(caller, payment, refund)),
    }),
    status: status === 'failed' || status === 'pending' ? status : 'succeeded',
  }
}

/** An entry as the payments balance sees it. `source` is the record that caused it. */
export function balanceTransactionRecord(
  entry: Entry,
  source: OpenapiBalanceTransaction['source'],
  direction: Movement['direction'] = entry.to.kind === 'payments' ? 'credit' : 'debit',
): OpenapiBalanceTransaction {
  const { created } = entry
  // `direction` is a parameter because the entry alone may not settle the side; without it, an
  // entry that goes to the payments balance is a credit and any other a debit.
  const isCredit = direction === 'credit'
  // A credit shows what arrived, in the currency it arrived in. A debit shows what left, as a
  // negative number in the entry's own currency.
  const { amount, currency } = isCredit
    ? receivedOf(entry)
    : { amount: -entry.amount, currency: entry.currency }
  // A credit that comes from another balance shows no fee; credits from outside and debits carry
  // the fee of the entry. The fee is taken off in both directions: 1000 received with a fee of 59
  // nets 941, and a debit of -1000 with a fee of 10 nets -1010.
  const fee = isCredit && entry.from.kind !== 'outside' ? 0 : entry.fee
  return {
    __typename: 'OpenapiBalanceTransaction',
    id: balanceTransactionIdOf(entry, direction),
    object: 'balance_transaction',
    type: entry.type === 'payment' ? 'charge' : entry.type,
    description: ('description' in entry && entry.description) || null,
    created,
    amount,
    fee,
    fee_details: fee
      ? [{ __typename: 'OpenapiFee', amount: fee, currency, description: null, type: 'zorvak_fee' }]
      : [],
    net: amount - fee,
    currency,
    source,
  }
}

/**
 * Replaces the prefix of the id, so `ch_abc` gives `txn_abc`; a payment uses its charge id. The id
 * of a conversion depends on the direction as well, so the same direction must be passed here and
 * to the record. The balance transaction list pages by these ids, so they must not vary between
 * calls.
 */
export const balanceTransactionIdOf = (entry: Entry, direction: Movement['direction']) =>
  entry.type === 'conversion'
    ? `txn_${idOfHalf(entry, direction)}`
    : (entry.type === 'payment' ? entry.chargeId : entry.id).replace(/^[a-z]+_/, 'txn_')

function outcomeOf(payment: Payment) {
  const __typename = 'OpenapiChargeOutcome' as const
  // Comes before the decline test, so a blocked payment that also has a decline code is reported
  // as blocked.
  if (displayStatusOf(payment) === 'blocked') {
    const seller_message = 'We blocked this payment: it looked too risky.'
    return { __typename, type: 'blocked', seller_message, reason: 'highest_risk_level' }
  }
  if (payment.declineCode) {
    const seller_message = 'The bank declined this payment.'
    return { __typename, type: 'issuer_declined', seller_message, reason: payment.declineCode }
  }
  // Reached by every payment that is neither blocked nor declined, including those that are
  // pending or uncaptured.
  return { __typename, type: 'authorized', seller_message: 'Payment complete.', reason: null }
}

/**
 * An undefined `kind` means an ordinary card: `type` falls back to `card` and the `card` details
 * are filled in. A `card_present` payment fills the other object instead, and any further kind
 * leaves both null.
 */
const methodDetails = ({ method, kind }: Payment): OpenapiPaymentMethodDetails => {
  const { brand, last4, expMonth: exp_month, expYear: exp_year } = method
  const issuer = 'Hudson Savings Bank'
  return {
    __typename: 'OpenapiPaymentMethodDetails',
    type: kind ?? 'card',
    card:
      kind === undefined
        ? { __typename: 'OpenapiPaymentMethodDetailsCard', brand, last4, issuer, exp_month, exp_year }
        : null,
    card_present:
      kind === 'card_present' ? { __typename: 'OpenapiPaymentMethodDetailsCardPresent', brand, last4 } : null,
  }
}

/**
 * The amount is what the receiving side of the refund gets, and it is labelled with the currency
 * of the payment.
 */
export const refundRecord = (caller: Caller, payment: Payment, refund: Refund): OpenapiRefund => ({
  __typename: 'OpenapiRefund',
  id: refund.id,
  object: 'refund',
  payment_intent: () => paymentIntentRecord(caller, payment),
  created: refund.created,
  amount: receivedOf(refund).amount,
  currency: payment.currency,
  status: refund.status,
  reason: refund.reason,
  charge: () => chargeRecord(caller, payment),
  destination_details: {
    __typename: 'OpenapiRefundDestinationDetails',
    id: null,
    card: { __typename: 'OpenapiRefundDestinationDetailsCard', id: null, type: 'refund' },
  },
})

export function disputeRecord(caller: Caller, dispute: Dispute): OpenapiDispute {
  const { parent: payment } = dispute
  // Narrows the parent to a payment for the code below. A dispute without one means inconsistent
  // ledger data and not a bad request, hence the plain error.
  if (payment?.type !== 'payment') throw new Error(`Dispute ${dispute.id} has no payment`)
  // Every status but `needs_response` is taken to mean that evidence was handed in, exactly once.
  const hasEvidence = dispute.disputeStatus !== 'needs_response'
  // `respondBy` is in seconds, so the milliseconds of `Date.now()` are divided by 1000. Once there
  // is evidence a dispute is not past due, however old it is.
  return {
    __typename: 'OpenapiDispute',
    id: dispute.id,
    object: 'dispute',
    amount: dispute.amount,
    currency: payment.currency,
    created: dispute.created,
    metadata: {},
    status: dispute.disputeStatus,
    reason: dispute.reason,
    charge: () => chargeRecord(caller, payment),
    evidence_details: {
      __typename: 'OpenapiDisputeEvidenceDetails',
      due_by: dispute.respondBy,
      has_evidence: hasEvidence,
      past_due: !hasEvidence && dispute.respondBy < Date.now() / 1000,
      submission_count: hasEvidence ? 1 : 0,
    },
    is_charge_refundable: false,
  }
}

/** The payment as a payment record, which has an amount for each stage instead of a status. */
export function paymentRecord(payment: Payment): OpenapiPaymentRecord {
  const { currency, amount, status, payer } = payment
  // Each stage needs its own object with a currency, even when its value is 0.
  const of = (value: number) => ({
    __typename: 'OpenapiPaymentsPrimitivesPaymentRecordsResourceAmount' as const,
    currency,
    value,
  })
  // An uncaptured payment of 3000 has 3000 authorized and 0 guaranteed, canceled and failed.
  // Stages can overlap: a succeeded payment stays guaranteed in full after a refund, which is
  // counted separately. The payment record endpoint finds a payment by making the same `pi_` to
  // `pr_` swap, so the two must change together.
  return {
    __typename: 'OpenapiPaymentRecord',
    id: payment.id.replace('pi_', 'pr_'),
    object: 'payment_record',
    created: payment.created,
    description: payment.description,
    amount: of(amount),
    amount_authorized: of(status === 'uncaptured' ? amount : 0),
    amount_requested: of(amount),
    amount_refunded: of(refundedOf(payment)),
    amount_canceled: of(status === 'canceled' ? amount : 0),
    amount_disputed: of(disputeOf(payment)?.amount ?? 0),
    amount_failed: of(status === 'failed' ? amount : 0),
    amount_guaranteed: of(status === 'succeeded' ? amount : 0),
    customer_details: {
      __typename: 'OpenapiPaymentsPrimitivesPaymentRecordsResourceCustomerDetails',
      customer: payment.customerId,
      email: payer.email,
      name: payer.name,
      phone: null,
    },
    payment_reference: payment.chargeId,
    metadata: {},
    payment_method_details: {
      __typename: 'OpenapiPaymentsPrimitivesPaymentRecordsResourcePaymentMethodDetails',
      custom: null,
      payment_method: payment.method.id,
      type: 'card',
    },
  }
}
