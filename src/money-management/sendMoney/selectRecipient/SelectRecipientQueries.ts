import { useRefetchQueries } from '@wisp/data'
import type { QueryRegistry } from '@wisp/data/refetch/QueryRegistry'
import { useCallback } from 'react'
import { searchRecipientsInternalQuery } from './useSearchRecipientsInternalQuery'

export const SelectRecipientQueries = {
  refetch: [searchRecipientsInternalQuery],
  prefetch: [],
} satisfies QueryRegistry

export function useRefetchSelectRecipientQueries(): () => Promise<void> {
  const refetchQueries = useRefetchQueries()
  // Stable identity: screens use it as an effect dependency.
  return useCallback(() => refetchQueries(SelectRecipientQueries.refetch), [refetchQueries])
}
