/*
 * Derives the types of a hit from the generated query, so they follow its fields.
 */
import type { TillbookSearchQuery } from './useTillbookSearchQuery.generated'

export type SearchHit = NonNullable<TillbookSearchQuery['v1TillbookSearch']>['data'][number]

export type HitOf<Typename extends SearchHit['__typename']> = Extract<SearchHit, { __typename: Typename }>
