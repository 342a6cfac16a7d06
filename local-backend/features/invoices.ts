/*
 * Serves the invoice endpoints: lists, single invoices and their payments, the actions that change
 * an invoice, and the preview of an upcoming one. The actions start with `findForChange`, which
 * checks the caller's right, then that the invoice exists, then its status, before anything is
 * touched. They then write to the invoice object they were given, and answer with its fresh record
 * from `invoiceRecord`. A preview takes the same way out, but its invoice is built for the one
 * answer and is not added to the ledger's list here.
 */
import type { Caller } from '../api/caller'
import { type Feature, get, post } from '../api/endpoints'
import { invalidParameter, missing, refusal } from '../api/errors'
import { isInRange, pageAfter } from '../api/lists'
import { requireRight } from '../auth/rights'
import { currentTime } from '../calendar'
import { addInvoicePages } from '../pages/invoice'
import { amountRemainingOf, type Invoice, invoicesOf, linesOf, markPaid, totalOf } from '../seed/invoices'
import { subscriptionsOf } from '../seed/subscriptions'
import { chargeCustomer } from './chargeCustomer'
import { findCustomer } from './customerRecords'
import { invoicePaymentIdOf, invoicePaymentRecord, isPastDue } from './invoiceRecords'
import { invoiceRecord } from './paymentRecords'
import { currentPeriodOf, statusOf } from './subscriptionRecords'
import { readSubscriptionItems } from './subscriptions'

export const invoices: Feature = {
  pages: addInvoicePages,
  rest: [
    get('/v1/invoices', (input, caller) => {
      const { customer, subscription, status, created, due_date: dueDate } = input
      // Read once, so that all invoices of one answer are judged at the same moment.
      const now = currentTime()
      // A filter that is left out lets every invoice through, while an invoice without a due date
      // fails any due date filter. The past due test comes last because it reads the API's form of
      // the invoice, which is then built just for those that passed the rest.
      const found = invoicesOf(caller.ledger).filter(
        (invoice) =>
          (!customer || invoice.customerId === customer) &&
          (!subscription || invoice.subscription?.id === subscription) &&
          (!status || invoice.status === status) &&
          isInRange(invoice.created, created) &&
          (!dueDate || (invoice.dueDate !== null && isInRange(invoice.dueDate, dueDate))) &&
          (!input.past_due || isPastDue(invoiceRecord(caller, invoice), now)),
      )
      // `total_count` below counts all matches, not those of this page.
      const { page, has_more } = pageAfter(found, input)
      return {
        __typename: 'OpenapiGetV1Invoices',
        data: page.map((invoice) => invoiceRecord(caller, invoice)),
        has_more,
        total_count: found.length,
      }
    }),
    get('/v1/invoices/:invoice', (input, caller) => invoiceRecord(caller, find(caller, input.invoice))),
    get('/v1/invoices/:invoice/payments', (input, caller) => {
      // `toSorted` makes a copy, so the newest-first order of this answer does not reorder the
      // invoice's own payments.
      const payments = find(caller, input.invoice)
        .payments.toSorted((one, other) => other.created - one.created)
        .map((payment) => ({ id: invoicePaymentIdOf(payment), payment }))
      // The rows carry the `inpay_` id that clients see, not the payment's own id, so that a
      // client can continue from an id it was given.
      const { page, has_more } = pageAfter(payments, input)
      return {
        __typename: 'OpenapiGetV1InvoicesInvoicePayments',
        data: page.map(({ payment }) => invoicePaymentRecord(caller, payment)),
        has_more,
      }
    }),
    post('/v1/invoices/:invoice/pay', (input, caller) => {
      // An invoice that was written off as uncollectible can still be paid.
      const invoice = findForChange(caller, input.invoice, ['open', 'uncollectible'])
      // Worked out before either branch runs, since both of them add to what has been paid.
      const amount = amountRemainingOf(invoice)
      if (input.paid_out_of_band) {
        // Adds to earlier payments outside the app: 1000 before and 3000 remaining give 4000.
        invoice.paidOutOfBand = (invoice.paidOutOfBand ?? 0) + amount
      } else {
        const { ledger } = caller
        const description = invoice.lines[0]?.description ?? 'Invoice'
        const charge = { amount, currency: invoice.currency ?? ledger.currency, description }
        // The charge is made before its result is pushed. If it throws, no payment is added and
        // `markPaid` below is not reached, so the invoice keeps its status.
        invoice.payments.push(chargeCustomer(ledger, findCustomer(ledger, invoice.customerId), charge))
      }
      markPaid(invoice)
      return invoiceRecord(caller, invoice)
    }),
    post('/v1/invoices/:invoice/void', (input, caller) => {
      const invoice = findForChange(caller, input.invoice, ['open', 'uncollectible'])
      // Voiding would leave the payments already taken without an invoice that asks for them.
      if (invoice.payments.length > 0) {
        throw refusal('invoice_has_payments', 'An invoice that was paid in part cannot be voided.')
      }
      invoice.status = 'void'
      return invoiceRecord(caller, invoice)
    }),
    post('/v1/invoices/:invoice/mark_uncollectible', (input, caller) => {
      // Only an open invoice qualifies, so a second call is refused.
      const invoice = findForChange(caller, input.invoice, ['open'])
      invoice.status = 'uncollectible'
      return invoiceRecord(caller, invoice)
    }),
    post('/v1/invoices/:invoice/send', (input, caller) => {
      // Sending changes nothing on the invoice. It checks that the customer can be reached by
      // email and returns the record as it is.
      const invoice = findForChange(caller, input.invoice, ['open'])
      if (!findCustomer(caller.ledger, invoice.customerId).email) {
        throw refusal('missing_customer_email', 'This customer has no email address.')
      }
      return invoiceRecord(caller, invoice)
    }),
    post('/v1/invoices/create_preview', (input, caller) => {
      const now = currentTime()
      // Without a subscription, this previews the first invoice of one that is yet to be created,
      // from the items in the request, and its payment would be tried at once.
      if (!input.subscription) {
        const customer = findCustomer(caller.ledger, input.customer ?? '')
        const items = readSubscriptionItems(caller, customer, input.subscription_details?.items ?? [])
        return previewRecord(caller, {
          customerId: customer.id,
          currency: items[0]?.price.currency,
          lines: linesOf(items),
          nextAttempt: now,
        })
      }
      const subscription = subscriptionsOf(caller.ledger).find(({ id }) => id === input.subscription)
      if (!subscription) throw missing('subscription')
      const { customerId, items, coupon, canceledAt } = subscription
      const period = currentPeriodOf(subscription, now)
      const status = statusOf(subscription, now)
      // A cancellation at the very end of the period also rules out a next invoice: with a period
      // that ends at 1000, canceling at 1000 is refused here, and at 1001 there is still a
      // preview.
      if (status === 'incomplete_expired' || (canceledAt !== null && canceledAt <= period.end)) {
        throw refusal('invoice_upcoming_none', 'This subscription has no further invoice.')
      }
      // A coupon with the duration `once` does not reach the upcoming invoice, so its lines are
      // made without it.
      return previewRecord(caller, {
        customerId,
        currency: items[0]?.price.currency,
        lines: linesOf(items, coupon?.duration === 'once' ? null : coupon),
        // The others wait for the customer.
        nextAttempt: ['active', 'trialing', 'past_due'].includes(status) ? period.end : null,
      })
    }),
  ],
}

