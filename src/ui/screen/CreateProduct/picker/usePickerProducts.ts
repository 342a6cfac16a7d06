/*
 * Provides the products for the picker from one of two paged queries. A currency or a text of
 * three characters or more selects the search, otherwise the catalogue is read; with a currency
 * the search returns prices, which are grouped into products. The returned products are filtered
 * for sale, while data, the loading state and the paging functions belong to the selected query,
 * so data can hold more entries than products.
 */
import type { OpenapiGetV1ProductsInput } from '@contracts/v1.generated'
import { getActivePrices } from '@/ui/records/price/priceTexts'
import type { ProductFragment } from '@/ui/records/product/productFragment.generated'
import { useQueryOffsetPaginated } from '@wisp/data/paginated/useQueryOffsetPaginated'
import { useQueryPaginated } from '@wisp/data/paginated/useQueryPaginated'
import { groupPricesByProduct } from './groupPricesByProduct'
import useProductSearchQuery from './useProductSearchQuery'
import useProductsQuery from './useProductsQuery'

export type PickerProduct = ProductFragment & {
  /** It was found by its prices, and may have others that the search has not returned. */
  mayHaveOtherPrices?: boolean
}

type Options = {
  /** The settled search text. */
  text: string
  currencyFilter: string | undefined
  productQueryInput: OpenapiGetV1ProductsInput | undefined
}

const shortestSearch = 3

/**
 * The page size is written last and overrides a limit in the input.
 */
export const useProductsData = (input: OpenapiGetV1ProductsInput, options?: { skip?: boolean }) =>
  useQueryPaginated(useProductsQuery, 'v1Products', {
    notifyOnNetworkStatusChange: true,
    ...options,
    variables: { input: { ...input, limit: 20 } },
  })

const useProductSearch = (query: string, skip: boolean) =>
  useQueryOffsetPaginated(useProductSearchQuery, 'v1TillbookSearch', {
    notifyOnNetworkStatusChange: true,
    variables: { input: { query, count: 45 } },
    skip,
  })

/**
 * The text rye with usd gives is:prices currency:usd rye; usd without a text gives is:prices
 * currency:usd sort:-created.
 */
function getSearchQuery(text: string, currency: string | undefined): string {
  if (!currency) return `is:products ${text}`
  return `is:prices currency:${currency} ${text || 'sort:-created'}`
}

/** The products on sale: from the catalogue, or from a search when there is a text or a currency. */
export function usePickerProducts({ text: typed, currencyFilter, productQueryInput }: Options) {
  const text = typed.length < shortestSearch ? '' : typed
  const isSearch = Boolean(text || currencyFilter)
  // A text alone does not skip the catalogue, so its result is there when the text is cleared.
  // productQueryInput comes second and can override active.
  const catalogue = useProductsData({ active: true, ...productQueryInput }, { skip: Boolean(currencyFilter) })
  const search = useProductSearch(getSearchQuery(text, currencyFilter), !isSearch)

  const findProducts = (): PickerProduct[] => {
    if (!isSearch) return catalogue.data ?? []
    const hits = search.data ?? []
    if (!currencyFilter) return hits.filter((hit) => hit.__typename === 'OpenapiProduct')
    // A text may match some of a product's prices and not others, and a further page may hold more
    // of them.
    const mayHaveOtherPrices = Boolean(text || search.fetchMore)
    const prices = hits.filter((hit) => hit.__typename === 'OpenapiPrice')
    return groupPricesByProduct(prices).map((product) => ({ ...product, mayHaveOtherPrices }))
  }

  const { data, loading, error, refetch, fetchMore, fetchingMore } = isSearch ? search : catalogue
  const products = findProducts().filter(isOnSale)
  return { products, data, loading, error, refetch, fetchMore, fetchingMore }
}

/**
 * With hasMore set, an active price may lie beyond the loaded ones, so the product stays.
 */
const isOnSale = (product: PickerProduct) =>
  getActivePrices(product).length > 0 || product.prices?.hasMore === true
