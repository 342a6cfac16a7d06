/*
 * Runs the card list through CardsSummaryHeadless, with canned answers in place of the list
 * endpoint. A helper mounts the component, waits out the first load and hands back readers for the
 * shown cards and the sent requests. The tests then cover paging, the fallback to frozen cards,
 * the separate count and refused requests. A final table sends one card with known spending down
 * the same path to check which limit its progress reports.
 */
import { act, waitFor } from '@testing-library/react-native'
import { refuse, type TestRequest } from '@wisp/data/testing'
import type { ComponentProps } from 'react'
import { createTestLogic } from '../../testing'
import { testCard } from '../testCard'
import type { CardsSummaryResult } from './cardsSummary'
import { CardsSummaryHeadless } from './CardsSummaryHeadless'

const list = 'GET /v1/cardora/cards'
const card = (id: string, status = 'active') => testCard({ id, status })
const page = (data: object[], has_more = false) => ({ data, has_more })

type Props = Omit<ComponentProps<typeof CardsSummaryHeadless>, 'children'>

async function show(answer: unknown, props: Props = {}) {
  const logic = createTestLogic({ [list]: answer })
  const { result } = await logic.run(CardsSummaryHeadless, props)
  // A function, because later renders replace `result.current` and a stored value would go stale.
  const current = () => result.current as CardsSummaryResult
  await waitFor(() => expect(current().cardsSummary.isLoading).toBe(false))
  const ids = () => current().cardsSummary.cards?.map(({ id }) => id)
  // Drops `expand` and `include_only`, so that the paging test compares just the filters and the
  // cursor.
  const asked = () => logic.requests.map(({ input: { expand: _1, include_only: _2, ...input } }) => input)
  return { ...logic, current, ids, asked }
}

test('the next page follows the last card, and its end ends the list', async () => {
  const { current, ids, asked } = await show(
    ({ input }: TestRequest) =>
      input.starting_after ? page([card('c')]) : page([card('a'), card('b')], true),
    { limit: 2, financialAccountId: 'fa_1' },
  )
  await act(() => current().fetchMore?.())
  const filters = { financial_account_v2: 'fa_1', limit: '2', status: 'active' }
  expect(asked()).toEqual([
    { ...filters, offset: '0' },
    { ...filters, starting_after: 'b' },
  ])
  await waitFor(() => expect([ids(), current().fetchMore]).toEqual([['a', 'b', 'c'], undefined]))
})

test('without an active card, the frozen ones show, unless the caller named a status', async () => {
  // Answers with a card for `inactive` alone, so f can show up only through a request for that
  // status.
  const byStatus = ({ input }: TestRequest) =>
    page(input.status === 'inactive' ? [card('f', 'inactive')] : [])
  const { ids } = await show(byStatus)
  expect(ids()).toEqual(['f'])
  expect((await show(byStatus, { status: 'active' })).ids()).toEqual([])
})

test('the count covers cards of every status', async () => {
  // Filtered requests report 1 and unfiltered ones 42, so a total of 42 proves that the count was
  // asked for without a status.
  const { current } = await show(
    ({ input }: TestRequest) => ({ ...page([card('a')]), total_count: input.status ? 1 : 42 }),
    { includeTotalCount: true },
  )
  await waitFor(() => expect(current().cardsSummary.totalCount).toBe(42))
})

test('no access is an empty list, any other refusal an error', async () => {
  const { current } = await show(refuse(403, { code: 'cardora_access_denied' }))
  expect(current().cardsSummary).toMatchObject({ cards: [], error: null })
  const broken = await show(refuse(500, { code: 'api_error' }))
  expect(broken.current().cardsSummary).toMatchObject({ cards: null, error: expect.any(Error) })
})

const limit = (interval: string, amount: number) => ({ interval, amount, categories: [] })

// The card has spent 2500 today and 10000 this month. Against limits of 10000 and 40000 both
// shares are 25%, so the smaller limit wins; 10000 of 30000 rounds to 33 and beats 25. The weekly
// limit has no recorded spending, which counts as 0.
test.each([
  [
    'the smaller of two equals',
    [limit('monthly', 40_000), limit('daily', 10_000)],
    { progress: 25, interval: 'daily' },
  ],
  [
    'the one that is used up most',
    [limit('daily', 10_000), limit('monthly', 30_000)],
    { progress: 33, interval: 'monthly' },
  ],
  ['nothing spent', [limit('weekly', 500)], { progress: 0, amountUsed: 0 }],
  ['no limit that adds up', [limit('per_authorization', 5000), limit('daily', 0)], null],
])('progress: %s', async (_name, spending_limits, expected) => {
  const controlled = testCard({
    authorization_controls: { spending_limits },
    spend_utilization: { currency: 'usd', last_day: { total: 2500 }, last_month: { total: 10_000 } },
  })
  const { cards } = (await show(page([controlled]))).current().cardsSummary
  expect(cards).toMatchObject([{ spendProgress: expected }])
})
