import { act, renderHook, waitFor } from '@testing-library/react-native'
import { type ReactNode, StrictMode, Suspense } from 'react'
import * as useReports from '@/observability/useReports'
import { gql, graphql } from '../documents'
import { createTestData, loseConnection, refuse, type TestAnswers } from '../testing'
import { testSchema } from '../testSchema'
import { type Skip, skip } from './skip'
import { toComposableFragment } from './toComposableFragment'
import { useUNSTABLE_Fragment } from './useUNSTABLE_Fragment'
import {
  unstable_buildCompositionFragmentConfig,
  unstable_compositionGql,
  unstable_composeOptions,
} from './unstable_composition'
import { unstable_CompositionFragmentRunner as CompositionFragmentRunner } from './unstable_CompositionFragmentRunner'

const payoutsQuery = gql<{ v1Payouts: { data: { id: string }[] } | null }, { input: { limit: number } }>`
  query PayoutsComposableFragment($input: Input) {
    v1Payouts(input: $input) @rest(method: "GET", runtimePath: "/v1/payouts") {
      data {
        id
      }
    }
  }
`
const flowsQuery = graphql<{ v2SearchFlows: { data: { id: string }[] } | null }, { v2Context: object }>`
  query FlowsComposableFragment($v2Context: ZorvakContextInput!) {
    v2SearchFlows(context: $v2Context) {
      data {
        id
      }
    }
  }
`
const payoutsFragment = toComposableFragment(payoutsQuery)
const flowsFragment = toComposableFragment(flowsQuery)
const composition = unstable_compositionGql`
  fragment OverviewCompositionFragment on Query {
    ...${payoutsFragment}
    ...${flowsFragment}
    __typename
  }
`

const expectedErrors = ['forbidden']
const payouts = { doc: payoutsQuery, variables: { input: { limit: 1 } }, expectedErrors }
const flows = { doc: flowsQuery, variables: { v2Context: { id: 'wksp' } }, expectedErrors }

const useConfig = ({ token }: { token: { flows: typeof flows | Skip } }) =>
  unstable_buildCompositionFragmentConfig(
    composition,
    unstable_composeOptions(composition, {
      S0: unstable_composeOptions(payoutsFragment, payouts),
      S1: unstable_composeOptions(flowsFragment, token.flows),
    }),
  )

const answers = {
  'GET /v1/payouts': { data: [{ id: 'po_1' }], has_more: false },
  v2SearchFlows: { data: [{ id: 'flow_1', type: 'received_credit' }] },
}

const useBoth = () => ({ payouts: useUNSTABLE_Fragment(payouts), flows: useUNSTABLE_Fragment(flows) })

function open<Result>(
  hook: () => Result,
  served: TestAnswers = answers,
  runners: (typeof flows | Skip)[] = [flows],
) {
  const data = createTestData(served, { v1Schema: testSchema })
  const wrapper = ({ children }: { children: ReactNode }) => (
    <StrictMode>
      <data.Provider>
        {runners.map((wanted, index) => (
          <CompositionFragmentRunner
            key={index}
            useCompositionFragmentConfig={useConfig}
            token={{ flows: wanted }}
          />
        ))}
        <Suspense fallback={null}>{children}</Suspense>
      </data.Provider>
    </StrictMode>
  )
  return {
    ...data,
    ...renderHook(hook, { wrapper }),
    names: () => data.requests.map(({ name }) => name).sort(),
  }
}

test.each([1, 2])('with %d runners, each fragment is requested once and read separately', async (count) => {
  const { result, names } = open(useBoth, answers, Array(count).fill(flows))
  await waitFor(() => expect(result.current).toBeTruthy())
  expect(result.current).toMatchObject({
    payouts: { data: { v1Payouts: { data: [{ id: 'po_1' }] } }, errors: null },
    flows: { data: { v2SearchFlows: { data: [{ id: 'flow_1' }] } }, errors: null },
  })
  expect(names()).toEqual(['GET /v1/payouts', 'v2SearchFlows'])
  await act(async () => result.current.flows.refetch())
  expect(names().slice(2)).toEqual(['v2SearchFlows'])
})

