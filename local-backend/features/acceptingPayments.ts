/*
 * Creates, confirms and cancels payment intents, and issues invoices that such payments can
 * settle. Creating books an incomplete payment in the ledger; confirming picks a card or check,
 * sets the status and fee, and credits an invoice if one was attached. The link between payment
 * and invoice lives in per-ledger state from the attach call until `confirm` reads it, so
 * attaching has to come first. Handlers check before they change anything, except that a declined
 * card is recorded on the payment before the error is thrown.
 */
import type { OpenapiPostV1PaymentIntentsIntentConfirmInput as ConfirmInput } from '@contracts/v1.generated'
import { currentTime, day, startOfUtcDay } from '../calendar'
import { type Caller, lendCaller } from '../api/caller'
import { type Feature, post } from '../api/endpoints'
import { invalidParameter, missing, refusal } from '../api/errors'
import { requireRight } from '../auth/rights'
import { cardPayments, outside, type Payment } from '../ledger/entries'
import { exchange } from '../ledger/exchangeRates'
import { book, entriesOf, newId, stateOf } from '../ledger/ledger'
import { feeOfPayment } from '../ledger/payments'
import { amountRemainingOf, type Invoice, invoicesOf, markPaid, nextInvoiceNumber } from '../seed/invoices'
import { requireApproval } from './approvals'
import { findCustomer, isEmailAddress } from './customerRecords'
import { depositCheck } from './paperChecks'
import { invoiceRecord, paymentIntentRecord } from './paymentRecords'
import { cardDeclined, readTestCard } from './testCards'

/**
 * Both limits are in minor units and apply to the amount as entered, before any conversion: 50 is
 * 0.50 in dollars, but 50 whole yen.
 */
const smallestAmount = 50
const largestAmount = 999_999_99

