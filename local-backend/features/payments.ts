/*
 * Answers requests about payments, charges, disputes and refunds by finding entries in the
 * caller's ledger and handing them to the record builders. Two handlers write: one adds a receipt
 * address or a customer to a payment, the other books a refund after a chain of checks. The
 * payment list does its own paging here, with a timestamp as the cursor, while disputes go through
 * the shared paging by `pageAfter`.
 */
import type {
  OpenapiGetAjaxPaymentIntentsWithLegacyChargesInput as ListInput,
  OpenapiPaymentTillbookPaymentListDetailView,
} from '@contracts/v1.generated'
import { type Feature, get, post } from '../api/endpoints'
import { missing, ApiError } from '../api/errors'
import { isInRange, pageAfter } from '../api/lists'
import { requireRight, rightsOf } from '../auth/rights'
import type { Payment } from '../ledger/entries'
import { entriesOf, type Ledger } from '../ledger/ledger'
import {
  assignCustomer,
  bookRefund,
  displayStatusOf,
  hasGuest,
  isHighRisk,
  isInFilter,
  isRefundable,
  refundedOf,
} from '../ledger/payments'
import { addReceiptPages } from '../pages/receipt'
import { requireApproval } from './approvals'
import { findCustomer, guestIdOf, guestRecord, isEmailAddress } from './customerRecords'
import {
  chargeRecord,
  disputeRecord,
  hasCharge,
  paymentIntentRecord,
  paymentRecord,
  refundRecord,
} from './paymentRecords'

export const payments: Feature = {
  pages: addReceiptPages,
  rest: [
    get('/ajax/payment_intents_with_legacy_charges', (input, { ledger }) => {
      // Asks for one row more than is wanted. With a limit of 10, an eleventh row proves that
      // there is another page, and the slice then drops it.
      const limit = input.limit ?? 10
      const rows = listRows(ledger, input, limit + 1)
      return {
        __typename: 'OpenapiGetAjaxPaymentIntentsWithLegacyCharges',
        data: rows.slice(0, limit),
        has_more: rows.length > limit,
      }
    }),
    get('/v1/payment_intents/:intent', ({ intent }, caller) =>
      paymentIntentRecord(
        caller,
        find(caller.ledger, 'payment_intent', ({ id }) => id === intent),
      ),
    ),
    post('/v1/payment_intents/:intent', (input, caller) => {
      requireRight(caller, 'payment_intent_write')
      const payment = find(caller.ledger, 'payment_intent', ({ id }) => id === input.intent)
      // Both changes are optional, and a missing or empty field leaves that part of the payment
      // alone.
      if (input.receipt_email) {
        if (!isEmailAddress(input.receipt_email)) {
          throw new ApiError(400, { code: 'bad_request', message: 'This is not an email address.' })
        }
        payment.receiptEmail = input.receipt_email
      }
      if (input.customer) {
        // A customer can be set once. A payment that has one refuses any other, and the same one
        // again.
        if (payment.customerId) {
          throw new ApiError(400, { code: 'bad_request', message: 'This payment already has a customer.' })
        }
        assignCustomer(caller.ledger, payment, findCustomer(caller.ledger, input.customer))
      }
      return paymentIntentRecord(caller, payment)
    }),
    get('/v1/charges/:charge', ({ charge }, caller) =>
      chargeRecord(caller, findCharge(caller.ledger, charge)),
    ),
    get('/v1/payment_records/:id', ({ id: wanted }, { ledger }) =>
      paymentRecord(find(ledger, 'payment_record', ({ id }) => id.replace('pi_', 'pr_') === wanted)),
    ),
    get('/ajax/guest_customer_for_payment', (input, { ledger, testMode }) => {
      const { payment_intent: intent, charge } = input
      const isMatch = (payment: Payment) => payment.id === intent || payment.chargeId === charge
      // Either id is enough to match, but the payment must have a guest: one that belongs to a
      // customer ends in the 404 below.
      const payment = entriesOf(ledger, 'payment').find((known) => hasGuest(known) && isMatch(known))
      if (payment) return guestRecord(ledger, payment, testMode)
      throw new ApiError(404, { code: 'guest_customer_not_found', message: 'This payment has no guest.' })
    }),
    get('/v1/disputes', (input, caller) => {
      const disputes = entriesOf(caller.ledger, 'dispute').filter(({ created }) =>
        isInRange(created, input.created),
      )
      const { page, has_more } = pageAfter(disputes, input)
      return {
        __typename: 'OpenapiGetV1Disputes',
        data: page.map((dispute) => disputeRecord(caller, dispute)),
        has_more,
      }
    }),
    get('/v1/disputes/:dispute', (input, caller) => {
      const dispute = entriesOf(caller.ledger, 'dispute').find(({ id }) => id === input.dispute)
      if (!dispute) throw missing('dispute')
      return disputeRecord(caller, dispute)
    }),
    post('/v1/refunds', (input, caller) => {
      const { ledger, business, roles } = caller
      // Comes before the lookup, so a caller without the right gets the same answer whether or not
      // the charge exists.
      if (!rightsOf(business, roles).includes('charge_refund')) {
        throw new ApiError(403, { code: 'forbidden', message: 'You may not refund payments.' })
      }
      const payment = findCharge(ledger, input.charge)
      // After a refund of 300 from 1000, 700 is left. A request without an amount then refunds
      // 700, one for 700 passes and one for 701 is refused.
      const left = payment.amount - refundedOf(payment)
      const amount = input.amount ?? left
      // Must come before the amount test. With nothing left the default amount is 0, which would
      // be reported as a wrong amount instead of a payment that can't be refunded.
      if (!isRefundable(payment)) {
        throw new ApiError(400, {
          code: 'charge_already_refunded',
          message: 'This payment cannot be refunded.',
        })
      }
      // `isInteger` also turns away fractions and NaN; the comparisons alone would let NaN pass.
      if (!Number.isInteger(amount) || amount <= 0 || amount > left) {
        throw new ApiError(400, {
          code: 'amount_invalid',
          message: 'Refund amount is greater than what is left of the payment.',
        })
      }
      // Stands after the checks, so approval concerns a refund that could be booked, and before
      // `bookRefund`. Its result is not used: only a throw here stops the booking.
      requireApproval(caller, { action: 'refund', subject: payment.id, amount })
      return refundRecord(
        caller,
        payment,
        bookRefund(ledger, payment, { amount, reason: input.reason || null }),
      )
    }),
  ],
}