test('a server error reaches only its own fragment, a network error all of them', async () => {
  const refused = open(useBoth, { ...answers, 'GET /v1/payouts': refuse(403, { code: 'forbidden' }) })
  await waitFor(() => expect(refused.result.current).toBeTruthy())
  expect(refused.result.current).toMatchObject({
    payouts: { data: null, errors: { graphQlErrors: [{ path: ['v1Payouts'] }] } },
    flows: { data: {}, errors: null },
  })
  const errors = { networkErrors: [{ message: 'Network request failed' }] }
  const expectAll = { unsafe_expectAllErrors: true }
  const useLenient = () => [
    useUNSTABLE_Fragment({ ...payouts, ...expectAll }),
    useUNSTABLE_Fragment({ ...flows, ...expectAll }),
  ]
  const lost = open(useLenient, { ...answers, 'GET /v1/payouts': loseConnection })
  await waitFor(() => expect(lost.result.current).toMatchObject([{ errors }, { errors }]))
})

test('a skipped fragment is not requested; reading it anyway sends a separate request and a warning', async () => {
  const warning = jest.fn()
  jest.spyOn(useReports, 'useReports').mockReturnValue({ error: jest.fn(), warning })
  const skipping = open(() => useUNSTABLE_Fragment(payouts), answers, [skip])
  await waitFor(() => expect(skipping.result.current).toMatchObject({ data: {} }))
  expect(skipping.names()).toEqual(['GET /v1/payouts'])
  for (let times = 0; times < 2; times++) {
    const { result, names } = open(useBoth, answers, [skip])
    await waitFor(() => expect(result.current).toMatchObject({ flows: { data: {} } }))
    expect(names()).toEqual(['GET /v1/payouts', 'v2SearchFlows'])
  }
  expect(warning.mock.calls.map(([message]: string[]) => message)).toEqual([
    "FlowsComposableFragment hasn't been used in a rootQuery before. Please make sure to include it in this route's rootQuery",
  ])
})

test('a cache reset requests the pending fragments again', async () => {
  const waiting: ((answer: unknown) => void)[] = []
  const slow = () => new Promise((resolve) => void waiting.push(resolve))
  const { result, clear } = open(useBoth, { ...answers, 'GET /v1/payouts': slow })
  await waitFor(() => expect(waiting).toHaveLength(1))
  await act(async () => clear())
  await waitFor(() => expect(waiting).toHaveLength(2))
  await act(async () => waiting[0]?.({ data: [{ id: 'po_old' }], has_more: false }))
  await act(async () => waiting[1]?.(answers['GET /v1/payouts']))
  await waitFor(() =>
    expect(result.current).toMatchObject({
      payouts: { data: { v1Payouts: { data: [{ id: 'po_1' }] } } },
      flows: { data: { v2SearchFlows: {} } },
    }),
  )
})

test('when its runner unmounts before the response, a reader sends its own request', async () => {
  const waiting: ((answer: unknown) => void)[] = []
  const slow = () => new Promise((resolve) => void waiting.push(resolve))
  const runners = [flows]
  const { result, rerender, names } = open(useBoth, { ...answers, 'GET /v1/payouts': slow }, runners)
  await waitFor(() => expect(waiting).toHaveLength(1))
  runners.length = 0
  rerender({})
  await waitFor(() => expect(waiting).toHaveLength(2))
  await act(async () => waiting[1]?.(answers['GET /v1/payouts']))
  await waitFor(() => expect(result.current).toMatchObject({ payouts: { data: {} }, flows: { data: {} } }))
  expect(names()).toEqual(['GET /v1/payouts', 'GET /v1/payouts', 'v2SearchFlows', 'v2SearchFlows'])
})
