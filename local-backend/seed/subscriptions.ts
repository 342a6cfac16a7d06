import { day } from '../calendar'
import { entriesOf, type Ledger, stateOf } from '../ledger/ledger'
import { exchange } from '../ledger/exchangeRates'
import { periodOf, type Price, type PricedItem, totalCostOf } from '../ledger/prices'
import { catalogueOf, type Coupon, plans } from './catalogue'
import { createRandom, type Random, seedOf } from './random'

export type Subscription = {
  id: string
  customerId: string
  /** They share an interval and a currency. */
  items: PricedItem[]
  coupon: Coupon | null
  /** What the customer subscribed to. */
  plan: string
  /** A month, in the ledger's currency. */
  amount: number
  created: number
  /** Null without a trial. */
  trialEnd: number | null
  /** May lie ahead. */
  canceledAt: number | null
  /** A state that follows from neither the trial nor a cancellation. */
  trouble: 'past_due' | 'unpaid' | 'incomplete' | 'incomplete_expired' | 'paused' | null
}

type Terms = Pick<Subscription, 'id' | 'customerId' | 'items' | 'created'> & Partial<Subscription>

export function createSubscription(ledger: Ledger, terms: Terms): Subscription {
  const { items } = terms
  const [first] = items
  if (!first) throw new Error('A subscription needs an item')
  const { currency, product } = first.price
  const monthly = (totalCostOf(items) * 30 * day) / periodOfItems(items)
  return {
    coupon: null,
    plan: product.name,
    amount: exchange(Math.round(monthly), currency, ledger.currency),
    trialEnd: null,
    canceledAt: null,
    trouble: null,
    ...terms,
  }
}

export function periodOfItems(items: readonly PricedItem[]): number {
  const recurring = items[0]?.price.recurring
  if (!recurring) throw new Error('A subscription needs a recurring price')
  return periodOf(recurring)
}

/** Newest first. */
export const subscriptionsOf = (ledger: Ledger): Subscription[] => stateOf(ledger, 'subscriptions', () => [])

const trialTime = 14 * day

/** About half the customers have one; some began with a trial, some are canceled. */
export function seedSubscriptions(ledger: Ledger, random: Random, now: number): void {
  const all = subscriptionsOf(ledger)
  const { prices } = catalogueOf(ledger)
  const itemOf = (price: Price, source: Random, quantity = 1): PricedItem => ({
    id: source.id('si'),
    price,
    quantity,
  })
  for (const customer of ledger.customers) {
    // A generator for each customer: a new customer does not change the others' subscriptions.
    const own = createRandom(seedOf(customer.id))
    if (!customer.currency || own.chance(0.45)) continue
    const created = Math.floor(customer.created + own.next() * (now - customer.created) * 0.8)
    const trialEnd = own.chance(0.5) ? created + trialTime : null
    const cancelsAt = own.chance(0.35)
      ? // Half of the canceled trials end with the trial period.
        trialEnd && own.chance(0.5)
        ? trialEnd
        : created + own.integer(20, 400) * day
      : Infinity
    const id = own.id('sub')
    const { priceId } = own.pick(plans)
    const price = prices.find((known) => known.id === priceId)
    if (!price) continue
    const canceledAt = cancelsAt <= now ? cancelsAt : null
    const items = [itemOf(price, own)]
    all.push(
      createSubscription(ledger, { id, customerId: customer.id, items, created, trialEnd, canceledAt }),
    )
  }
  seedRenewals(ledger, random, now)
  seedSpecialSubscriptions(ledger, random, now)
  all.sort((one, other) => other.created - one.created)
}

/** The latest renewals among the payments each began a subscription, which `seedInvoices` bills for them. */
function seedRenewals(ledger: Ledger, random: Random, now: number): void {
  const price = renewalPriceOf(ledger)
  if (!price) return
  const known = new Set<string>()
  for (const { customerId, created, description, status } of entriesOf(ledger, 'payment')) {
    if (known.size === 12 || created < now - 25 * day) break
    const isRenewal = description === price.product.name && status === 'succeeded'
    if (!isRenewal || !customerId || known.has(customerId)) continue
    known.add(customerId)
    const items = [{ id: random.id('si'), price, quantity: 1 }]
    subscriptionsOf(ledger).push(
      createSubscription(ledger, { id: random.id('sub'), customerId, items, created }),
    )
  }
}

const renewalPriceOf = (ledger: Ledger): Price | undefined => {
  const names = new Set<string>(plans.map(({ plan }) => plan))
  return catalogueOf(ledger)
    .prices.toReversed()
    .find(({ recurring, product }) => recurring && !names.has(product.name))
}

/** One for every status that the random ones never have, and for several items, a coupon and a cancellation ahead. */
function seedSpecialSubscriptions(ledger: Ledger, random: Random, now: number): void {
  const { prices, coupons } = catalogueOf(ledger)
  const customers = ledger.customers.filter(({ methods }) => methods.length > 0).slice(-9)
  const [bread, box, club] = plans.map(({ priceId }) => prices.find(({ id }) => id === priceId))
  if (!bread || !box || !club) return
  const add = (daysAgo: number, sold: [Price, number][], more: Partial<Subscription> = {}) => {
    const customer = customers.shift()
    if (!customer) return
    const items = sold.map(([price, quantity]) => ({ id: random.id('si'), price, quantity }))
    const created = Math.max(customer.created, Math.floor(now - daysAgo * day))
    const terms = { id: random.id('sub'), customerId: customer.id, items, created, ...more }
    subscriptionsOf(ledger).push(createSubscription(ledger, terms))
  }
  add(33, [[box, 1]], { trouble: 'past_due' })
  add(47, [[bread, 1]], { trouble: 'unpaid' })
  add(0.1, [[club, 2]], { trouble: 'incomplete' })
  add(9, [[club, 1]], { trouble: 'incomplete_expired' })
  add(20, [[box, 1]], { trouble: 'paused', trialEnd: now - 6 * day })
  add(5, [[club, 1]], { trialEnd: now + 9 * day })
  const several: [Price, number][] = [
    [bread, 2],
    [box, 1],
    [club, 3],
  ]
  add(12, several, { coupon: coupons.at(-1) ?? null })
  add(10, [[bread, 1]], { canceledAt: now + 20 * day })
}

const neverPaid = new Set<Subscription['trouble']>(['incomplete', 'incomplete_expired', 'paused'])

/** When billing starts; Infinity if the customer never paid. */
export function payingSince({ created, trialEnd, canceledAt, trouble }: Subscription): number {
  const since = trialEnd ?? created
  return neverPaid.has(trouble) || (canceledAt !== null && canceledAt <= since) ? Infinity : since
}
