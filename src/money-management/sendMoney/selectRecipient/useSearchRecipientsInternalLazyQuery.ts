import { graphql } from '@wisp/data'
import { useV2LazyQuery } from '@/transport/gateway/classic/useV2LazyQuery'
import type { V2LazyQueryOptions } from '@/transport/gateway/classic/v2Types'
import type {
  SearchRecipientsInternalLazyQuery,
  SearchRecipientsInternalLazyQueryVariables,
} from './useSearchRecipientsInternalLazyQuery.generated'

export const searchRecipientsInternalLazyQuery = graphql<
  SearchRecipientsInternalLazyQuery,
  SearchRecipientsInternalLazyQueryVariables
>`
  query SearchRecipientsInternalLazyQuery(
    $pageToken: String
    $nameFilter: String
    $emailFilter: String
    $idFilter: String
    $textFilterMode: V2GraphqlAccountsVTwoTextFilterMode
    $v2Context: ZorvakContextInput!
    $limit: Int = 15
  ) {
    v2SearchRecipientsInternal(
      page: $pageToken
      name_filter: $nameFilter
      email_filter: $emailFilter
      id_filter: $idFilter
      text_filter_mode: $textFilterMode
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

export default function useSearchRecipientsInternalLazyQuery(
  options: V2LazyQueryOptions<typeof searchRecipientsInternalLazyQuery> = {},
) {
  return useV2LazyQuery(searchRecipientsInternalLazyQuery, { fetchPolicy: 'network-only', ...options })
}
