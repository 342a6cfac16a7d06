/*
 * Tests the invoice status rules as a table: each row gives some invoice fields, the expected
 * status, and the label and type of its badge. Rows are put together from shared partial invoices,
 * and those that combine several conditions pin down which check wins. A second test covers
 * telling previews from other invoices.
 */
import { createTestIntl } from '@wisp/intl/createTestIntl'
import { getFullInvoiceStatus, getInvoiceBadge, type InvoiceState, isUpcomingInvoice } from './invoiceStatus'

const intl = createTestIntl()
/**
 * Invoice times are Unix seconds, so `past` and `ahead` lie one hour either side of the moment the
 * file loads.
 */
const past = Date.now() / 1000 - 3600
const ahead = Date.now() / 1000 + 3600
const sent = { status: 'open', collectionMethod: 'send_invoice' }
const tried = { status: 'open', collectionMethod: 'charge_automatically', attempted: true }
/**
 * 500 paid and 200 left: both must be above zero to count as partly paid.
 */
const half = { hasPartialPayments: true, amountPaid: 500, amountRemaining: 200 }
/**
 * A reminder still ahead gets past the early `payment_pending` check, so the method types decide:
 * `sepa_debit` is still pending, `card` has failed.
 */
const reminded = { ...tried, paymentPending: true, sendNextConfirmationReminderAt: ahead }
const instalments = (...rows: [number | null, string][]) => ({
  amountsDue: rows.map(([dueDate, status]) => ({ dueDate, status })),
})

// Instalments override the invoice's own date in both directions: an open one in the past makes an
// invoice due in an hour `past_due`, while a paid one and an undated one leave an invoice with a
// past date `open`.
test.each([
  [{ status: 'void', paid: true }, 'void', 'Void', 'neutral'],
  [{ paid: true, ...half }, 'partially_paid_with_forgiveness', undefined, undefined],
  [{ paid: true, amountPaid: 500, amountRemaining: 0 }, 'paid', 'Paid', 'positive'],
  [{ status: 'draft', paymentPending: true }, 'payment_pending', 'Payment pending', 'neutral'],
  [{ status: 'draft' }, 'unscheduled_draft', 'Draft', 'neutral'],
  [{ status: 'draft', autoAdvance: true }, 'scheduled_draft', 'Draft', 'neutral'],
  [{ status: 'uncollectible' }, 'forgiven', 'Uncollectible', 'neutral'],
  [{ ...sent, dueDate: past, scheduledPayment: {} }, 'non_sub_payment_scheduled', 'Scheduled', 'neutral'],
  [{ ...sent, ...half, dueDate: ahead }, 'partially_paid', 'Partially paid', 'info'],
  [{ ...tried, ...half, dueDate: past }, 'partially_paid', 'Partially paid', 'info'],
  [{ ...sent, ...half, dueDate: past }, 'past_due', 'Past due', 'negative'],
  [{ ...sent, dueDate: null }, 'open', 'Open', 'info'],
  [{ ...sent, dueDate: ahead, ...instalments([past, 'open']) }, 'past_due', 'Past due', 'negative'],
  [{ ...sent, dueDate: past, ...instalments([past, 'paid'], [null, 'open']) }, 'open', 'Open', 'info'],
  [{ ...tried, attempted: false }, 'payment_scheduled', 'Open', 'info'],
  [{ ...tried, subscriptionStatus: 'incomplete', nextPaymentAttempt: ahead }, 'open', 'Open', 'info'],
  [{ ...tried, nextPaymentAttempt: ahead }, 'retrying', 'Retrying', 'negative'],
  [
    { ...tried, paymentIntent: { nextAction: { type: 'boleto_display_details' } } },
    'payment_pending',
    'Payment pending',
    'neutral',
  ],
  [
    { ...reminded, finalizedPaymentMethodTypes: ['sepa_debit'] },
    'payment_pending',
    'Payment pending',
    'neutral',
  ],
  [{ ...reminded, finalizedPaymentMethodTypes: ['card'] }, 'payment_failed', 'Payment failed', 'negative'],
])('the status and badge of invoice %#', (fields, status, label, type) => {
  // The rows hold only the fields that matter to their case, hence the cast.
  const invoice = fields as InvoiceState
  const fullStatus = getFullInvoiceStatus(invoice)
  const badge = getInvoiceBadge(fullStatus, intl)
  // A status without a badge yields null, so its label and type are expected as undefined.
  expect([fullStatus, badge?.label, badge?.type]).toEqual([status, label, type])
})

test('a preview is told by its type or its id', () => {
  const invoices = [{ __typename: 'OpenapiUpcomingInvoice' }, { id: 'upcoming_in_1' }, { id: 'in_1' }, null]
  expect(invoices.map(isUpcomingInvoice)).toEqual([true, true, false, false])
})
