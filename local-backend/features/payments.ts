import type {
  OpenapiGetAjaxPaymentIntentsWithLegacyChargesInput,
  OpenapiPaymentTillbookPaymentListDetailView,
} from '@contracts/v1.generated'
import { type Feature, get, post } from '../api/endpoints'
import { missing, ApiError } from '../api/errors'
import { isInRange, pageAfter } from '../api/lists'
import { rightsOf } from '../auth/rights'
import { type Payment, refundedOf } from '../ledger/ledger'
import { displayStatusOf, isInFilter } from '../ledger/paymentStatus'
import { isRefundable, refund } from '../ledger/refund'
import { addReceiptPages } from '../pages/receipt'
import { isHighRisk } from '../reports/figures'
import { guestIdOf, guestRecord } from './customerRecords'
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
      const cursor = Number(input.starting_after_ts || Infinity)
      const rows = ledger.payments
        .filter((payment) => matchesFilters(payment, input))
        .map(listRow)
        .filter(({ created_ts }) => (created_ts ?? 0) < cursor)
      const limit = input.limit ?? 10
      return {
        __typename: 'OpenapiGetAjaxPaymentIntentsWithLegacyCharges',
        data: rows.slice(0, limit),
        has_more: rows.length > limit,
      }
    }),
    get('/v1/payment_intents/:intent', ({ intent }, caller) =>
      paymentIntentRecord(
        caller,
        find(caller.ledger.payments, 'payment_intent', ({ id }) => id === intent),
      ),
    ),
    get('/v1/charges/:charge', ({ charge }, caller) =>
      chargeRecord(caller, findCharge(caller.ledger.payments, charge)),
    ),
    get('/v1/payment_records/:id', ({ id: wanted }, { ledger }) =>
      paymentRecord(find(ledger.payments, 'payment_record', ({ id }) => id.replace('pi_', 'pr_') === wanted)),
    ),
    get('/ajax/guest_customer_for_payment', (input, { ledger, testMode }) => {
      const { payment_intent: intent, charge } = input
      const isMeant = (payment: Payment) => payment.id === intent || payment.chargeId === charge
      const payment = ledger.payments.find((known) => !known.customerId && isMeant(known))
      if (payment) return guestRecord(ledger, payment, testMode)
      throw new ApiError(404, { code: 'guest_customer_not_found', message: 'This payment has no guest.' })
    }),
    get('/v1/disputes', (input, caller) => {
      const known = caller.ledger.payments
        .flatMap((payment) => (payment.dispute ? [disputeRecord(caller, payment, payment.dispute)] : []))
        .filter(({ created }) => isInRange(created, input.created))
        .sort((one, other) => other.created - one.created)
      const { page, has_more } = pageAfter(known, input)
      return { __typename: 'OpenapiGetV1Disputes', data: page, has_more }
    }),
    get('/v1/disputes/:dispute', ({ dispute: id }, caller) => {
      const payment = find(caller.ledger.payments, 'dispute', ({ dispute }) => dispute?.id === id)
      if (!payment.dispute) throw missing('dispute')
      return disputeRecord(caller, payment, payment.dispute)
    }),
    post('/v1/refunds', (input, caller) => {
      const { ledger, business, roles } = caller
      if (!rightsOf(business, roles).includes('charge_refund')) {
        throw new ApiError(403, { code: 'forbidden', message: 'You may not refund payments.' })
      }
      const payment = findCharge(ledger.payments, input.charge)
      const left = payment.amount - refundedOf(payment)
      const amount = input.amount ?? left
      if (!isRefundable(payment)) {
        throw new ApiError(400, {
          code: 'charge_already_refunded',
          message: 'This payment cannot be refunded.',
        })
      }
      if (!Number.isInteger(amount) || amount <= 0 || amount > left) {
        throw new ApiError(400, {
          code: 'amount_invalid',
          message: 'Refund amount is greater than what is left of the payment.',
        })
      }
      return refundRecord(caller, payment, refund(ledger, payment, amount, input.reason || null))
    }),
  ],
}

function find(payments: Payment[], what: string, isMeant: (payment: Payment) => boolean): Payment {
  const payment = payments.find(isMeant)
  if (!payment) throw missing(what)
  return payment
}

const findCharge = (payments: Payment[], charge: string) =>
  find(payments, 'charge', (payment) => payment.chargeId === charge && hasCharge(payment))

function matchesFilters(
  payment: Payment,
  input: OpenapiGetAjaxPaymentIntentsWithLegacyChargesInput,
): boolean {
  const { status, customer, guest_customer: guest, risk } = input
  if (customer && payment.customerId !== customer) return false
  if (guest && (payment.customerId || guestIdOf(payment) !== guest)) return false
  if (status && !status.some((filter) => isInFilter(payment, filter))) return false
  if (risk === 'elevated' && !isHighRisk(payment)) return false
  return isInRange(payment.created, input.created)
}

function listRow(
  payment: Payment,
  index: number,
  all: Payment[],
): OpenapiPaymentTillbookPaymentListDetailView {
  const { id, amount, currency, created, description, customerId, payer } = payment
  // Two payments of one second still come one after the other.
  let rank = 0
  while (all[index + rank + 1]?.created === created) rank++
  return {
    __typename: 'OpenapiPaymentTillbookPaymentListDetailView',
    id,
    amount,
    currency,
    created,
    created_ts: created * 1000 + rank,
    description,
    display_status: displayStatusOf(payment),
    customer_id: customerId,
    customer_name: customerId && payer.name,
    customer_email: customerId && payer.email,
    customer_deleted: false,
    guest_customer_id: customerId ? null : guestIdOf(payment),
    guest_customer_name: customerId ? null : payer.name,
    guest_customer_email: customerId ? null : payer.email,
    source_name: payer.name,
  }
}
