/*
 * Covers how charges, payment intents and payment records become one display status. Most cases
 * are table rows that pair the expected status with the smallest input that produces it. Several
 * rows deliberately satisfy two rules at once, so they pin down the order of the rules as well as
 * the rules themselves.
 */
import { AppLogger } from '@/observability/AppLogger'
import type { PaymentCharge, PaymentRecord } from '../queries/paymentTypes'
import { getPaymentRecordStatus } from './getPaymentRecordStatus'
import { getPaymentStatus } from './getPaymentStatus'
import { getPaymentRecordAmount, getPaymentRecordCurrency } from './paymentRecordAmount'

type NewestRefund = { status?: string; type?: string }

/**
 * By default this builds an ordinary refund that has succeeded, so a row names only the field that
 * matters to it. A single entry is enough, because the status rules read just the first refund in
 * the list.
 */
const refunds = ({ status = 'succeeded', type = 'refund' }: NewestRefund = {}) => {
  const newest = { id: 're_1', amount: 1, status, destinationDetails: { id: null, card: { id: null, type } } }
  return { refunds: { data: [newest] } }
}
const outcome = (type: string) => ({ outcome: { type, sellerMessage: null, reason: null } })
const warning = { earlyFraudWarning: { id: 'issfr_1', fraudType: null, actionable: true } }
const whole = { amount: 1000, amountRefunded: 1000, refunded: true }
/**
 * Leaves out the refunded flag, so the status has to come from comparing the amounts: 400 of 1000
 * is a partial refund.
 */
const part = { amount: 1000, amountRefunded: 400, captured: true }

// Blocked wins over refunded, an early fraud warning over a dispute, and a dispute over a refund.
// An uncaptured charge stays uncaptured even with 400 refunded. With the refunded flag false, 1000
// of 1000 is not a partial refund either, so that row ends as succeeded.
test.each<[string, PaymentCharge]>([
  ['rerouted', outcome('rerouted')],
  ['blocked', { ...outcome('blocked'), refunded: true }],
  ['early_fraud_warning', { ...warning, disputed: true }],
  ['disputed', { disputed: true, refunded: true }],
  ['pending_refund', { ...whole, ...refunds({ status: 'pending' }) }],
  ['refund_needs_response', { ...whole, ...refunds({ status: 'requires_action' }) }],
  ['reversed', { ...whole, ...refunds({ type: 'reversal' }) }],
  ['refunded', whole],
  ['failed', { failureCode: 'card_declined' }],
  ['pending', { amount: 1000, captured: true, status: 'pending' }],
  ['uncaptured', { ...part, captured: false }],
  ['failed', { amount: 1000, captured: true, status: 'failed' }],
  ['succeeded', { amount: 1000, captured: true, status: 'succeeded' }],
  ['succeeded', { ...whole, refunded: false, captured: true }],
  ['pending_refund', { ...part, ...refunds({ status: 'pending' }) }],
  ['partially_reversed', { ...part, ...refunds({ type: 'reversal' }) }],
  ['partially_refunded', { ...part, ...refunds() }],
])('a payment is %s when its charge says %j', (status, charge) => {
  expect(getPaymentStatus({ charge })).toBe(status)
  // The same charge inside an intent must give the same result, so the intent's own succeeded
  // status may not override it.
  expect(getPaymentStatus({ paymentIntent: { status: 'succeeded', latestCharge: charge } })).toBe(status)
})

test('a payment without a charge is incomplete until it is canceled', () => {
  expect(getPaymentStatus({})).toBe('incomplete')
  expect(getPaymentStatus({ paymentIntent: { status: 'requires_payment_method' } })).toBe('incomplete')
  expect(getPaymentStatus({ paymentIntent: { status: 'canceled' } })).toBe('canceled')
})

const of = (value: number) => ({ value, currency: 'usd' })

// A disputed amount of 1 is enough to outrank a refund of 500. In the pending row, 1000 is
// authorized and nothing guaranteed yet.
test.each<[string, PaymentRecord]>([
  ['lost', { amountDisputed: of(1), amountRefunded: of(500) }],
  ['refunded', { amountGuaranteed: of(500), amountRefunded: of(500) }],
  ['partially_refunded', { amountGuaranteed: of(500), amountRefunded: of(200) }],
  ['canceled', { amountRequested: of(500), amountCanceled: of(500) }],
  ['failed', { amount: of(500), amountFailed: of(500) }],
  ['partially_captured', { amount: of(1000), amountGuaranteed: of(600) }],
  ['pending', { amountRequested: of(1000), amountAuthorized: of(1000) }],
  ['uncaptured', { amountRequested: of(1000) }],
  ['succeeded', { amount: of(1000), amountGuaranteed: of(1000) }],
])('a payment record is %s with the amounts %j', (status, paymentRecord) => {
  expect(getPaymentStatus({ paymentRecord })).toBe(status)
})

test('a payment record without any amount is logged, and a missing amount falls back to the requested one', () => {
  const warn = jest.spyOn(AppLogger, 'warn').mockImplementation()
  expect(getPaymentRecordStatus({ id: 'pr_1' })).toBe('succeeded')
  expect(warn).toHaveBeenCalledWith('Unable to compute status for PaymentRecord with id ', 'pr_1')

  const record = { amount: null, amountRequested: of(700) }
  expect([getPaymentRecordAmount(record), getPaymentRecordCurrency(record)]).toEqual([700, 'usd'])
})
