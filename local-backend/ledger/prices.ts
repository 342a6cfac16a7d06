import { day } from '../calendar'

export type Product = {
  id: string
  created: number
  name: string
  description: string | null
  /** URLs. */
  images: string[]
  /** What one unit is called. */
  unitLabel: string | null
  taxCode: string | null
  state: 'active' | 'archived' | 'deleted'
}

export type Recurrence = { interval: 'day' | 'week' | 'month' | 'year'; count: number; trialDays?: number }

/** Amounts are whole minor units. */
export type Price = {
  id: string
  created: number
  product: Product
  nickname: string | null
  active: boolean
  currency: string
  /** Null when the customer chooses the amount, or when there are tiers. */
  unitAmount: number | null
  /** Charged per this many units, each started bucket in full. */
  bucket: number | null
  tiers: Tiers | null
  /** Null for a one-time price. */
  recurring: Recurrence | null
  taxBehavior: 'exclusive' | 'inclusive' | 'unspecified'
}

/** `upTo` is null for the last tier. `graduated` prices each unit by its own tier, `volume` all of them by the last. */
export type Tiers = {
  mode: 'graduated' | 'volume'
  list: { upTo: number | null; unitAmount: number; flatAmount?: number }[]
}

export type PricedItem = { id: string; price: Price; quantity: number }

/** What a quantity costs. Previews, invoices and payment links all use this. */
export function costOf({ price, quantity }: Omit<PricedItem, 'id'>): number {
  const { unitAmount, bucket, tiers } = price
  // An amount that the customer chooses adds nothing yet.
  if (!tiers) return (unitAmount ?? 0) * Math.ceil(quantity / (bucket ?? 1))
  if (tiers.mode === 'volume') {
    const tier = tiers.list.find(({ upTo }) => upTo === null || upTo >= quantity)
    return tier ? tier.unitAmount * quantity + (tier.flatAmount ?? 0) : 0
  }
  let [cost, counted] = [0, 0]
  for (const { upTo, unitAmount: amount, flatAmount = 0 } of tiers.list) {
    if (counted >= quantity) break
    const end = Math.min(quantity, upTo ?? Infinity)
    cost += amount * (end - counted) + flatAmount
    counted = end
  }
  return cost
}

export const totalCostOf = (items: readonly Omit<PricedItem, 'id'>[]) =>
  items.reduce((sum, item) => sum + costOf(item), 0)

const daysOf = { day: 1, week: 7, month: 30, year: 365 }

/** A billing period in seconds. Every month has 30 days here. */
export const periodOf = ({ interval, count }: Recurrence) => daysOf[interval] * count * day
