import { act, renderHook } from '@testing-library/react-native'
import { gql } from '../documents'
import { createTestData, refuse } from '../testing'
import { testSchema } from '../testSchema'
import { IdempotencyKey } from './IdempotencyKey'
import { useIdempotentMutation } from './useIdempotentMutation'
import { useV1Mutation } from './useV1Mutation'
import type { V1MutationOptions } from './v1Types'

const payMutation = gql<{ v1Payouts: { id: string } }, { input: { amount: number; note?: string } }>`
  mutation PayMutation($input: Input, $idempotencyKey: String) {
    v1Payouts(input: $input, idempotencyKey: $idempotencyKey)
      @rest(method: "POST", runtimePath: "/v1/payouts") {
      id
    }
  }
`
const usePayMutation = (options?: V1MutationOptions<typeof payMutation>) =>
  useV1Mutation(payMutation, options)

const success = { id: 'po_1' }
const failure = refuse(500, { message: 'Broken' })

function setUp(submission?: IdempotencyKey) {
  const data = createTestData({}, { v1Schema: testSchema })
  const { result } = renderHook(() => useIdempotentMutation(usePayMutation, undefined, submission), {
    wrapper: data.Provider,
  })
  const pay = async (answer: unknown, input = { amount: 1 } as { amount: number; note?: string }) => {
    data.serve({ 'POST /v1/payouts': answer })
    await act(async () => {
      await result.current[0]({ variables: { input, idempotencyKey: 'mine' } })
    })
    return data.requests.at(-1)?.headers['idempotency-key']
  }
  return { pay, reset: () => act(() => result.current[2]()) }
}

test('a retry sends the same key, whatever failed; a new submission sends a new one', async () => {
  const { pay, reset } = setUp()
  const first = await pay(failure, { amount: 1, note: 'x' })
  expect(first).toMatch(/^[0-9a-f-]{36}$/)
  expect(await pay(null, { note: 'x', amount: 1 })).toBe(first)
  expect(await pay(success, { amount: 1, note: 'x' })).toBe(first)
  const afterSuccess = await pay(failure, { amount: 1, note: 'x' })
  expect(afterSuccess).not.toBe(first)
  const otherAmount = await pay(failure, { amount: 2 })
  expect(otherAmount).not.toBe(afterSuccess)
  reset()
  expect(await pay(failure, { amount: 2 })).not.toBe(otherAmount)
})

test('a late success does not renew the key of a newer request', () => {
  const key = new IdempotencyKey()
  const older = key.take({ amount: 1 })
  const newer = key.take({ amount: 2 })
  key.succeeded(older)
  expect(key.take({ amount: 2 })).toBe(newer)
})

test('a submission outlives the screen that began it', async () => {
  const submission = new IdempotencyKey()
  const first = await setUp(submission).pay(failure)
  expect(await setUp(submission).pay(success)).toBe(first)
})
