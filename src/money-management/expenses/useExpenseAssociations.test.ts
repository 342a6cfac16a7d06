/*
 * Tests the expense lookup hook by what it returns and by the ids in each request it sends. `open`
 * renders it with a given server answer, token and flag, and exposes the current states and the
 * batches sent so far. The cases cover the switched-off hook, batching, failures that stay, and
 * responses that arrive out of order.
 */
import { act, renderHookAsync, waitFor } from '@testing-library/react-native'
import { loseConnection } from '@wisp/data/testing'
import { createTestLogic, tokenWith } from '../testing'
import { useExpenseAssociations } from './useExpenseAssociations'

const canRead = 'Query_v2RetrieveExpenseAssociationsByFlows'
const allowed = tokenWith(canRead, 'Mutation_v2CreateExpense')

async function open(answer: unknown, ids: string[], { token = allowed, isOn = true } = {}) {
  const logic = createTestLogic(
    { v2RetrieveExpenseAssociationsByFlows: answer },
    { spend_management_expenses_tab: isOn },
  )
  const hook = await renderHookAsync(
    (authorizationIds: string[]) => useExpenseAssociations({ token, authorizationIds }),
    {
      wrapper: logic.Provider,
      initialProps: ids,
    },
  )
  return {
    ...hook,
    states: () => hook.result.current.expenseAssociations,
    batches: () => logic.requests.map(({ input }) => input.flows as string[]),
  }
}

// Each row takes away one condition: first the flag, then the permission to create expenses.
test.each([{ isOn: false }, { token: tokenWith(canRead) }])('it is off with %j', async (options) => {
  const { states, batches } = await open({ data: [] }, ['a'], options)
  expect([states(), batches()]).toEqual([null, []])
})

test('each id is asked for once, at most 100 in a request', async () => {
  const ids = Array.from({ length: 250 }, (_, index) => `iauth_${index}`)
  const answer = { data: [{ flow: 'iauth_0', expense: { id: 'exp_1' } }] }
  // Each of the 250 ids is passed twice; without deduplication there would be 500 to ask for, in
  // five batches.
  const { states, batches, rerenderAsync } = await open(answer, [...ids, ...ids])
  await waitFor(() => expect(states()?.iauth_249).toEqual({ status: 'missing' }))
  expect(states()?.iauth_0).toEqual({ status: 'found', hasReceipts: false })
  await rerenderAsync(['new', ...ids])
  // The first three batches are the 250 ids. After the rerender only 'new' is unknown, hence the
  // batch of one.
  await waitFor(() => expect(batches().map(({ length }) => length)).toEqual([100, 100, 50, 1]))
})

test('a failure stays until it is revalidated', async () => {
  const { states, batches, result, rerenderAsync } = await open(loseConnection, ['a', 'b'])
  await waitFor(() => expect(states()?.a).toEqual({ status: 'error' }))
  await rerenderAsync(['b', 'a'])
  // 'other' is not among the rendered ids, so it is dropped and only 'a' is asked for again.
  await act(async () => result.current.revalidate(['a', 'other']))
  await waitFor(() => expect(batches()).toEqual([['a', 'b'], ['a']]))
})

test('a response that a newer request has overtaken is ignored', async () => {
  const answers: ((response: object) => void)[] = []
  const { states, result } = await open(() => new Promise((resolve) => answers.push(resolve)), ['a', 'b'])
  await act(async () => result.current.revalidate(['a']))
  await waitFor(() => expect(answers).toHaveLength(2))
  await act(async () => answers[1]?.({ data: [{ flow: 'a', expense: { id: 'exp_1', receipts: ['r'] } }] }))
  // The first request asked for both ids, but 'a' now belongs to the second. Its empty answer may
  // settle only 'b'.
  await act(async () => answers[0]?.({ data: [] }))
  expect(states()).toEqual({ a: { status: 'found', hasReceipts: true }, b: { status: 'missing' } })
})
