import { type PagedTabKey, searchCategoryTabKeys, searchFacetToObject } from '../pagedTabs'

export type SearchAvailabilityCategory = {
  tabKey: PagedTabKey
  /** The category's name in a request's `type`. */
  requestType: string
  objectTypes: readonly string[]
  /** A count above 0 under any of these means that the business has such objects. */
  facetKeys: readonly string[]
}

const category = (tabKey: PagedTabKey, facet: string, objectType: string): SearchAvailabilityCategory => ({
  tabKey,
  requestType: facet,
  objectTypes: [objectType],
  facetKeys: [facet],
})

/** The categories that are offered only to a business that has such objects. */
export const searchAvailabilityCategories = [
  category('products', 'products', 'product'),
  category('prices', 'prices', 'price'),
  category('coupons', 'coupons', 'coupon'),
  category('invoice_items', 'invoiceitems', 'invoiceitem'),
]

export const searchAvailabilityTypes = searchAvailabilityCategories.map(({ requestType }) => requestType)

export const getVisibleSearchCategoryTabKeys = (availableOptionalTabs: readonly PagedTabKey[] = []) =>
  searchCategoryTabKeys.filter(
    (key) =>
      availableOptionalTabs.includes(key) ||
      !searchAvailabilityCategories.some(({ tabKey }) => tabKey === key),
  )

export type SearchAvailabilitySnapshot = { availableOptionalTabs: PagedTabKey[] }

const isCount = (value: unknown) => typeof value === 'number' && Number.isFinite(value) && value >= 0

const isConsistent = ({ requestType, objectTypes, facetKeys }: SearchAvailabilityCategory) =>
  facetKeys.length > 0 && objectTypes.includes(searchFacetToObject[requestType] ?? '')

/** Null for a response that cannot be trusted, which must not take tabs away. */
export function parseSearchCategoryAvailability(facets: unknown): SearchAvailabilitySnapshot | null {
  if (typeof facets !== 'object' || facets === null || !('all' in facets)) return null
  if (!Object.values(facets).every(isCount) || !searchAvailabilityCategories.every(isConsistent)) return null
  const counts = facets as Record<string, number>
  const available = searchAvailabilityCategories.filter(({ facetKeys }) =>
    facetKeys.some((key) => counts[key]),
  )
  return { availableOptionalTabs: available.map(({ tabKey }) => tabKey) }
}