/** Takes payments. A payment is on the books from the moment its intent is created, as incomplete. */
export const acceptingPayments: Feature = {
  rest: [
    post('/v1/payment_intents', (input, caller) => {
      requireRight(caller, 'payment_intent_write')
      const currency = input.currency.toLowerCase()
      const { amount } = input
      requireAmount(amount)
      const customer = input.customer ? findCustomer(caller.ledger, input.customer) : null
      // An approval request is recognised by this text, as a new payment has no id yet. Customer,
      // amount and currency together stand for it, so repeating the same request while one awaits
      // approval is a conflict. Without a customer the first part is empty.
      const subject = [input.customer, amount, currency].join(' ')
      const { ledger } = caller
      const isOwnCurrency = currency === ledger.currency
      // What the business receives, in the ledger's currency. Approval thresholds are compared
      // with this figure, so 10,000 yen count as their converted value and not as 10,000 cents.
      const received = isOwnCurrency ? amount : exchange(amount, currency, ledger.currency)
      // This has to precede `book`: it throws when a rule applies, and a payment held back must
      // leave nothing in the ledger.
      requireApproval(caller, { action: 'payment', subject, amount: received })

      const now = currentTime()
      // The entry keeps the amount the customer pays and, for a foreign currency only, the
      // converted one beside it. The money becomes available at midnight UTC two days after the
      // day of creation: a payment made at 18:00 UTC on the 15th is available from 00:00 UTC on
      // the 17th. The kind is the first listed type that `readKind` recognises, so `['card',
      // 'check_scan']` gives `check_scan`.
      const payment = book(ledger, {
        type: 'payment',
        created: now,
        status: 'incomplete',
        from: outside('customer', customer?.id),
        to: cardPayments,
        amount,
        currency,
        converted: isOwnCurrency ? null : { amount: received, currency: ledger.currency },
        availableOn: startOfUtcDay(now) + 2 * day,
        chargeId: newId('ch'),
        customerId: customer?.id ?? null,
        payer: customer ?? { name: '', email: null },
        method: unknownMethod,
        kind: input.payment_method_types?.map(readKind).find((kind) => kind !== undefined),
        description: input.description ?? '',
        risk: 'normal',
        declineCode: null,
      })
      // A decline throws from here after the booking, so the payment stays in the ledger as failed
      // and the caller gets the error instead of a record with a secret.
      if (input.confirm) confirm(caller, payment, { ...input, intent: payment.id })
      // Whoever has the secret may confirm this payment: the payment sheet has no session.
      const secret = lendCaller(caller, `${payment.id}_${newId('secret')}`)
      return { ...paymentIntentRecord(caller, payment), client_secret: secret }
    }),
    post('/v1/payment_intents/:intent/confirm', (input, caller) => {
      const payment = findOpenIntent(caller, input.intent)
      confirm(caller, payment, input)
      return paymentIntentRecord(caller, payment)
    }),
    post('/v1/payment_intents/:intent/cancel', (input, caller) => {
      const payment = findOpenIntent(caller, input.intent)
      // Cancelling is final: `findOpenIntent` accepts only incomplete and failed payments, so no
      // later call can confirm or attach this one.
      payment.status = 'canceled'
      return paymentIntentRecord(caller, payment)
    }),
    post('/ajax/invoices/create_invoice_payment', (input, caller) => {
      requireRight(caller, 'payment_intent_write')
      const { ledger } = caller
      requireAmount(input.amount)
      // Zero is allowed and makes the invoice due at the moment it is created.
      if (input.days_until_due < 0) throw invalidParameter('The due date must not be in the past.')
      const customer = findCustomer(ledger, input.customer)
      if (!customer.email) {
        throw refusal('missing_customer_email', 'This customer has no email address to send the invoice to.')
      }
      const now = currentTime()
      const invoices = invoicesOf(ledger)
      const invoice: Invoice = {
        id: newId('in'),
        currency: input.currency.toLowerCase(),
        created: now,
        number: nextInvoiceNumber(ledger),
        customerId: customer.id,
        status: 'open',
        dueDate: now + input.days_until_due * day,
        lines: [{ description: input.description || 'Payment', quantity: 1, amount: input.amount }],
        payments: [],
      }
      // The newest invoice goes to the front of the list.
      invoices.unshift(invoice)
      return invoiceRecord(caller, invoice)
    }),
    post('/v1/invoices/:invoice/attach_payment', (input, caller) => {
      const invoice = invoicesOf(caller.ledger).find(({ id }) => id === input.invoice)
      if (!invoice) throw missing('invoice')
      const payment = findOpenIntent(caller, input.payment_intent)
      if (invoice.status !== 'open') throw refusal('invoice_not_open', 'This invoice is not open.')
      // A payment may equal the remainder but not exceed it: with 100.00 left, 100.00 is accepted
      // and 100.01 is refused.
      if (payment.amount > amountRemainingOf(invoice)) {
        throw refusal('amount_too_large', 'This is more than what remains to be paid.')
      }
      // Only the link is stored here; the invoice is credited when the payment succeeds. A payment
      // has one invoice at a time, so attaching it again replaces the earlier link.
      attachedInvoicesOf(caller).set(payment.id, invoice)
      return invoiceRecord(caller, invoice)
    }),
    post('/ajax/emails/resend_receipt', (input, caller) => {
      requireRight(caller, 'resend_email_receipt')
      // The input names a charge, so the search compares `chargeId` and not the payment's own id.
      const payment = entriesOf(caller.ledger, 'payment').find(({ chargeId }) => chargeId === input.charge)
      if (!payment) throw missing('charge')
      const [address] = input.email_to
      // The first test is needed because `every` is true for an empty list. One bad address
      // refuses the whole request, though only the first address is kept on the payment.
      if (!address || !input.email_to.every(isEmailAddress)) {
        throw refusal('bad_request', 'This is not an email address.')
      }
      payment.receiptEmail = address
      return { __typename: 'OpenapiEmptyKelmor', dummyFieldDoNotUse: null }
    }),
  ],
}

