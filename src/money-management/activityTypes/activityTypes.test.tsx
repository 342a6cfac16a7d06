/*
 * Checks the activity answers against faked replies and flags, and the requests made to get them.
 * The component is mounted beside its fragment runner under Suspense, so the table cases also
 * prove that the two share their requests. A last test prints the composable fragment.
 */
import { waitFor } from '@testing-library/react-native'
import { unstable_CompositionFragmentRunner as CompositionFragmentRunner } from '@wisp/data'
import { refuse } from '@wisp/data/testing'
import { print } from 'graphql'
import { Suspense } from 'react'
import { balanceSummary, summaryCall } from '../balances/testSummary'
import { createTestLogic, tokenWith } from '../testing'
import { ActivityTypesHeadless, type ActivityTypesHeadlessProps } from './ActivityTypesHeadless'
import { activityTypesFlowsComposableFragment } from './useActivityTypesFlowsComposableFragment'
import { useActivityTypesHeadlessCompositionFragmentConfig } from './useActivityTypesHeadlessCompositionFragmentConfig'

const flow = { id: 'ic_1', type: 'received_credit' }
const withPayments = balanceSummary({}, [{ id: 'fa_1', type: 'payments' }])
const search = { enable_money_management_transactions_search_list_view: true }
const both = { ...search, vellast_fa_enable_private_preview: true }
const forbidden = refuse(403, { code: 'forbidden', message: 'Not yours' })

/** Mounted the way screens mount it, next to its fragment runner. */
const ActivityTypes = (props: ActivityTypesHeadlessProps) => (
  <>
    <CompositionFragmentRunner
      useCompositionFragmentConfig={useActivityTypesHeadlessCompositionFragmentConfig}
      token={props.token}
    />
    <Suspense fallback={null}>
      <ActivityTypesHeadless {...props} />
    </Suspense>
  </>
)

// Each row holds a name, the flags, the flows, the payouts, the summary reply and the expected
// answers, in the order in which the assertion lists them. In 'no search' one payout makes
// hasPayouts and hasActivity true, while the switched-off search flag makes the last two false
// despite the preview flag and the payments account.
test.each([
  ['one flow', both, [flow], [], withPayments, [true, false, true, true, true]],
  ['nothing yet', search, [], [], withPayments, [false, false, false, true, false]],
  [
    'no search',
    { ...both, enable_money_management_transactions_search_list_view: false },
    [],
    [{ id: 'po_1' }],
    withPayments,
    [false, true, true, false, false],
  ],
  ['no right to the balances', both, [], [], forbidden, [false, false, false, true, false]],
])('%s decides which lists there are', async (_what, flags, flows, payouts, summary, expected) => {
  const { run, requests } = createTestLogic(
    {
      v2SearchFlows: { data: flows },
      'GET /v1/payouts': { data: payouts, has_more: false },
      [summaryCall]: summary,
    },
    flags,
  )
  const { result } = await run(ActivityTypes, { token: tokenWith() })
  // Nothing is returned until the component has rendered its children, so the answers are read
  // only after this wait.
  await waitFor(() => expect(result.current).toBeDefined())
  const types = result.current
  expect([
    types?.hasFinancialAccountActivity,
    types?.hasPayouts,
    types?.hasActivity,
    types?.hasTransactionsSearchList,
    types?.hasVLFATransactionsList,
  ]).toEqual(expected)
  // Each list fetches one item, and the headless component reuses the runner's requests.
  expect(requests).toHaveLength(3)
  // The payouts limit is the string '1' and the flows limit a number. The summary has no limit,
  // and toEqual ignores its undefined entry.
  const limits = Object.fromEntries(requests.map(({ name, input }) => [name, input['limit']]))
  expect(limits).toEqual({ 'GET /v1/payouts': '1', v2SearchFlows: 1 })
})

test('a fragment can be spread into a combined query', () => {
  // The query's variables must reappear as argument definitions, with v2Context required and limit
  // optional.
  expect(print(activityTypesFlowsComposableFragment)).toContain(
    'fragment ActivityTypesFlowsComposableFragment on Query @argumentDefinitions(v2Context: {type: "ZorvakContextInput!"}, limit: {type: "Int"})',
  )
})
