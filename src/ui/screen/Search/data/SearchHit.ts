import type { TillbookSearchQuery } from './useTillbookSearchQuery.types'

export type SearchHit = NonNullable<TillbookSearchQuery['v1TillbookSearch']>['data'][number]
