/*
 * Pins down the decisions behind payment details: how names are derived, how declines are
 * explained, and when refunds, customer assignment and receipts are possible. The functions under
 * test are called directly with small hand-made records, so no screen is rendered. The tables vary
 * one condition at a time from a passing base case, which shows the condition that flips the
 * result.
 */
import { AppLogger } from '@/observability/AppLogger'
import { getIntlSource } from '@/ui/records/payment/paymentMethodNames'
import type { PaymentCharge } from '@/ui/records/payment/queries/paymentTypes'
import { getSendReceiptParams } from '@/ui/records/payment/useSendReceiptParams'
import { createTestIntl } from '@wisp/intl/createTestIntl'
import { getDeclinedMessage } from './getDeclinedMessage'
import { getDisputeStatusLabel, getProperCardName } from './paymentLabels'
import { canAssignPaymentIntentCustomer, canRefund, isExpandedInvoice } from './paymentRules'

const intl = createTestIntl()

test('names without a table entry are derived from their identifier', () => {
  // Only 'amex' is in the table. 'constructor' is a property that plain objects inherit, so a bare
  // property read would find a function there instead of falling back to the formatted name.
  expect(['amex', 'cartes_BANCAIRES', 'constructor'].map(getProperCardName)).toEqual([
    'American Express',
    'Cartes Bancaires',
    'Constructor',
  ])
  expect(['card_present', 'sepa_debit'].map((type) => getIntlSource(intl, type))).toEqual([
    'Card Present',
    'SEPA Direct Debit',
  ])
})

/**
 * Builds a card charge that the issuer declined; only the reason, issuer and seller message vary
 * between cases.
 */
const declined = (reason: string | null, issuer: string | null, sellerMessage: string | null = null) => ({
  outcome: { type: 'issuer_declined', reason, sellerMessage },
  paymentMethodDetails: {
    type: 'card',
    card: { brand: 'visa', last4: '4242', issuer, expMonth: 1, expYear: 2030 },
    cardPresent: null,
  },
})

test.each<[PaymentCharge, RegExp]>([
  [declined('do_not_honor', 'Hudson'), /did not provide any other information.* Hudson/],
  [declined('insufficient_funds', 'Hudson'), /decline code insufficient_funds\.$/],
  [declined('generic_decline', null, 'Ask the bank.'), /^Ask the bank.$/],
  [declined('G17', null), /^Tell the customer to try again/],
  [{ outcome: { type: 'authorized', reason: 'do_not_honor', sellerMessage: 'Fine' } }, /^null$/],
])('%j is explained as %s', (charge, text) => {
  // String turns a null result into 'null', which lets the authorized charge share the table: it
  // has a reason and a message but must yield no explanation.
  expect(String(getDeclinedMessage(intl, charge))).toMatch(text)
})

const paid: PaymentCharge = { status: 'succeeded', amount: 1000, amountRefunded: 0 }
const dispute = { id: 'dp_1', status: 'lost', amount: 1, currency: 'usd', isChargeRefundable: false }

// A refund of 400 out of 1000 leaves 600 to return, so it passes, while 1000 out of 1000 does not.
// Null flags pass too, since only an explicit false blocks.
test.each<[boolean, PaymentCharge | null]>([
  [true, paid],
  [true, { ...paid, captured: false }],
  [true, { ...paid, amountRefunded: 400 }],
  [true, { ...paid, refundable: null, dispute: { ...dispute, isChargeRefundable: null } }],
  [false, null],
  [false, { ...paid, status: 'failed' }],
  [false, { ...paid, amountRefunded: 1000, refunded: true }],
  [false, { ...paid, disputed: true }],
  [false, { ...paid, fraudDetails: { zorvakReport: 'fraudulent' } }],
  [false, { ...paid, refundable: false }],
  [false, { ...paid, dispute }],
])('it is %s that %j can be refunded', (isRefundable, charge) => {
  expect(canRefund(charge)).toBe(isRefundable)
})

test('a customer can be added only where there never was one', () => {
  const intent = { id: 'pi_1', customer: null }
  const deleted = { id: 'pi_1', customer: { deleted: true } }
  expect(canAssignPaymentIntentCustomer(intent, true, true)).toBe(true)
  // A deleted customer is still an object, so it fails the strict comparison with null.
  expect(canAssignPaymentIntentCustomer(deleted, true, true)).toBe(false)
  expect(canAssignPaymentIntentCustomer(intent, false, true)).toBe(false)
  expect(canAssignPaymentIntentCustomer(intent, true, true, true)).toBe(false)
  // Only the id differs here: the 'ch_' prefix marks a charge, not an intent.
  expect(canAssignPaymentIntentCustomer({ ...intent, id: 'ch_1' }, true, true)).toBe(false)
})

test('a receipt is sent for the charge, or for the intent if the user only has that permission', () => {
  const everything = ['resend_email_receipt', 'payment_intent_write']
  const charge = { paymentType: 'charge', paymentId: 'ch_1' }
  const intent = { paymentType: 'paymentIntent', paymentId: 'pi_1' }
  expect(getSendReceiptParams(everything, 'https://receipt', 'ch_1', 'pi_1')).toEqual(charge)
  // Dropping the first entry leaves just 'payment_intent_write', which moves the receipt from the
  // charge to the intent.
  expect(getSendReceiptParams(everything.slice(1), 'https://receipt', 'ch_1', 'pi_1')).toEqual(intent)
  expect(getSendReceiptParams(everything, null, 'ch_1', 'pi_1')).toBeNull()
  expect(getSendReceiptParams([], 'https://receipt', 'ch_1', 'pi_1')).toBeNull()
})

test('an invoice that is only an id is not expanded, and an unknown dispute status is shown as is', () => {
  // The spy keeps the expected error out of the real logger and records the call for the last
  // assertion.
  const error = jest.spyOn(AppLogger, 'error').mockImplementation()
  expect(isExpandedInvoice('in_1')).toBe(false)
  expect(isExpandedInvoice({ id: 'in_1', total: 0, currency: 'usd', created: 1 })).toBe(true)
  expect(getDisputeStatusLabel(intl, 'won')).toBe('Won')
  expect(getDisputeStatusLabel(intl, 'escalated')).toBe('escalated')
  expect(error).toHaveBeenCalledWith('Unknown dispute status: escalated')
})
