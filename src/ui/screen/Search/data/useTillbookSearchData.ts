import type { OpenapiGetV1TillbookSearchInput } from '@contracts/v1.generated'
import { useReturn } from '@/navigation/useReturn'
import { useQueryOffsetPaginated } from '@wisp/data/paginated/useQueryOffsetPaginated'
import useTillbookSearchQuery from './useTillbookSearchQuery'

/** Paginated search results, which are refreshed when the user comes back to them. */
export function useTillbookSearchData(input: OpenapiGetV1TillbookSearchInput, skip = false) {
  const list = useQueryOffsetPaginated(useTillbookSearchQuery, 'v1TillbookSearch', {
    notifyOnNetworkStatusChange: true,
    variables: { input: { ...input } },
    skip,
  })
  useReturn(() => void list.renew())
  return list
}
