import type { TillbookSearchQuery } from './useTillbookSearchQuery.generated'

export type SearchHit = NonNullable<TillbookSearchQuery['v1TillbookSearch']>['data'][number]
