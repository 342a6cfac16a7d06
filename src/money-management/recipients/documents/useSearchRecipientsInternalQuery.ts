import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import { searchRecipientsFragment } from './accountFragments'
import type {
  SearchRecipientsInternalQuery,
  SearchRecipientsInternalQueryVariables,
} from './useSearchRecipientsInternalQuery.generated'

export const searchRecipientsInternalQuery = graphql<
  SearchRecipientsInternalQuery,
  SearchRecipientsInternalQueryVariables
>`
  query SearchRecipientsInternalQuery(
    $v2Context: ZorvakContextInput!
    $page: String
    $sort_by: V2GraphqlAccountsVTwoSortBy
    $name_filter: String
    $email_filter: String
    $id_filter: String
    $created_starting_filter: String
    $created_ending_filter: String
    $action_filter: V2GraphqlAccountsVTwoActionFilter
    $limit: Int
  ) {
    list: v2SearchRecipientsInternal(
      context: $v2Context
      page: $page
      sort_by: $sort_by
      name_filter: $name_filter
      email_filter: $email_filter
      id_filter: $id_filter
      created_starting_filter: $created_starting_filter
      created_ending_filter: $created_ending_filter
      action_filter: $action_filter
      limit: $limit
    ) {
      recipients {
        id
        ...SearchRecipientsFragment
      }
      previousPage: previous_page
      nextPage: next_page
    }
    counts: v2SearchRecipientsInternalActionFilterCounts(context: $v2Context) {
      recipientActionFilterCounts: recipient_action_filter_counts {
        actionFilter: action_filter
        count
      }
    }
  }
  ${searchRecipientsFragment}
`

/** One page of the business's recipients, and how many match each action filter. */
export default function useSearchRecipientsInternalQuery(
  options: V2QueryOptions<typeof searchRecipientsInternalQuery>,
) {
  return useV2Query(searchRecipientsInternalQuery, { fetchPolicy: 'cache-and-network', ...options })
}
