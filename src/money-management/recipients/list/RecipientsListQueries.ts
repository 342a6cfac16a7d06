/*
 * Registers the recipient search as the query to refetch for the list, and offers a hook that
 * refetches through that registry.
 */
import type { QueryRegistry } from '@wisp/data/refetch/QueryRegistry'
import { useRefetchRegistry } from '@wisp/data/refetch/useRefetchRegistry'
import { searchRecipientsInternalQuery } from '../documents/useSearchRecipientsInternalQuery'

export const RecipientsListQueries = {
  refetch: [searchRecipientsInternalQuery],
  prefetch: [],
} satisfies QueryRegistry

export const useRefetchRecipientsListQueries = () => useRefetchRegistry(RecipientsListQueries)
