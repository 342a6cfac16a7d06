import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  RankDynamicSlotsQuery,
  RankDynamicSlotsQueryVariables,
} from './useRankDynamicSlotsQuery.generated'

export const rankDynamicSlotsQuery = gql<RankDynamicSlotsQuery, RankDynamicSlotsQueryVariables>`
  query RankDynamicSlotsQuery(
    $id: String!
    $slots: [OpenapiGetAjaxRankDynamicSlotsInputSlots!]!
    $v1Context: V1ContextInput!
  ) {
    ajaxRankDynamicSlots(input: { id: $id, slots: $slots }, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/ajax/rank_dynamic_slots") {
      id
      slots {
        id
        module_data {
          id
          module_id
          copy_variant_id
          related_object_ids
          read_status
          state_struct {
            id
            crateo_state_id
            state
          }
          module_template {
            id
            type
            content
            meta_data
            product
            purpose
            subpurpose
          }
        }
      }
    }
  }
`

export default function useRankDynamicSlotsQuery(options: V1QueryOptions<typeof rankDynamicSlotsQuery>) {
  return useV1Query(rankDynamicSlotsQuery, options)
}
