import { act, renderHook, waitFor } from '@testing-library/react-native'
import { getChangeCount } from '../client/links/changes'
import { gql, graphql } from '../documents'
import { getGraphQLErrorCode, isExpectedGraphQLError } from '../graphQLErrorCode'
import { createTestData, loseConnection, refuse } from '../testing'
import { testSchema } from '../testSchema'
import { useV1Mutation } from '../v1/useV1Mutation'
import { useV1Query } from '../v1/useV1Query'
import { useMutation } from './useMutation'

const listQuery = gql<{ v1Payouts: { data: { id: string; amount: number }[] } }, Record<string, unknown>>`
  query ListQuery {
    v1Payouts @rest(method: "GET", runtimePath: "/v1/payouts") {
      data {
        id
        amount
      }
    }
  }
`
const createMutation = gql<{ v1Payouts: { id: string } | null }, { input: { amount: number } }>`
  mutation CreateMutation($input: Input) {
    v1Payouts(input: $input) @rest(method: "POST", runtimePath: "/v1/payouts") {
      id
      amount
    }
  }
`
const noteMutation = gql<{ result: object }, Record<string, unknown>>`
  mutation NoteMutation {
    result: ajaxNotes @rest(method: "POST", runtimePath: "/ajax/notes") {
      __typename
    }
  }
`

const updateMutation = graphql<{ v2UpdateFinancialAccount: { id: string } }, Record<string, unknown>>`
  mutation UpdateMutation {
    v2UpdateFinancialAccount(id: "fa_1", context: {}) {
      id
    }
  }
`

const variables = { input: { amount: 5 } }
type Options = Parameters<typeof useV1Mutation<typeof createMutation>>[1]

function render(answer: unknown, options?: Options) {
  const data = createTestData({ 'POST /v1/payouts': answer }, { v1Schema: testSchema })
  return renderHook(() => useV1Mutation(createMutation, options), { wrapper: data.Provider })
}

test.each([
  ['a refusal', refuse(402, { code: 'insufficient_balance', message: 'Too little' }), 'Too little'],
  ['a lost connection', loseConnection, 'Network request failed'],
  ['an empty response', null, 'The server did not say whether this worked.'],
])('%s resolves as an error', async (_name, answer, message) => {
  const onError = jest.fn()
  const { result } = render(answer, { onError })
  let outcome: { error?: Error; errors?: Error } = {}
  await act(async () => {
    outcome = await result.current[0]({ variables })
  })
  expect(outcome.error).toMatchObject({ name: 'ApolloError', message })
  expect(outcome.errors).toBe(outcome.error)
  expect(onError).toHaveBeenCalledWith(outcome.error)
  expect(result.current[1]).toMatchObject({ loading: false, error: outcome.error })
})

test.each([
  [{}, 1],
  [{ changesNothing: true }, 0],
])('with the options %j, %i change is counted', async (options, changes) => {
  const { result } = render({ id: 'po_1', amount: 5 }, options)
  const before = getChangeCount()
  await act(() => result.current[0]({ variables }))
  expect(getChangeCount() - before).toBe(changes)
})

test('an empty response is a success for an endpoint that returns no body', async () => {
  const data = createTestData({ 'POST /ajax/notes': null }, { v1Schema: testSchema })
  const { result } = renderHook(() => useV1Mutation(noteMutation), { wrapper: data.Provider })
  await act(async () => expect(await result.current[0]()).toMatchObject({ data: { result: {} } }))
})

test('an onError that throws makes the call reject, and it can run again', async () => {
  const raise = (error: Error) => {
    throw error
  }
  const { result } = render(refuse(500, { message: 'Broken' }), { onError: raise })
  for (let attempt = 0; attempt < 2; attempt++) {
    await act(async () => {
      await expect(result.current[0]({ variables })).rejects.toThrow('Broken')
    })
    expect(result.current[1].loading).toBe(false)
    act(() => result.current[1].reset())
    expect(result.current[1]).toMatchObject({ error: undefined, called: false })
  }
})

test('a success refetches the mounted queries it names, and stays a success if the refetch fails', async () => {
  let amount = 1
  const data = createTestData(
    {
      'GET /v1/payouts': () => ({ data: [{ id: 'po_1', amount: amount++ }] }),
      'POST /v1/payouts': { id: 'po_2', amount: 5 },
    },
    { v1Schema: testSchema },
  )
  const { result } = renderHook(
    () => ({
      list: useV1Query(listQuery),
      skipped: useV1Query(listQuery, { skip: true, variables: { account: 'none' } }),
      create: useV1Mutation(createMutation, { refetchQueries: [listQuery], awaitRefetchQueries: true }),
    }),
    { wrapper: data.Provider },
  )
  await waitFor(() => expect(result.current.list.data).toBeDefined())
  const create = () => act(() => result.current.create[0]({ variables }))
  await create()
  expect(result.current.list.data?.v1Payouts.data[0]?.amount).toBe(2)
  expect(data.requests).toHaveLength(3)
  data.serve({ 'GET /v1/payouts': refuse(500, { message: 'Broken' }) })
  const outcome = await create()
  // @ts-expect-error -- the data is sure to be there only once the error was looked at
  expect(outcome.data.v1Payouts).toMatchObject({ id: 'po_2' })
  expect(outcome.error).toBeUndefined()
})

test('a gateway error has the same shape, and the request carries an idempotency key too', async () => {
  const data = createTestData({ v2UpdateFinancialAccount: refuse(400, { code: 'account_closed' }) })
  const { result } = renderHook(() => useMutation(updateMutation), { wrapper: data.Provider })
  await act(async () => {
    const { error } = await result.current[0]({ variables: { idempotencyKey: 'key' } })
    expect(getGraphQLErrorCode(error)).toBe('account_closed')
    expect(isExpectedGraphQLError(error, ['forbidden', 'account_closed'])).toBe(true)
  })
  expect(data.requests[0]?.headers['idempotency-key']).toBe('key')
  expect(isExpectedGraphQLError(new Error('Offline'), ['account_closed'])).toBe(false)
})
