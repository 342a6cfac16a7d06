import { useRefetchQueries } from '@wisp/data'
import type { QueryRegistry } from '@wisp/data/refetch/QueryRegistry'
import { useCallback } from 'react'
import { searchRecipientsInternalQuery } from '../documents/useSearchRecipientsInternalQuery'

export const RecipientsListQueries = {
  refetch: [searchRecipientsInternalQuery],
  prefetch: [],
} satisfies QueryRegistry

export function useRefetchRecipientsListQueries(): () => Promise<void> {
  const refetchQueries = useRefetchQueries()
  // Stable identity: screens use it as an effect dependency.
  return useCallback(() => refetchQueries(RecipientsListQueries.refetch), [refetchQueries])
}
