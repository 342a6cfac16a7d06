import { day } from '../calendar'
import { type Ledger, stateOf } from '../ledger/ledger'
import { createRandom, seedOf } from './random'

export type Subscription = {
  id: string
  customerId: string
  /** What the customer subscribed to. */
  plan: string
  /** The plan's price in the catalogue. */
  priceId: string
  /** Minor units a month. */
  amount: number
  created: number
  /** Null without a trial. */
  trialEnd: number | null
  canceledAt: number | null
}

export const plans = [
  { plan: 'Bread every morning', priceId: 'price_Bk7mWq2ZrT4hNc9e', amount: 8900 },
  { plan: 'Weekend box', priceId: 'price_Wx3fLp8DsV5jYa2u', amount: 4200 },
  { plan: 'Coffee and cake club', priceId: 'price_Cg6tRn4HbM9kEz7s', amount: 2600 },
] as const

const trialTime = 14 * day

/** About half the customers have one; some began with a trial, some are canceled. Newest first. */
export const subscriptionsOf = (ledger: Ledger): Subscription[] =>
  stateOf(ledger, 'subscriptions', ({ customers }) => {
    const now = Math.floor(Date.now() / 1000)
    return customers.flatMap((customer) => {
      const random = createRandom(seedOf(customer.id))
      if (!customer.currency || random.chance(0.45)) return []
      const created = Math.floor(customer.created + random.next() * (now - customer.created) * 0.8)
      const trialEnd = random.chance(0.5) ? created + trialTime : null
      const cancelsAt = random.chance(0.35)
        ? // Half of the canceled trials end with the trial period.
          trialEnd && random.chance(0.5)
          ? trialEnd
          : created + random.integer(20, 400) * day
        : Infinity
      return [
        {
          id: random.id('sub'),
          customerId: customer.id,
          ...random.pick(plans),
          created,
          trialEnd,
          canceledAt: cancelsAt <= now ? cancelsAt : null,
        },
      ]
    })
  }).sort((a, b) => b.created - a.created)

/** When billing starts; Infinity if it was canceled during its trial. */
export function payingSince({ created, trialEnd, canceledAt }: Subscription): number {
  const since = trialEnd ?? created
  return canceledAt !== null && canceledAt <= since ? Infinity : since
}
