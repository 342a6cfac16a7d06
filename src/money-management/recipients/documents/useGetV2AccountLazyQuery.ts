import { graphql } from '@wisp/data'
import { useV2LazyQuery } from '@/transport/gateway/classic/useV2LazyQuery'
import type { V2LazyQueryOptions } from '@/transport/gateway/classic/v2Types'
import { v2AccountFragment } from './accountFragments'
import type {
  GetV2AccountLazyQuery,
  GetV2AccountLazyQueryVariables,
} from './useGetV2AccountLazyQuery.generated'

export const getV2AccountLazyQuery = graphql<GetV2AccountLazyQuery, GetV2AccountLazyQueryVariables>`
  query GetV2AccountLazyQuery(
    $account_id: ID!
    $cryptoEnabled: Boolean = false
    $v2Context: ZorvakContextInput!
  ) {
    v2RetrieveAccount(id: $account_id, context: $v2Context) {
      id
      ...V2AccountFragment
    }
  }
  ${v2AccountFragment}
`

export default function useGetV2AccountLazyQuery(options?: V2LazyQueryOptions<typeof getV2AccountLazyQuery>) {
  return useV2LazyQuery(getV2AccountLazyQuery, { expectedErrors: ['not_found'], ...options })
}
