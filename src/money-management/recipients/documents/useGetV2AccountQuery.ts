import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import { v2AccountFragment } from './accountFragments'
import type { GetV2AccountQuery, GetV2AccountQueryVariables } from './useGetV2AccountQuery.generated'

export const getV2AccountQuery = graphql<GetV2AccountQuery, GetV2AccountQueryVariables>`
  query GetV2AccountQuery(
    $account_id: ID!
    $v2Context: ZorvakContextInput!
    $cryptoEnabled: Boolean = false
  ) {
    v2RetrieveAccount(id: $account_id, context: $v2Context) {
      id
      ...V2AccountFragment
    }
  }
  ${v2AccountFragment}
`

/** A recipient's account. */
export default function useGetV2AccountQuery(options: V2QueryOptions<typeof getV2AccountQuery>) {
  return useV2Query(getV2AccountQuery, { expectedErrors: ['not_found', 'forbidden'], ...options })
}
