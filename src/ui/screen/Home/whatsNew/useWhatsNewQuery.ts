import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type { WhatsNewQuery, WhatsNewQueryVariables } from './useWhatsNewQuery.generated'

export const whatsNewQuery = gql<WhatsNewQuery, WhatsNewQueryVariables>`
  query WhatsNewQuery($input: OpenapiGetV1TillbookMobileUiWhatsNewInput, $v1Context: V1ContextInput!) {
    v1TillbookMobileUiWhatsNew(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/tillbook_mobile/ui/whats_new") {
      content {
        title
        whatsNewItems: whats_new_items {
          itemId: item_id
          title
          body
        }
      }
    }
  }
`

export default function useWhatsNewQuery(options?: V1QueryOptions<typeof whatsNewQuery>) {
  return useV1Query(whatsNewQuery, options)
}
