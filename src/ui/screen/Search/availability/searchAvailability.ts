import { pagedTabs, searchCategoryTabKeys, searchFacetToObject } from '../pagedTabs'
import { type PagedTabKey, searchObjects } from '../searchObjects'

export type SearchAvailabilityCategory = {
  tabKey: PagedTabKey
  /** The category's name in a request's `type`. */
  requestType: string
  objectTypes: readonly string[]
  /** A count above 0 under any of these means that the business has such objects. */
  facetKeys: readonly string[]
}

/** The categories that are offered only to a business that has such objects. */
export const searchAvailabilityCategories = searchCategoryTabKeys
  .filter((tabKey) => pagedTabs[tabKey].isOptional)
  .map((tabKey): SearchAvailabilityCategory => {
    const objectTypes = pagedTabs[tabKey].supportedObjects
    const facetKeys = objectTypes.flatMap((objectType) => searchObjects[objectType]?.facets ?? [])
    return { tabKey, requestType: facetKeys[0] ?? '', objectTypes, facetKeys }
  })

export const searchAvailabilityTypes = searchAvailabilityCategories.map(({ requestType }) => requestType)

export const getVisibleSearchCategoryTabKeys = (availableOptionalTabs: readonly PagedTabKey[] = []) =>
  searchCategoryTabKeys.filter((key) => !pagedTabs[key].isOptional || availableOptionalTabs.includes(key))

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
