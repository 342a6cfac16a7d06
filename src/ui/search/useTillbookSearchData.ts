import type { OpenapiGetV1TillbookSearchInput } from '@contracts/v1.generated'
import { useQueryOffsetPaginated } from '@wisp/data/paginated/useQueryOffsetPaginated'
import useTillbookSearchQuery from './useTillbookSearchQuery'

/** Paginated search results. */
export const useTillbookSearchData = (input: OpenapiGetV1TillbookSearchInput, skip = false) =>
  useQueryOffsetPaginated(useTillbookSearchQuery, 'v1TillbookSearch', {
    notifyOnNetworkStatusChange: true,
    variables: { input: { ...input } },
    skip,
  })
