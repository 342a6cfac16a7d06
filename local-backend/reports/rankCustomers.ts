/*
 * Orders a ledger's customers by the revenue they bring. Both ways of measuring it, from
 * subscriptions or from payments, produce a map from customer id to amount, so filtering and
 * sorting work the same for either.
 */
import type { Customer } from '../ledger/customers'
import { type Payment, receivedOf } from '../ledger/entries'
import { entriesOf, type Ledger } from '../ledger/ledger'
import { netOfPayment } from '../ledger/payments'
import { payingSince, subscriptionsOf } from '../seed/subscriptions'

/** Customers by revenue, highest first. Those without any are left out. */
export function rankCustomers(ledger: Ledger, sortField: string): Customer[] {
  // Any field other than `mrr` and `net_volume` ranks by gross volume.
  const revenue = sortField === 'mrr' ? monthlyRevenue(ledger) : volume(ledger, sortField === 'net_volume')
  // `filter` makes a new array, so the sort does not reorder the ledger's own list.
  return ledger.customers
    .filter(({ id }) => (revenue.get(id) ?? 0) > 0)
    .sort((one, other) => (revenue.get(other.id) ?? 0) - (revenue.get(one.id) ?? 0))
}

function volume(ledger: Ledger, isNet: boolean): Map<string, number> {
  const valueOf = (payment: Payment) => (isNet ? netOfPayment(payment) : receivedOf(payment).amount)
  const sums = new Map<string, number>()
  for (const payment of entriesOf(ledger, 'payment')) {
    const { customerId, status } = payment
    // Payments without a customer cannot be ranked and are passed over, like those that did not
    // succeed.
    if (customerId && status === 'succeeded') {
      sums.set(customerId, (sums.get(customerId) ?? 0) + valueOf(payment))
    }
  }
  return sums
}

function monthlyRevenue(ledger: Ledger): Map<string, number> {
  const now = Date.now() / 1000
  // A subscription counts from the moment it starts paying until just before its cancellation.
  return new Map(
    subscriptionsOf(ledger)
      .filter((one) => payingSince(one) <= now && (one.canceledAt ?? Infinity) > now)
      .map(({ customerId, amount }) => [customerId, amount]),
  )
}