function find({ ledger }: Caller, id: string): Invoice {
  const invoice = invoicesOf(ledger).find((known) => known.id === id)
  if (!invoice) throw missing('invoice')
  return invoice
}

/**
 * The right is checked before the lookup, so a caller without it is refused in the same way
 * whether or not the invoice exists. `allowed` lists the statuses from which the action may start.
 */
function findForChange(caller: Caller, id: string, allowed: Invoice['status'][]): Invoice {
  requireRight(caller, 'payment_intent_write')
  const invoice = find(caller, id)
  if (allowed.includes(invoice.status)) return invoice
  throw refusal('invoice_not_open', `This invoice is ${invoice.status}, so this can no longer be done.`)
}

/**
 * What the two kinds of preview differ in. `previewRecord` fills in the rest.
 */
type Preview = Pick<Invoice, 'customerId' | 'lines'> & {
  currency: string | undefined
  nextAttempt: number | null
}

function previewRecord(caller: Caller, { nextAttempt, currency, ...invoice }: Preview) {
  // A total of exactly zero is allowed.
  if (totalOf(invoice) < 0) throw invalidParameter('The total must not be negative.')
  // Without a currency, as when there are no items, the key is left out altogether instead of
  // being set to undefined.
  const preview: Invoice = {
    ...invoice,
    id: 'upcoming_in_preview',
    ...(currency && { currency }),
    created: currentTime(),
    number: null,
    status: 'draft',
    dueDate: null,
    payments: [],
    record: { next_payment_attempt: nextAttempt, collection_method: 'charge_automatically' },
  }
  return invoiceRecord(caller, preview)
}
