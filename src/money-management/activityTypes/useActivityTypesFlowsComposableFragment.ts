import { graphql } from '@wisp/data'
import { toComposableFragment } from '@wisp/data/revamped/toComposableFragment'
import { useUNSTABLE_Fragment } from '@wisp/data/revamped/useUNSTABLE_Fragment'
import { type RevampedV2Options, useUNSTABLE_V2Options } from '@/transport/gateway/revamped/useV2Options'
import type {
  ActivityTypesFlowsComposableFragment,
  ActivityTypesFlowsComposableFragmentVariables,
} from './useActivityTypesFlowsComposableFragment.generated'

export const activityTypesFlowsComposableFragmentQuery = graphql<
  ActivityTypesFlowsComposableFragment,
  ActivityTypesFlowsComposableFragmentVariables
>`
  query ActivityTypesFlowsComposableFragment($v2Context: ZorvakContextInput!, $limit: Int) {
    v2SearchFlows(context: $v2Context, limit: $limit) {
      data {
        id
        type
      }
    }
  }
`

export const activityTypesFlowsComposableFragment = toComposableFragment(
  activityTypesFlowsComposableFragmentQuery,
)

type Options = Omit<RevampedV2Options<typeof activityTypesFlowsComposableFragmentQuery>, 'doc'>

export function useGetActivityTypesFlowsComposableFragmentOptions(options: Options) {
  return useUNSTABLE_V2Options({
    doc: activityTypesFlowsComposableFragmentQuery,
    expectedErrors: ['forbidden', 'not_found'],
    ...options,
    variables: { limit: 1 },
  })
}

/** Fetches one flow, to find out whether any money has moved through the business's accounts. */
export default function useActivityTypesFlowsComposableFragment(options: Options) {
  return useUNSTABLE_Fragment(useGetActivityTypesFlowsComposableFragmentOptions(options))
}