/**
 * Returns the first match or throws; `what` is the name handed to the error.
 */
function find(ledger: Ledger, what: string, isMatch: (payment: Payment) => boolean): Payment {
  const payment = entriesOf(ledger, 'payment').find(isMatch)
  if (!payment) throw missing(what)
  return payment
}

/**
 * A canceled or incomplete payment has a charge id but no charge, so asking for it ends as if the
 * id were unknown.
 */
const findCharge = (ledger: Ledger, charge: string) =>
  find(ledger, 'charge', (payment) => payment.chargeId === charge && hasCharge(payment))

/**
 * Filters that are left out let every payment pass, and those that are given must all match.
 * Within `status` one matching value is enough.
 */
function matchesFilters(payment: Payment, input: ListInput): boolean {
  const { status, customer, guest_customer: guest, risk } = input
  if (customer && payment.customerId !== customer) return false
  // `hasGuest` is tested first, so a guest id is worked out only for payments that have a guest.
  if (guest && (!hasGuest(payment) || guestIdOf(payment) !== guest)) return false
  if (status && !status.some((filter) => isInFilter(payment, filter))) return false
  // `elevated` is the one value that filters; any other `risk` leaves the rows as they are.
  if (risk === 'elevated' && !isHighRisk(payment)) return false
  return isInRange(payment.created, input.created)
}

/** The first `count` matching rows after the cursor. */
function listRows(ledger: Ledger, input: ListInput, count: number) {
  // Without a cursor the limit is Infinity, so every timestamp lies below it and the list starts
  // at the top.
  const cursor = Number(input.starting_after_ts || Infinity)
  const all = entriesOf(ledger, 'payment')
  const rows: OpenapiPaymentTillbookPaymentListDetailView[] = []
  for (const [index, payment] of all.entries()) {
    if (rows.length === count) break
    // Payments of the same second need different cursors.
    let rank = 0
    // Counts the later neighbours from the same second, which works because equal times stand next
    // to each other. It looks at the unfiltered list, so a payment keeps its cursor whatever
    // filters are set.
    while (all[index + rank + 1]?.created === payment.created) rank++
    // Three payments of second 50 get 50002, 50001 and 50000, so a page that ends at 50001
    // continues with 50000. The factor leaves room for 1000 payments in a second before the values
    // reach those of the next.
    const timestamp = payment.created * 1000 + rank
    if (timestamp < cursor && matchesFilters(payment, input)) rows.push(listRow(ledger, payment, timestamp))
  }
  return rows
}

function listRow(
  ledger: Ledger,
  payment: Payment,
  timestamp: number,
): OpenapiPaymentTillbookPaymentListDetailView {
  const { id, amount, currency, created, description, customerId, payer } = payment
  // A customer id that matches nobody in the ledger means a deleted customer: the name and email
  // become null and `customer_deleted` is true. Without an id all three say that there was no
  // customer.
  const customer = customerId ? ledger.customers.find((known) => known.id === customerId) : undefined
  const isGuest = hasGuest(payment)
  return {
    __typename: 'OpenapiPaymentTillbookPaymentListDetailView',
    id,
    amount,
    currency,
    created,
    created_ts: timestamp,
    description,
    display_status: displayStatusOf(payment),
    customer_id: customerId,
    customer_name: customer?.name ?? null,
    customer_email: customer?.email ?? null,
    customer_deleted: customerId !== null && !customer,
    guest_customer_id: isGuest ? guestIdOf(payment) : null,
    guest_customer_name: isGuest ? payer.name : null,
    guest_customer_email: isGuest ? payer.email : null,
    source_name: payer.name,
  }
}
