import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import type { FeatureFlagsV2Query, FeatureFlagsV2QueryVariables } from './useFeatureFlagsV2Query.generated'

export const featureFlagsV2Query = graphql<FeatureFlagsV2Query, FeatureFlagsV2QueryVariables>`
  query FeatureFlagsV2Query($v2Context: ZorvakContextInput!) {
    v2EvaluateFeatureFlagsV2(context: $v2Context, requested_flag_sets: ["mobile"], app_name: "tillbook") {
      id
      livemode
      evaluations {
        key
        value
      }
    }
  }
`

export default function useFeatureFlagsV2Query(options: V2QueryOptions<typeof featureFlagsV2Query>) {
  return useV2Query(featureFlagsV2Query, {
    expectedErrors: ['network_error'],
    fetchPolicy: 'no-cache',
    ...options,
  })
}
