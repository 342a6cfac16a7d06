import { day } from '../calendar'
import { type Ledger, stateOf } from '../ledger/ledger'
import type { Catalog } from './catalogs'
import type { Random } from './random'
import { plans } from './subscriptions'

export type Product = { id: string; created: number; name: string; description: string | null }

/** In the ledger's currency. */
export type Price = {
  id: string
  created: number
  product: Product
  nickname: string | null
  /** Null when the customer chooses the amount. */
  unitAmount: number | null
  /** Null for a one-time price. */
  recurring: { interval: 'day' | 'week' | 'month' | 'year'; count: number } | null
}

export type Coupon = {
  id: string
  created: number
  name: string
  discount: { percent: number } | { amount: number }
  duration: 'forever' | 'once' | { months: number }
  timesRedeemed: number
  maxRedemptions: number | null
}

export type PaymentLink = {
  id: string
  created: number
  label: string | null
  active: boolean
  trialDays: number | null
  items: { id: string; price: Price; quantity: number }[]
}

/** What a business sells. Every list is newest first. */
export type Catalogue = { products: Product[]; prices: Price[]; coupons: Coupon[]; links: PaymentLink[] }

export const catalogueOf = (ledger: Ledger): Catalogue =>
  stateOf(ledger, 'catalogue', () => ({ products: [], prices: [], coupons: [], links: [] }))

const monthly = { interval: 'month', count: 1 } as const

/** A product for everything that the payments and subscriptions name. */
export function seedCatalogue(ledger: Ledger, random: Random, catalog: Catalog, opened: number): void {
  const { products, prices, coupons, links } = catalogueOf(ledger)
  let created = opened
  const stamp = (prefix: string) => ({ id: random.id(prefix), created: (created += day / 24) })
  const addProduct = (name: string, description: string | null = null) => {
    const product = { ...stamp('prod'), name, description }
    products.unshift(product)
    return product
  }
  const addPrice = (product: Product, unitAmount: number | null, more: Partial<Price> = {}) => {
    const price = { ...stamp('price'), product, unitAmount, nickname: null, recurring: null, ...more }
    prices.unshift(price)
    return price
  }

  const addGoods = (goods: Catalog['small']) =>
    goods.map(({ description, min }) => addPrice(addProduct(description), min))
  const small = addGoods(catalog.small)
  const large = addGoods(catalog.large)
  const recurring = plans.map(({ plan, amount, priceId }) => {
    const product = addProduct(plan, 'Delivered to your door')
    addPrice(product, amount * 11, { nickname: 'Yearly', recurring: { interval: 'year', count: 1 } })
    return addPrice(product, amount, { id: priceId, nickname: 'Monthly', recurring: monthly })
  })
  if (!catalog.sellsOnline) return

  const addLink = (sold: Price[], more: Partial<PaymentLink> = {}) => {
    const items = sold.map((price) => ({ id: random.id('li'), price, quantity: 1 }))
    links.unshift({ ...stamp('plink'), label: null, active: true, trialDays: null, items, ...more })
  }
  addLink(small, { label: 'Holiday hamper', active: false })
  addLink(small.slice(0, 2))
  addLink(large.slice(-1))
  addLink(recurring.slice(-1), { trialDays: 14 })
  addLink([addPrice(addProduct('Gift card'), null)])

  const addCoupon = (name: string, terms: Pick<Coupon, 'discount' | 'duration' | 'maxRedemptions'>) =>
    coupons.unshift({ ...stamp('coupon'), name, timesRedeemed: random.integer(0, 40), ...terms })
  addCoupon('Neighbours', { discount: { percent: 12.5 }, duration: 'forever', maxRedemptions: null })
  addCoupon('Welcome', { discount: { amount: 500 }, duration: 'once', maxRedemptions: 100 })
  addCoupon('Winter offer', { discount: { percent: 20 }, duration: { months: 3 }, maxRedemptions: 50 })
}
