/*
 * Joins the balance summary, flows and payouts queries into one fragment on `Query` and builds one
 * config that carries the options of each. The same token goes to the three option hooks, and each
 * result is paired with its own fragment before the whole is composed under the joint fragment.
 */
import {
  unstable_buildCompositionFragmentConfig,
  unstable_composeOptions,
  unstable_compositionGql,
} from '@wisp/data/revamped/unstable_composition'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import {
  activityTypesBalanceSummaryComposableFragment,
  useGetActivityTypesBalanceSummaryComposableFragmentOptions,
} from './useActivityTypesBalanceSummaryComposableFragment'
import {
  activityTypesFlowsComposableFragment,
  useGetActivityTypesFlowsComposableFragmentOptions,
} from './useActivityTypesFlowsComposableFragment'
import {
  activityTypesPayoutsListComposableFragment,
  useGetActivityTypesPayoutsListComposableFragmentOptions,
} from './useActivityTypesPayoutsListComposableFragment'

export const activityTypesHeadlessCompositionFragment = unstable_compositionGql`
  fragment ActivityTypesHeadlessCompositionFragment on Query {
    ...${activityTypesBalanceSummaryComposableFragment}
    ...${activityTypesFlowsComposableFragment}
    ...${activityTypesPayoutsListComposableFragment}
    __typename
  }
`

/** Lets a screen preload all the data of `ActivityTypesHeadless` at once. */
export function useActivityTypesHeadlessCompositionFragmentConfig({ token }: { token: CapabilityToken }) {
  // These are hooks, so they run on each render in this order and none may be put behind a
  // condition.
  const balanceSummary = useGetActivityTypesBalanceSummaryComposableFragmentOptions({ token })
  const flows = useGetActivityTypesFlowsComposableFragmentOptions({ token })
  const payouts = useGetActivityTypesPayoutsListComposableFragmentOptions({ token })
  // The keys S0 to S2 run in the order of the spreads in the fragment above. A part added there
  // needs its options here too.
  return unstable_buildCompositionFragmentConfig(
    activityTypesHeadlessCompositionFragment,
    unstable_composeOptions(activityTypesHeadlessCompositionFragment, {
      S0: unstable_composeOptions(activityTypesBalanceSummaryComposableFragment, balanceSummary),
      S1: unstable_composeOptions(activityTypesFlowsComposableFragment, flows),
      S2: unstable_composeOptions(activityTypesPayoutsListComposableFragment, payouts),
    }),
  )
}
