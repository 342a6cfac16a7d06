/*
 * Publishes invoices as plain web pages. Asking for an invoice's address puts it in a map in
 * memory, and the page route looks it up there by id, so an invoice whose address was not
 * requested since the process started answers 404.
 */
import type { Hono } from 'hono'
import type { Caller } from '../api/caller'
import { amountRemainingOf, type Invoice, totalOf } from '../seed/invoices'
import { escape, moneyText, page } from './page'

const published = new Map<string, { business: string; currency: string; invoice: Invoice }>()

/** Registers the invoice's page and returns its URL. Anyone who has the URL can open it. */
export function invoiceAddress({ addresses, business, ledger }: Caller, invoice: Invoice): string {
  const currency = invoice.currency ?? ledger.currency
  // The invoice is held by reference, so a later change to that object shows on the page, while
  // the business name stays as it was at this call.
  published.set(invoice.id, { business: business.name, currency, invoice })
  return `${addresses.pages}/invoices/${invoice.id}`
}

export function addInvoicePages(pages: Hono): void {
  pages.get('/invoices/:invoice', (context) => {
    const found = published.get(context.req.param('invoice'))
    if (!found) return context.notFound()
    const { business, currency, invoice } = found
    const money = (amount: number) => moneyText(amount, currency)
    // A tax of 0 gets no line, and an invoice that is not open shows 0 still to pay.
    const lines = [
      ...invoice.lines.map(
        ({ description, quantity, amount }) => `${description} × ${quantity}: ${money(amount)}`,
      ),
      ...(invoice.tax ? [`Tax: ${money(invoice.tax)}`] : []),
      `Still to pay: ${money(invoice.status === 'open' ? amountRemainingOf(invoice) : 0)}`,
    ]
    const texts = lines.map((line) => `<p>${escape(line)}</p>`).join('')
    const heading = `<p>Invoice ${escape(invoice.number ?? '')} from ${escape(business)}</p>`
    return context.html(page('Invoice', `${heading}<h1>${money(totalOf(invoice))}</h1>${texts}`))
  })
}
