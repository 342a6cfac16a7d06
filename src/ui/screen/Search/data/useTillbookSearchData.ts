import type { OpenapiGetV1TillbookSearchInput } from '@contracts/v1.generated'
import { useQueryOffsetPaginated } from '@wisp/data/paginated/useQueryOffsetPaginated'
import useTillbookSearchQuery from './useTillbookSearchQuery'

/** All that a search finds, page after page. */
export const useTillbookSearchData = (input: OpenapiGetV1TillbookSearchInput, skip = false) =>
  useQueryOffsetPaginated(useTillbookSearchQuery, 'v1TillbookSearch', {
    notifyOnNetworkStatusChange: true,
    variables: { input: { ...input } },
    skip,
  })
