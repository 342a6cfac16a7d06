/*
 * Keeps a list of payments by charge id and serves each of them as an HTML receipt. The page
 * exists only after `receiptAddress` has run for the payment, so that call has to come before
 * anyone opens the URL; an unregistered id gets the not-found answer. The list is in memory, so a
 * restart empties it.
 */
import type { Hono } from 'hono'
import type { Caller } from '../api/caller'
import type { Payment } from '../ledger/entries'
import { refundedOf } from '../ledger/payments'
import { escape, moneyText, page } from './page'

const receipts = new Map<string, { business: string; payment: Payment }>()

/** Registers the payment's receipt and returns its URL. Anyone who has the URL can open it. */
export function receiptAddress({ addresses, business }: Caller, payment: Payment): string {
  receipts.set(payment.chargeId, { business: business.name, payment })
  return `${addresses.pages}/receipts/${payment.chargeId}`
}

export function addReceiptPages(pages: Hono): void {
  pages.get('/receipts/:charge', (context) => {
    const receipt = receipts.get(context.req.param('charge'))
    return receipt ? context.html(receiptPage(receipt.business, receipt.payment)) : context.notFound()
  })
}

function receiptPage(business: string, payment: Payment): string {
  const { amount, currency, created, description, method } = payment
  const money = (value: number) => moneyText(value, currency)
  // Worked out each time the page is opened, not when the receipt is registered.
  const refunded = refundedOf(payment)
  const lines = [
    `${description}, ${new Date(created * 1000).toDateString()}`,
    `Paid with ${method.brand} ending in ${method.last4}`,
    ...(refunded > 0 ? [`Refunded: ${money(refunded)}`] : []),
  ]
  const texts = lines.map((line) => `<p>${escape(line)}</p>`).join('')
  return page('Receipt', `<p>Receipt from ${escape(business)}</p><h1>${money(amount)}</h1>${texts}`)
}
