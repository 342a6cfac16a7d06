/*
 * Lists and creates products, reads their prices and coupons, and decides whether a price can be
 * sold. All of it works on the lists that catalogueOf keeps for a ledger. New entries go to the
 * front of those lists, and a price holds its product as an object, not as an id. Input is checked
 * completely before anything is stored, and the record functions then shape the answers.
 */
import { type Feature, get, post } from '../api/endpoints'
import { invalidParameter, missing, refusal } from '../api/errors'
import { pageAfter } from '../api/lists'
import { requireRight } from '../auth/rights'
import { currentTime } from '../calendar'
import { type Ledger, newId } from '../ledger/ledger'
import type { Price, Product, Recurrence } from '../ledger/prices'
import { catalogueOf } from '../seed/catalogue'
import { requireAmount } from './acceptingPayments'
import { couponRecord, priceRecord, productRecord } from './catalogueRecords'
import { defaultTaxBehaviorOf } from './tax'

/** What the business sells: products, their prices, and coupons. */
export const catalogue: Feature = {
  rest: [
    get('/v1/products', (input, caller) => {
      const { products, prices } = catalogueOf(caller.ledger)
      // Holds the product objects themselves. One recurring price is enough to make a product a
      // service, even if that price is inactive.
      const services = new Set(prices.filter(({ recurring }) => recurring).map(({ product }) => product))
      // The type test compares two booleans: a type other than service keeps the products without
      // recurring prices. Testing active with typeof lets false work as a filter, which then finds
      // products that are neither active nor deleted.
      const found = products.filter(
        (product) =>
          product.state !== 'deleted' &&
          (typeof input.active !== 'boolean' || input.active === (product.state === 'active')) &&
          (!input.type || (input.type === 'service') === services.has(product)),
      )
      const { page, has_more } = pageAfter(found, input)
      return {
        __typename: 'OpenapiGetV1Products',
        data: page.map((product) => productRecord(caller, product)),
        has_more,
      }
    }),
    post('/v1/products', (input, caller) => {
      requireRight(caller, 'product_write')
      const name = input.name.trim()
      if (!name) throw invalidParameter('A product needs a name.')
      const data = input.default_price_data
      // Checked early, as a bad amount must stop the request before the product is stored.
      if (data) requireAmount(data.unit_amount)
      const created = currentTime()
      const product: Product = {
        id: newId('prod'),
        created,
        name,
        description: input.description || null,
        images: input.images ?? [],
        unitLabel: null,
        taxCode: input.tax_code || null,
        state: 'active',
      }
      // Without default_price_data the product has no price yet. The price refers to the same
      // product object, which productRecord needs in order to find it again. An omitted tax
      // behavior falls back to the business's default.
      const price: Price | null = data
        ? {
            id: newId('price'),
            created,
            product,
            nickname: null,
            active: true,
            currency: data.currency.toLowerCase(),
            unitAmount: data.unit_amount,
            bucket: null,
            tiers: null,
            recurring: data.recurring ? readRecurrence(data.recurring) : null,
            taxBehavior: readTaxBehavior(data.tax_behavior || defaultTaxBehaviorOf(caller.business)),
          }
        : null
      const { products, prices } = catalogueOf(caller.ledger)
      // Nothing can be refused from here on, so a product is never left behind by a rejected
      // price. The front position makes the newest active price the default one.
      products.unshift(product)
      if (price) prices.unshift(price)
      return productRecord(caller, product)
    }),
    get('/v1/prices', (input, caller) => {
      // The product's state is not considered, so prices of archived or deleted products are
      // listed too.
      const found = catalogueOf(caller.ledger).prices.filter(
        (price) =>
          (!input.product || price.product.id === input.product) &&
          (typeof input.active !== 'boolean' || price.active === input.active),
      )
      const { page, has_more } = pageAfter(found, input)
      return {
        __typename: 'OpenapiGetV1Prices',
        data: page.map((price) => priceRecord(caller, price)),
        has_more,
      }
    }),
    get('/v1/prices/:price', (input, caller) => {
      // Inactive prices are found as well; only findPriceForSale insists on active ones.
      const price = catalogueOf(caller.ledger).prices.find(({ id }) => id === input.price)
      if (!price) throw missing('price')
      return priceRecord(caller, price)
    }),
    get('/v1/coupons/:coupon', (input, caller) => {
      const coupon = catalogueOf(caller.ledger).coupons.find(({ id }) => id === input.coupon)
      if (!coupon) throw missing('coupon')
      return couponRecord(caller, coupon)
    }),
  ],
}

/** Throws unless the business sells this quantity at this price. */
export function findPriceForSale(ledger: Ledger, wanted: string | null | undefined, quantity: number): Price {
  // A null or undefined id matches no price and ends in the same error as an unknown one.
  const price = catalogueOf(ledger).prices.find(({ id }) => id === wanted)
  if (!price) throw missing('price')
  // Both must be active: a price can still be active after its product was withdrawn.
  if (!price.active || price.product.state !== 'active') {
    throw refusal('price_inactive', `${price.product.name} is no longer sold at this price.`)
  }
  if (quantity < 1) throw invalidParameter('Every quantity must be at least 1.')
  return price
}

/**
 * Throws on an unknown interval. A missing, zero or negative count becomes 1, while 3 stays 3.
 */
function readRecurrence(input: { interval: string; interval_count?: number | null }): Recurrence {
  const { interval, interval_count: count } = input
  // Spelling out the four values also narrows the string to the type that Recurrence needs,
  // without a cast.
  if (interval === 'day' || interval === 'week' || interval === 'month' || interval === 'year') {
    return { interval, count: Math.max(1, count ?? 1) }
  }
  throw invalidParameter('Invalid interval: expected day, week, month or year.')
}

/**
 * Also checks the business's default, since the caller passes that in when the input has none.
 */
function readTaxBehavior(behavior: string): Price['taxBehavior'] {
  if (behavior === 'exclusive' || behavior === 'inclusive') return behavior
  throw invalidParameter('Invalid tax_behavior: expected exclusive or inclusive.')
}
