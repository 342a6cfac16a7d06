import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import type {
  SearchRecipientsInternalQuery,
  SearchRecipientsInternalQueryVariables,
} from './useSearchRecipientsInternalQuery.generated'

export const searchRecipientsInternalQuery = graphql<
  SearchRecipientsInternalQuery,
  SearchRecipientsInternalQueryVariables
>`
  query SearchRecipientsInternalQuery(
    $pageToken: String
    $nameFilter: String
    $emailFilter: String
    $v2Context: ZorvakContextInput!
    $limit: Int = 15
  ) {
    v2SearchRecipientsInternal(
      page: $pageToken
      name_filter: $nameFilter
      email_filter: $emailFilter
      context: $v2Context
      limit: $limit
    ) {
      recipients {
        id
        name
        email
        country
        created
      }
      nextPage: next_page
      previousPage: previous_page
    }
  }
`

/** For choosing whom to pay. The list of all recipients has a query of its own. */
export default function useSearchRecipientsInternalQuery(
  options: V2QueryOptions<typeof searchRecipientsInternalQuery>,
) {
  return useV2Query(searchRecipientsInternalQuery, { fetchPolicy: 'network-only', ...options })
}
