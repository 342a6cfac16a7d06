/*
 * Tests the earned credit component through its render result, against a test server whose answer
 * can be swapped between requests. `open` mounts it and waits until the first load is over; the
 * `retry` it returns serves a new answer, calls `onRetry` and waits for that one request to
 * settle. The cases chain retries to check what outlives a failure.
 */
import { act, waitFor } from '@testing-library/react-native'
import { refuse } from '@wisp/data/testing'
import { createTestLogic, settled, tokenWith } from '../testing'
import { EarnedCreditDetailsHeadless } from './EarnedCreditDetailsHeadless'

const credit = {
  id: 'ec_1',
  created: '2025-03-01T00:00:00Z',
  amount: { value: 412, currency: 'usd' },
  status: 'succeeded',
}
const down = refuse(500, { message: 'Down' })

async function open(first: unknown) {
  const logic = createTestLogic({ v2RetrieveEarnedCredit: first })
  const { result } = await logic.run(EarnedCreditDetailsHeadless, {
    token: tokenWith('Query_v2RetrieveEarnedCredit'),
    earnedCreditId: 'ec_1',
  })
  await waitFor(() => expect(result.current?.status).not.toBe('loading'))
  async function retry(answer: unknown) {
    // Counted before the retry, so that the wait below proves that exactly one more request was
    // sent.
    const sent = logic.requests.length
    logic.serve({ v2RetrieveEarnedCredit: answer })
    await act(async () => result.current?.onRetry())
    await waitFor(() => expect(logic.requests).toHaveLength(sent + 1))
    await settled()
  }
  return { ...logic, result, retry }
}

it.each([
  [down, 'Down'],
  [null, 'Earned credit not found'],
])('fails (%#), loads on a retry, and keeps the credit when a refresh fails', async (first, message) => {
  const { result, retry, reports } = await open(first)
  expect(result.current).toMatchObject({ status: 'error', error: { message } })
  await retry(credit)
  // The credit from the retry before must outlive this failure, with `error` back at null.
  await retry(down)
  expect(result.current).toMatchObject({
    status: 'success',
    error: null,
    earnedCredit: {
      amount: credit.amount,
      statusDisplay: { badgeType: 'positive' },
      period: null,
      financialAccount: null,
    },
  })
  expect(reports.warning).not.toHaveBeenCalled()
})

it('shows an unexpected status without a badge, and warns once until another one appears', async () => {
  const { result, retry, reports } = await open({ ...credit, status: 'reversed' })
  expect(result.current?.earnedCredit).toMatchObject({ status: 'reversed', statusDisplay: null })
  // The second 'reversed' is no news, since 'succeeded' in between does not reset the warning.
  // Four loads therefore give two warnings.
  for (const status of ['succeeded', 'reversed', 'held']) await retry({ ...credit, status })
  expect(reports.warning.mock.calls.map(([, { extras }]) => extras)).toEqual([
    { status: 'reversed' },
    { status: 'held' },
  ])
})
