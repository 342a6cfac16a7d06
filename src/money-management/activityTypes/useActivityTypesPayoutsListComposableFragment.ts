import { gql } from '@wisp/data'
import { toComposableFragment } from '@wisp/data/revamped/toComposableFragment'
import { useUNSTABLE_Fragment } from '@wisp/data/revamped/useUNSTABLE_Fragment'
import { type SuspenseV1Options, useUNSTABLE_V1Options } from '@wisp/data/v1/useUNSTABLE_V1Options'
import type {
  ActivityTypesPayoutsListComposableFragment,
  ActivityTypesPayoutsListComposableFragmentVariables,
} from './useActivityTypesPayoutsListComposableFragment.generated'

export const activityTypesPayoutsListComposableFragmentQuery = gql<
  ActivityTypesPayoutsListComposableFragment,
  ActivityTypesPayoutsListComposableFragmentVariables
>`
  query ActivityTypesPayoutsListComposableFragment(
    $v1Context: V1ContextInput!
    $input: OpenapiGetV1PayoutsInput
  ) {
    v1Payouts(input: $input, v1Context: $v1Context) @rest(method: "GET", runtimePath: "/v1/payouts") {
      data {
        id
      }
    }
  }
`

export const activityTypesPayoutsListComposableFragment = toComposableFragment(
  activityTypesPayoutsListComposableFragmentQuery,
)

type Options = Omit<SuspenseV1Options<typeof activityTypesPayoutsListComposableFragmentQuery>, 'doc'>

export function useGetActivityTypesPayoutsListComposableFragmentOptions(options: Options) {
  return useUNSTABLE_V1Options({
    doc: activityTypesPayoutsListComposableFragmentQuery,
    expectedErrors: ['resource_missing', 'could_not_get_error_code'],
    ...options,
    variables: { input: { limit: 1 } },
  })
}

/** Fetches one payout, to find out whether the business has any. */
export default function useActivityTypesPayoutsListComposableFragment(options: Options) {
  return useUNSTABLE_Fragment(useGetActivityTypesPayoutsListComposableFragmentOptions(options))
}
