import type { PriceFragment } from '@/ui/records/price/priceFragment.generated'
import type { ProductFragment } from '@/ui/records/product/productFragment.generated'

/** Turns prices into the products that have them, in the order of each product's first price. */
export function groupPricesByProduct(prices: readonly PriceFragment[]): ProductFragment[] {
  const groups = new Map<string, { product: Product; prices: PriceFragment[] }>()
  for (const price of prices) {
    const { product } = price
    // A deleted product cannot be sold any more.
    if (product?.__typename !== 'OpenapiProduct') continue
    const group = groups.get(product.id)
    if (group) group.prices.push(price)
    else groups.set(product.id, { product, prices: [price] })
  }
  return [...groups.values()].map(({ product: { __typename, ...product }, prices: data }) => ({
    ...product,
    object: 'product',
    defaultPrice: null,
    prices: { totalCount: data.length, hasMore: false, data },
  }))
}

type Product = Extract<PriceFragment['product'], { __typename: 'OpenapiProduct' }>
