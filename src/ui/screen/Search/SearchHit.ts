import type { TillbookSearchQuery } from '@/ui/search/useTillbookSearchQuery.generated'

export type SearchHit = NonNullable<TillbookSearchQuery['v1TillbookSearch']>['data'][number]

export type HitOf<Typename extends SearchHit['__typename']> = Extract<SearchHit, { __typename: Typename }>

export const getObjectType = (hit: Pick<SearchHit, 'object'>): string => hit.object ?? 'unknown'

/** Hit counts by facet key; "all" is the total. */
export type Facets = Readonly<Record<string, number>>

/** The response's `facets` is free-form: whatever is not a count is dropped. */
export const readFacets = (facets: unknown): Facets =>
  Object.fromEntries(Object.entries(facets ?? {}).filter(([, count]) => Number.isFinite(count)))
