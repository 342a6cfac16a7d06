import { type Customer, type Ledger, netOf, type Payment } from '../ledger/ledger'
import { payingSince, subscriptionsOf } from '../seed/subscriptions'

/** Customers by what they bring, the best first; those who brought nothing stay out. */
export function rankCustomers(ledger: Ledger, sortField: string): Customer[] {
  const brought = sortField === 'mrr' ? monthlyRevenue(ledger) : volume(ledger, sortField === 'net_volume')
  return ledger.customers
    .filter(({ id }) => (brought.get(id) ?? 0) > 0)
    .sort((one, other) => (brought.get(other.id) ?? 0) - (brought.get(one.id) ?? 0))
}

function volume({ payments }: Ledger, isNet: boolean): Map<string, number> {
  const valueOf = (payment: Payment) => (isNet ? netOf(payment) : payment.amount)
  const sums = new Map<string, number>()
  for (const payment of payments) {
    const { customerId, status } = payment
    if (customerId && status === 'succeeded') {
      sums.set(customerId, (sums.get(customerId) ?? 0) + valueOf(payment))
    }
  }
  return sums
}

function monthlyRevenue(ledger: Ledger): Map<string, number> {
  const now = Date.now() / 1000
  return new Map(
    subscriptionsOf(ledger)
      .filter((one) => payingSince(one) <= now && one.canceledAt === null)
      .map(({ customerId, amount }) => [customerId, amount]),
  )
}
