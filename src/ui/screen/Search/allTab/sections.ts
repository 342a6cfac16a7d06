import { type Facets, getObjectType, type SearchHit } from '../SearchHit'
import { lookUp } from '@/utils/lookUp'
import type { IntlObject } from '@wisp/intl'
import {
  getTotalFacet,
  legacySearchFacetToObject,
  pagedTabs,
  searchCategoryTabKeys,
  searchFacetToObject,
} from '../pagedTabs'
import { formatObjectName } from '../searchObjectMetadata'
import type { PagedTabKey } from '../searchObjects'
import { getSearchResultsTabKeyForObject } from '../searchResultsRoute'

type Hit = Pick<SearchHit, 'object'>

export type CategoryTile = { id: string; tabKey: PagedTabKey; object: string; title: string }

export const getCategoryTiles = (intl: IntlObject, tabKeys: readonly PagedTabKey[]): CategoryTile[] =>
  tabKeys.map((tabKey) => {
    const { supportedObjects, tabTitle } = pagedTabs[tabKey]
    return { id: tabKey, tabKey, object: supportedObjects[0], title: intl.formatMessage(tabTitle) }
  })

export type ResultSection<Row = SearchHit> = {
  id: string
  /** Undefined for a kind that has no tab. */
  tabKey?: PagedTabKey
  object: string
  title: string
  /** All matches, of which `data` holds the first. */
  count: number
  hasMoreResults: boolean
  data: Row[]
}

function groupBy<Row>(rows: readonly Row[], getKey: (row: Row) => string) {
  const groups = new Map<string, [Row, ...Row[]]>()
  for (const row of rows) {
    const key = getKey(row)
    groups.set(key, [...(groups.get(key) ?? []), row])
  }
  return [...groups]
}

const sum = (counts: number[]) => counts.reduce((total, count) => total + count, 0)

const hitsPerSection = 5

const getSectionId = (objectType: string) =>
  getSearchResultsTabKeyForObject(objectType) ?? `object:${objectType}`

/** The 2026 look: a section for each category, in the order of the tabs, and then one for each other kind. */
export function getResultSections<Row extends Hit>(
  intl: IntlObject,
  hits: readonly Row[],
  facets: Facets,
): ResultSection<Row>[] {
  const rank = ({ tabKey }: ResultSection<Row>) =>
    tabKey ? searchCategoryTabKeys.indexOf(tabKey) : searchCategoryTabKeys.length
  return groupBy(hits, (hit) => getSectionId(getObjectType(hit)))
    .map(([id, group]) => {
      const object = getObjectType(group[0])
      const tabKey = getSearchResultsTabKeyForObject(object) ?? undefined
      const count = countSection(id, facets) || group.length
      const title = tabKey
        ? intl.formatMessage(pagedTabs[tabKey].tabTitle)
        : formatObjectName(intl, object, count)
      const data = group.slice(0, hitsPerSection)
      return { id, tabKey, object, title, count, hasMoreResults: count > data.length, data }
    })
    .sort((one, other) => rank(one) - rank(other) || one.id.localeCompare(other.id, intl.locale))
}

function countSection(id: string, facets: Facets): number {
  const counts = Object.entries(facets).map(([key, count]) => {
    const object = lookUp(searchFacetToObject, key)
    if (!object || getSectionId(object) !== id) return 0
    const total = getTotalFacet(object) ?? key
    return key === total || !(total in facets) ? count : 0
  })
  return sum(counts)
}

/** An object type with its number of matches. It has no `__typename`, which tells it from a hit. */
export type FacetEntry = { object: string; count: number }

/** The matches of an object type in the classic look: by the response's facets, or else by the hits that came. */
export function countOccurrences(objectType: string, facets: Facets, hitCount: number): number {
  const keys = Object.keys(legacySearchFacetToObject).filter(
    (key) => legacySearchFacetToObject[key] === objectType,
  )
  const counts = (keys.length > 0 ? keys : [objectType]).flatMap((key) => lookUp(facets, key) ?? [])
  return counts.length > 0 ? sum(counts) : hitCount
}

const classicHitsPerSection = 3

/** Types that share a tab share a section too, or there would be two named "Payments". */
function getClassicType(objectType: string): string {
  const tabKey = getSearchResultsTabKeyForObject(objectType)
  return tabKey ? pagedTabs[tabKey].supportedObjects[0] : objectType
}

/** The classic look: the first hits of each type in the server's order, and the types that match but sent no hit. */
export function getClassicSections<Row extends Hit>(hits: readonly Row[], facets: Facets) {
  const sections = groupBy(hits, (hit) => getClassicType(getObjectType(hit))).map(([object, group]) => ({
    object,
    count: Math.max(countOccurrences(object, facets, group.length), group.length),
    data: group.slice(0, classicHitsPerSection),
  }))
  const counted = Object.keys(facets).filter((key) => key !== 'all' && !(key in searchFacetToObject))
  const others: FacetEntry[] = [...new Set([...Object.values(legacySearchFacetToObject), ...counted])]
    .filter((object) => !sections.some((section) => section.object === object))
    .map((object) => ({ object, count: countOccurrences(object, facets, 0) }))
    .filter(({ count }) => count > 0)
  return { sections, others }
}