export function requireAmount(amount: number): void {
  // This goes first because `NaN` would pass both comparisons below; it also turns away fractions
  // such as 12.5 and infinite values.
  if (!Number.isInteger(amount)) throw invalidParameter('The amount must be in whole minor units.')
  if (amount < smallestAmount) {
    throw refusal('amount_too_small', 'The amount is too small: the smallest is 0.50.')
  }
  if (amount > largestAmount) {
    throw refusal('amount_too_large', 'The amount is too large: the largest is 999,999.99.')
  }
}

/** Until a payment is confirmed, nobody knows what it will be paid with. */
const unknownMethod: Payment['method'] = {
  id: '',
  brand: 'visa',
  last4: '',
  expMonth: 1,
  expYear: 2000,
  funding: 'credit',
  country: 'US',
  fingerprint: '',
  wallet: null,
}

/**
 * Other types, `card` among them, give undefined, which lets the search at creation skip them and
 * leaves the payment without a kind if none is recognised.
 */
const readKind = (type: string): Payment['kind'] =>
  type === 'card_present' || type === 'check_scan' ? type : undefined

/** The invoices that unfinished payments will pay. */
const attachedInvoicesOf = ({ ledger }: Caller) =>
  stateOf(ledger, 'attachedInvoices', () => new Map<string, Invoice>())

/** A declined payment is open: another card may follow. */
function findOpenIntent({ ledger }: Caller, id: string): Payment {
  // The search covers only the caller's ledger, so an id from another ledger is reported as
  // missing.
  const payment = entriesOf(ledger, 'payment').find((known) => known.id === id)
  if (!payment) throw missing('payment_intent')
  if (payment.status === 'incomplete' || payment.status === 'failed') return payment
  throw refusal('payment_intent_unexpected_state', `This payment is ${payment.status} already.`)
}

/**
 * Settles an open payment or throws. It does not check the payment's status itself: callers pass
 * one that is new or comes from `findOpenIntent`, without which a second confirmation would add
 * the payment to its invoice twice.
 */
function confirm(caller: Caller, payment: Payment, input: ConfirmInput): void {
  const data = input.payment_method_data
  if (data?.type === 'check_scan') {
    // If the deposit throws, the assignment and everything after it are skipped, so the payment
    // keeps its status and stays open.
    payment.method = depositCheck(caller.ledger, data.check_scan?.token, payment)
  } else {
    // A card number given as `card_present` data takes precedence over `payment_method`.
    const card = readTestCard(data?.card_present?.number ?? input.payment_method)
    if (!card) throw invalidParameter('Invalid payment_method: expected a test card.')
    if (card.method.brand === 'interac') {
      // This check precedes every assignment, so a refused card leaves the payment as it was and
      // another can be tried.
      if (payment.currency !== 'cad') throw refusal('card_not_supported', 'This card pays only in CAD.')
      payment.kind = 'interac_present'
    }
    // The card is recorded even when it declines, so the failed payment shows what was tried. An
    // accepted card then overwrites both the method and the decline code of an earlier attempt.
    payment.method = card.method
    payment.declineCode = card.declineCode
    if (card.declineCode) {
      // The status must be set before the throw: the error ends the request, but the payment
      // remains in the ledger as failed and can be confirmed again.
      payment.status = 'failed'
      throw cardDeclined(card.declineCode)
    }
  }
  payment.status = 'succeeded'
  // The fee is based on what the business receives: for 10,000 yen converted to 6,700 cents it is
  // 224 cents. Without a conversion the original amount is used.
  payment.fee = feeOfPayment(payment.converted?.amount ?? payment.amount)

  const invoice = attachedInvoicesOf(caller).get(payment.id)
  if (!invoice) return
  // The payment joins the invoice before the remainder is computed, so that it counts. An invoice
  // of 100.00 paid with 40.00 has 60.00 left and stays open; a payment of the full remainder
  // brings it to zero and marks it paid.
  invoice.payments.push(payment)
  if (amountRemainingOf(invoice) <= 0) markPaid(invoice)
}
