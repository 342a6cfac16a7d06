import type { OpenapiPaymentTillbookPaymentListDetailView } from '@contracts/v1.generated'
import { type Feature, get, type Input, missing, post, Refusal } from '../api/answers'
import { isCreatedIn, pageAfter } from '../api/pageAfter'
import { numberOf, textOf } from '../api/parameters'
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
    get(
      '/ajax/payment_intents_with_legacy_charges',
      'ajaxPaymentIntentsWithLegacyCharges',
      (input, { ledger }) => {
        const cursor = numberOf(input, 'starting_after_ts') ?? Infinity
        const rows = ledger.payments
          .filter((payment) => isAskedFor(payment, input))
          .map(listRow)
          .filter(({ created_ts }) => (created_ts ?? 0) < cursor)
        const limit = numberOf(input, 'limit') ?? 10
        return {
          __typename: 'OpenapiGetAjaxPaymentIntentsWithLegacyCharges',
          data: rows.slice(0, limit),
          has_more: rows.length > limit,
        }
      },
    ),
    get('/v1/payment_intents/:intent', 'v1PaymentIntentsIntent', ({ intent }, asker) =>
      paymentIntentRecord(
        asker,
        find(asker.ledger.payments, 'payment_intent', ({ id }) => id === intent),
      ),
    ),
    get('/v1/charges/:charge', 'v1ChargesCharge', ({ charge }, asker) =>
      chargeRecord(asker, findCharge(asker.ledger.payments, charge)),
    ),
    get('/v1/payment_records/:id', 'v1PaymentRecordsId', ({ id: wanted }, { ledger }) =>
      paymentRecord(find(ledger.payments, 'payment_record', ({ id }) => id.replace('pi_', 'pr_') === wanted)),
    ),
    get('/ajax/guest_customer_for_payment', 'ajaxGuestCustomerForPayment', (input, { ledger, testMode }) => {
      const { payment_intent: intent, charge } = input
      const isMeant = (payment: Payment) => payment.id === intent || payment.chargeId === charge
      const payment = ledger.payments.find((known) => !known.customerId && isMeant(known))
      if (payment) return guestRecord(ledger, payment, testMode)
      throw new Refusal(404, { code: 'guest_customer_not_found', message: 'This payment has no guest.' })
    }),
    get('/v1/disputes', 'v1Disputes', (input, asker) => {
      const known = asker.ledger.payments
        .flatMap((payment) => (payment.dispute ? [disputeRecord(asker, payment, payment.dispute)] : []))
        .filter(({ created }) => isCreatedIn(created, input))
        .sort((one, other) => other.created - one.created)
      const { page, has_more } = pageAfter(known, input)
      return { __typename: 'OpenapiGetV1Disputes', data: page, has_more }
    }),
    get('/v1/disputes/:dispute', 'v1DisputesDispute', ({ dispute: id }, asker) => {
      const payment = find(asker.ledger.payments, 'dispute', ({ dispute }) => dispute?.id === id)
      if (!payment.dispute) throw missing('dispute')
      return disputeRecord(asker, payment, payment.dispute)
    }),
    post('/v1/refunds', 'v1Refunds', (input, asker) => {
      const { ledger, business, roles } = asker
      if (!rightsOf(business, roles).includes('charge_refund')) {
        throw new Refusal(403, { code: 'forbidden', message: 'You may not refund payments.' })
      }
      const payment = findCharge(ledger.payments, input['charge'])
      const left = payment.amount - refundedOf(payment)
      const amount = numberOf(input, 'amount') ?? left
      if (!isRefundable(payment)) {
        throw new Refusal(400, {
          code: 'charge_already_refunded',
          message: 'This payment cannot be refunded.',
        })
      }
      if (!Number.isInteger(amount) || amount <= 0 || amount > left) {
        throw new Refusal(400, {
          code: 'amount_invalid',
          message: 'Refund amount is greater than what is left of the payment.',
        })
      }
      return refundRecord(asker, payment, refund(ledger, payment, amount, textOf(input, 'reason') ?? null))
    }),
  ],
}

function find(payments: Payment[], what: string, isMeant: (payment: Payment) => boolean): Payment {
  const payment = payments.find(isMeant)
  if (!payment) throw missing(what)
  return payment
}

const findCharge = (payments: Payment[], charge: unknown) =>
  find(payments, 'charge', (payment) => payment.chargeId === charge && hasCharge(payment))

function isAskedFor(payment: Payment, input: Input): boolean {
  const { status, customer, guest_customer: guest, risk } = input
  if (customer && payment.customerId !== customer) return false
  if (guest && (payment.customerId || guestIdOf(payment) !== guest)) return false
  if (Array.isArray(status) && !status.some((filter) => isInFilter(payment, String(filter)))) return false
  if (risk === 'elevated' && !isHighRisk(payment)) return false
  return isCreatedIn(payment.created, input)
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
