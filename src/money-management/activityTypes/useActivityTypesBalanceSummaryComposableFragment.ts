import { gql } from '@wisp/data'
import { toComposableFragment } from '@wisp/data/revamped/toComposableFragment'
import { useUNSTABLE_Fragment } from '@wisp/data/revamped/useUNSTABLE_Fragment'
import { type SuspenseV1Options, useUNSTABLE_V1Options } from '@wisp/data/v1/useUNSTABLE_V1Options'
import type {
  ActivityTypesBalanceSummaryComposableFragment,
  ActivityTypesBalanceSummaryComposableFragmentVariables,
} from './useActivityTypesBalanceSummaryComposableFragment.generated'

export const activityTypesBalanceSummaryComposableFragmentQuery = gql<
  ActivityTypesBalanceSummaryComposableFragment,
  ActivityTypesBalanceSummaryComposableFragmentVariables
>`
  query ActivityTypesBalanceSummaryComposableFragment($v1Context: V1ContextInput!) {
    v1MoneyManagementBalanceSummary(v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/money_management/balance_summary") {
      data {
        financialAccounts: financial_accounts {
          id
          type
        }
      }
    }
  }
`

export const activityTypesBalanceSummaryComposableFragment = toComposableFragment(
  activityTypesBalanceSummaryComposableFragmentQuery,
)

type Options = Omit<SuspenseV1Options<typeof activityTypesBalanceSummaryComposableFragmentQuery>, 'doc'>

export function useGetActivityTypesBalanceSummaryComposableFragmentOptions(options: Options) {
  return useUNSTABLE_V1Options({
    doc: activityTypesBalanceSummaryComposableFragmentQuery,
    expectedErrors: ['forbidden', 'not_found'],
    ...options,
    variables: {},
  })
}

/** Fetches the types of the business's accounts. */
export default function useActivityTypesBalanceSummaryComposableFragment(options: Options) {
  return useUNSTABLE_Fragment(useGetActivityTypesBalanceSummaryComposableFragmentOptions(options))
}
