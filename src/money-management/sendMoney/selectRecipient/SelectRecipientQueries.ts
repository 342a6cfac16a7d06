/*
 * Groups the query for the latest recipients for refetching. The lazy search is not in the group,
 * so refetching leaves its matches alone.
 */
import type { QueryRegistry } from '@wisp/data/refetch/QueryRegistry'
import { useRefetchRegistry } from '@wisp/data/refetch/useRefetchRegistry'
import { searchRecipientsInternalQuery } from './useSearchRecipientsInternalQuery'

export const SelectRecipientQueries = {
  refetch: [searchRecipientsInternalQuery],
  prefetch: [],
} satisfies QueryRegistry

export const useRefetchSelectRecipientQueries = () => useRefetchRegistry(SelectRecipientQueries)
