/*
 * Groups the account query and the payout methods query, so that code which changes a recipient
 * elsewhere can refetch both through one hook.
 */
import type { QueryRegistry } from '@wisp/data/refetch/QueryRegistry'
import { useRefetchRegistry } from '@wisp/data/refetch/useRefetchRegistry'
import { getV2AccountQuery } from '../documents/useGetV2AccountQuery'
import { listV2PayoutMethodsQuery } from './useListV2PayoutMethodsQuery'

export const RecipientDetailsQueries = {
  refetch: [getV2AccountQuery, listV2PayoutMethodsQuery],
  prefetch: [],
} satisfies QueryRegistry

export const useRefetchRecipientDetailsQueries = () => useRefetchRegistry(RecipientDetailsQueries)
