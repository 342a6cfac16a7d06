/*
 * Keeps what a business sells as state of its ledger and fills it with sample products, prices,
 * coupons and payment links. Seeding starts from a catalog of goods, adds the subscription plans,
 * and goes on to links and coupons only for a business that sells online. One running clock stamps
 * each product, price, link and coupon, so putting new ones at the front keeps the lists newest
 * first. Payments must be in the ledger beforehand, because the visits to one link are derived
 * from them.
 */
import { day } from '../calendar'
import type { Payment } from '../ledger/entries'
import { entriesOf, type Ledger, stateOf } from '../ledger/ledger'
import type { Price, PricedItem, Product } from '../ledger/prices'
import type { Catalog } from './catalogs'
import type { Random } from './random'

export type Coupon = {
  id: string
  created: number
  name: string
  /**
   * A percentage may have a fraction, such as 12.5, while an amount is in minor units: 500 is
   * 5.00.
   */
  discount: { percent: number } | { amount: number }
  duration: 'forever' | 'once' | { months: number }
  timesRedeemed: number
  /**
   * Null means that there is no limit.
   */
  maxRedemptions: number | null
}

/** One customer's visit to the link's page. */
export type CheckoutSession = { id: string; created: number; email: string | null; payment: Payment | null }

/** What the person who makes a link can choose. */
export type LinkOptions = {
  automaticTax: boolean
  promotionCodes: boolean
  addresses: boolean
  phone: boolean
  taxIds: boolean
  savesDetails: boolean
  createsCustomer: boolean
  submitType: string
  confirmation: string | null
}

export type PaymentLink = {
  id: string
  created: number
  label: string | null
  active: boolean
  trialDays: number | null
  /**
   * Items hold the price object itself, so archiving a price or its product shows in `isArchived`
   * without touching the link.
   */
  items: PricedItem[]
  options: LinkOptions
  /** Newest first. */
  sessions: CheckoutSession[]
}

/** What a business sells. Every list is newest first. */
export type Catalogue = { products: Product[]; prices: Price[]; coupons: Coupon[]; links: PaymentLink[] }

/**
 * The empty lists are only the starting value. Seeding changes the lists it gets from here and
 * does not store them back, so each call for a ledger has to return the same object.
 */
export const catalogueOf = (ledger: Ledger): Catalogue =>
  stateOf(ledger, 'catalogue', () => ({ products: [], prices: [], coupons: [], links: [] }))

/**
 * The price ids are fixed, unlike the random ones of other prices, so a plan can be referred to by
 * a known id. Amounts are for one month, in minor units: 8900 is 89.00.
 */
export const plans = [
  { plan: 'Bread every morning', priceId: 'price_Bk7mWq2ZrT4hNc9e', amount: 8900 },
  { plan: 'Weekend box', priceId: 'price_Wx3fLp8DsV5jYa2u', amount: 4200 },
  { plan: 'Coffee and cake club', priceId: 'price_Cg6tRn4HbM9kEz7s', amount: 2600 },
] as const

/**
 * Links without options of their own share this very object. Copy it to change a setting, as the
 * seeding does, or the change reaches all of them.
 */
export const defaultLinkOptions: LinkOptions = {
  automaticTax: false,
  promotionCodes: false,
  addresses: false,
  phone: false,
  taxIds: false,
  savesDetails: false,
  createsCustomer: false,
  submitType: 'auto',
  confirmation: null,
}

/** A link cannot sell what has been archived. */
export const isArchived = ({ items }: PaymentLink) =>
  items.some(({ price }) => !price.active || price.product.state !== 'active')

const monthly = { interval: 'month', count: 1 } as const
const yearly = { interval: 'year', count: 1 } as const

