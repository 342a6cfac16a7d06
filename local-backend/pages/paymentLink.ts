/*
 * Shows what a payment link charges, item by item and in total. A link gets its page when its
 * address is asked for: that call stores it in a map in memory, which the route reads by id.
 */
import type { Hono } from 'hono'
import type { Caller } from '../api/caller'
import { costOf, totalCostOf } from '../ledger/prices'
import { isArchived, type PaymentLink } from '../seed/catalogue'
import { escape, moneyText, page } from './page'

const published = new Map<string, { business: string; link: PaymentLink }>()

/** Registers the link's page and returns its URL. Anyone who has the URL can open it. */
export function paymentLinkAddress({ addresses, business }: Caller, link: PaymentLink): string {
  published.set(link.id, { business: business.name, link })
  return `${addresses.pages}/pay/${link.id}`
}

export function addPaymentLinkPages(pages: Hono): void {
  pages.get('/pay/:link', (context) => {
    const found = published.get(context.req.param('link'))
    if (!found) return context.notFound()
    const { business, link } = found
    const heading = `<p>Pay ${escape(business)}</p>`
    // Checked on each visit, so a link object that is deactivated after publishing stops showing
    // its prices.
    if (!link.active || isArchived(link)) {
      return context.html(page('Pay', `${heading}<h1>This link is no longer active.</h1>`))
    }
    const { items } = link
    // The first item's currency formats all amounts, including the total.
    const currency = items[0]?.price.currency ?? 'usd'
    // With 500 per bucket of 10, a quantity of 25 starts 3 buckets and costs 1500 minor units.
    const lines = items.map(
      (item) => `${item.price.product.name} × ${item.quantity}: ${moneyText(costOf(item), currency)}`,
    )
    const texts = lines.map((line) => `<p>${escape(line)}</p>`).join('')
    return context.html(page('Pay', `${heading}<h1>${moneyText(totalCostOf(items), currency)}</h1>${texts}`))
  })
}