/** A product for everything that the payments and subscriptions name, and one price of every kind. */
export function seedCatalogue(ledger: Ledger, random: Random, catalog: Catalog, opened: number): void {
  const { products, prices, coupons, links } = catalogueOf(ledger)
  // Moves on by an hour with each stamp. In a nested call the product is stamped before its price,
  // so a price is newer than the product made for it.
  let created = opened
  const stamp = (prefix: string) => ({ id: random.id(prefix), created: (created += day / 24) })
  const addProduct = (name: string, description: string | null = null, more: Partial<Product> = {}) => {
    const product: Product = {
      ...stamp('prod'),
      name,
      description,
      images: [],
      unitLabel: null,
      taxCode: null,
      state: 'active',
      ...more,
    }
    products.unshift(product)
    return product
  }
  // A null amount is for prices without a single figure, such as those with tiers. The overrides
  // come last, so a plan's fixed id replaces the random one that was just drawn.
  const addPrice = (product: Product, unitAmount: number | null, more: Partial<Price> = {}) => {
    const price: Price = {
      ...stamp('price'),
      product,
      unitAmount,
      nickname: null,
      active: true,
      currency: ledger.currency,
      bucket: null,
      tiers: null,
      recurring: null,
      taxBehavior: 'exclusive',
      ...more,
    }
    prices.unshift(price)
    return price
  }

  // Goods with a range of prices are listed at its lower end: coffee and croissants, at 9 to 16,
  // cost 9.00.
  const addGoods = (goods: Catalog['small']) =>
    goods.map(({ description, min }) => addPrice(addProduct(description), min))
  const small = addGoods(catalog.small)
  const large = addGoods(catalog.large)
  // The product takes the description as its name, and the sessions below find their payments by
  // comparing exactly these two texts.
  const { description, min } = catalog.renewal
  const renewal = addPrice(addProduct(description), min, { recurring: monthly })
  // A year costs eleven months: 8900 × 11 = 97900. Only the monthly price is returned, so the
  // links built from this list sell by the month.
  const recurring = plans.map(({ plan, amount, priceId }) => {
    const product = addProduct(plan, 'Delivered to your door')
    addPrice(product, amount * 11, { nickname: 'Yearly', recurring: yearly })
    return addPrice(product, amount, { id: priceId, nickname: 'Monthly', recurring: monthly })
  })
  // Such a business, like the caterer, keeps its goods and plans but gets no links, no coupons and
  // none of the further products.
  if (!catalog.sellsOnline) return

  const moreGoods = { 'Cinnamon rolls': 14_00, 'Fruit preserves': 9_50, Apron: 32_00, 'Tote bag': 18_00 }
  for (const [name, amount] of Object.entries(moreGoods)) addPrice(addProduct(name), amount)
  addPrice(addProduct('Paper bags', 'With your own print'), 12_00, { bucket: 100 })
  const tour = addPrice(addProduct('Paris baking tour', 'Three days, four bakeries'), 890_00, {
    currency: 'eur',
    taxBehavior: 'inclusive',
  })
  const offices = addProduct('Office bread', 'Fresh loaves for the whole team', { unitLabel: 'loaf' })
  // The open end of the last tier is written as null, so the tiers must stay in ascending order
  // with that one last.
  const graduated = [
    { upTo: 20, unitAmount: 6_00, flatAmount: 15_00 },
    { upTo: null, unitAmount: 4_50 },
  ]
  addPrice(offices, null, { tiers: { mode: 'graduated', list: graduated }, recurring: monthly })
  const lunches = addProduct('Team lunches', null, { unitLabel: 'seat' })
  const volume = [
    { upTo: 10, unitAmount: 15_00 },
    { upTo: null, unitAmount: 12_00, flatAmount: 20_00 },
  ]
  addPrice(lunches, null, { tiers: { mode: 'volume', list: volume }, recurring: monthly })
  addPrice(addProduct('Printed napkins'), 9_00, { bucket: 500, recurring: monthly })
  const school = addProduct('Baking school', 'A new recipe every week')
  addPrice(school, 22_00, { currency: 'eur', nickname: 'Monthly, Europe', recurring: monthly })
  addPrice(school, 66_00, { nickname: 'Quarterly', recurring: { interval: 'month', count: 3 } })
  addPrice(school, 18_00, { nickname: 'Founding members', active: false, recurring: monthly })
  const schoolMonthly = addPrice(school, 24_00, {
    nickname: 'Monthly',
    recurring: { ...monthly, trialDays: 14 },
  })
  // Product and price are both retired, so the link made from it below counts as archived although
  // it is itself active.
  const basket = addPrice(addProduct('Easter basket', null, { state: 'deleted' }), 45_00, { active: false })

  // Each price becomes an item with a quantity of 1. The empty list of sessions is made anew for
  // each link, as it is filled in place.
  const addLink = (sold: Price[], more: Partial<PaymentLink> = {}) => {
    const link: PaymentLink = {
      ...stamp('plink'),
      label: null,
      active: true,
      trialDays: null,
      items: sold.map((price) => ({ id: random.id('li'), price, quantity: 1 })),
      options: defaultLinkOptions,
      sessions: [],
      ...more,
    }
    links.unshift(link)
    return link
  }
  addLink([basket])
  addLink(small, { label: 'Holiday hamper', active: false })
  addLink([tour], { options: { ...defaultLinkOptions, addresses: true, phone: true, submitType: 'book' } })
  addLink([schoolMonthly], { trialDays: 14 })
  addLink(small.slice(0, 2), { options: { ...defaultLinkOptions, automaticTax: true, promotionCodes: true } })
  addLink(large.slice(-1))
  addLink(recurring.slice(-1), { trialDays: 14 })
  addLink([addPrice(addProduct('Gift card'), null)])
  seedSessions(ledger, random, addLink([renewal]))

  // The count of 10 to 40 stays below the smallest limit in use, 50, so no coupon starts out used
  // up.
  const addCoupon = (name: string, terms: Pick<Coupon, 'discount' | 'duration' | 'maxRedemptions'>) =>
    coupons.unshift({ ...stamp('coupon'), name, timesRedeemed: random.integer(10, 40), ...terms })
  addCoupon('Neighbours', { discount: { percent: 12.5 }, duration: 'forever', maxRedemptions: null })
  addCoupon('Welcome', { discount: { amount: 500 }, duration: 'once', maxRedemptions: 100 })
  addCoupon('Winter offer', { discount: { percent: 20 }, duration: { months: 3 }, maxRedemptions: 50 })
}

/** Guests paid for renewals by this link; some left its page without paying. */
function seedSessions(ledger: Ledger, random: Random, link: PaymentLink): void {
  const [item] = link.items
  // A payment belongs to the link if it has no customer, succeeded and is described by the name of
  // the product sold.
  const payments = entriesOf(ledger, 'payment').filter(
    ({ customerId, status, description }) =>
      !customerId && status === 'succeeded' && description === item?.price.product.name,
  )
  payments.slice(0, 24).forEach((payment, index) => {
    const { created, payer } = payment
    // True for indexes 1, 6, 11, 16 and 21, so 24 payments give 29 sessions, five of them without
    // a payment.
    if (index % 5 === 1) {
      link.sessions.push({ id: random.id('cs'), created: created + 600, email: null, payment: null })
    }
    // The visit starts 90 seconds before its payment.
    link.sessions.push({ id: random.id('cs'), created: created - 90, email: payer.email, payment })
  })
  // Unpaid visits are dated ten minutes after a payment but added before its own session, so the
  // order of adding is not the order in time.
  link.sessions.sort((one, other) => other.created - one.created)
}
