/*
 * Tests the spend controls editor against served card and cardholder answers, from the first read
 * to the outcome of a save. Adding, updating or removing a limit reads the record again, builds
 * the whole list from that read and writes it if it is valid. A test therefore steers both steps
 * by what it serves for the read and the write.
 */
import { act, waitFor } from '@testing-library/react-native'
import { loseConnection, refuse } from '@wisp/data/testing'
import { createTestLogic } from '../../testing'
import { type SpendControlsEdit, SpendControlsEditHeadless } from './SpendControlsEditHeadless'
import useCardSpendControlsQuery from './useCardSpendControlsQuery'

const read = 'GET /v1/cardora/cards/:card'
const write = 'POST /v1/cardora/cards/:card'

const daily = { amount: 10_000, interval: 'daily', categories: [] }
const bakeries = { amount: 500, interval: 'daily', categories: ['bakeries'] }

const card = (spending_limits: object[], categories = {}) => ({
  id: 'ic_1',
  currency: 'usd',
  authorization_controls: {
    allowed_categories: [],
    blocked_categories: [],
    spending_limits,
    spending_limits_currency: 'usd',
    ...categories,
  },
})

async function edit(answers: object) {
  const logic = createTestLogic({ ...answers })
  const another: { refetch?: () => Promise<unknown> } = {}
  // The second query on the same card gives the test a refetch of its own, to stand for a read
  // that the editor did not ask for.
  const Screen = (props: Parameters<typeof SpendControlsEditHeadless>[0]) => {
    Object.assign(another, useCardSpendControlsQuery({ variables: { input: { card: 'ic_1' } } }))
    return <SpendControlsEditHeadless {...props} />
  }
  const { result } = await logic.run(Screen, {
    resource: { type: 'card', cardId: 'ic_1' },
  })
  // An error also ends the wait, so a record that cannot be edited gets through here too.
  await waitFor(() => expect(result.current?.result.status).not.toBe('loading'))
  const current = () => result.current as SpendControlsEdit
  const limits = () => current().result.data?.value.spendingLimits.map((limit) => limit.amountInMinorUnits)
  const sent = () =>
    logic.requests.filter(({ input }) => 'spending_controls' in input).map(({ input }) => input)
  return { ...logic, current, limits, sent, refetch: async () => another.refetch?.() }
}

beforeEach(() => jest.spyOn(console, 'error').mockImplementation())

test('a new limit is added to the others, and those on some categories go back as they were', async () => {
  const logic = await edit({ [read]: card([daily, bakeries]), [write]: card([daily, bakeries]) })
  const disabled = (interval?: string) =>
    logic
      .current()
      .spendingLimitActions.getIntervalOptions(interval)
      .filter((option) => option.disabled)
      .map((option) => option.interval)
  // The daily limit blocks a second one, but while it is being edited its own interval stays open
  // to it.
  expect([disabled(), disabled('daily')]).toEqual([['daily'], []])

  const { spendingLimitActions } = logic.current()
  const limit = { interval: 'weekly', amountInMinorUnits: 700 }
  // Both calls come from one render and start with a read. The first to finish reading takes the
  // save, and the other is turned away before it writes, which is why one body is sent.
  const outcomes = await act(() =>
    Promise.all([spendingLimitActions.add(limit), spendingLimitActions.remove('daily')]),
  )
  expect(outcomes).toEqual([{ ok: true }, { ok: false, errorCode: 'save_in_progress' }])
  expect(logic.sent()).toMatchObject([
    {
      spending_controls: {
        spending_limits: [{ amount: 10_000 }, { amount: 700 }, { amount: 500, categories: ['bakeries'] }],
      },
    },
  ])
})

test('a save shows at once, and gives way to what the query reads later', async () => {
  const logic = await edit({ [read]: card([daily]), [write]: card([{ ...daily, amount: 2 }]) })
  const limit = { interval: 'daily', amountInMinorUnits: 2 }
  // The read still serves 10,000 here, so the 2 comes from the write's answer.
  await act(() => logic.current().spendingLimitActions.update('daily', limit))
  expect(logic.limits()).toEqual([2])
  // The refetch delivers a new record, which ends the hold of the saved copy.
  logic.serve({ [read]: card([{ ...daily, amount: 3 }]) })
  await act(() => logic.refetch())
  expect(logic.limits()).toEqual([3])
})

test('a refused save changes nothing, a lost answer is looked up', async () => {
  const logic = await edit({ [read]: card([daily]), [write]: refuse(400, { code: 'nope' }) })
  const remove = () => act(() => logic.current().spendingLimitActions.remove('daily'))
  expect(await remove()).toEqual({ ok: false, errorCode: 'request_failed' })
  expect(logic.limits()).toEqual([10_000])
  expect(logic.reports.error).toHaveBeenCalledWith(
    expect.anything(),
    expect.objectContaining({ extras: { resourceType: 'card' } }),
  )

  // The write gets no answer, so the record is read again to learn what happened. It still holds
  // the daily limit, so the removal does not count as done.
  logic.serve({ [write]: loseConnection })
  expect(await remove()).toMatchObject({ ok: false })
  // Now the record read after the lost answer has no limits, which is what the removal asked for,
  // so the save succeeds.
  logic.serve({ [read]: card([]) })
  expect(await remove()).toEqual({ ok: true })
  expect(logic.limits()).toEqual([])
})

test('a limit that is stored already, as after a lost answer, can be confirmed', async () => {
  const logic = await edit({ [read]: card([daily]), [write]: card([daily]) })
  const actions = logic.current().spendingLimitActions
  const limit = { interval: 'daily', amountInMinorUnits: 10_000 }
  // The list already holds this limit, so it goes out once, not twice.
  expect(await act(() => actions.add(limit))).toEqual({ ok: true })
  // There is no monthly limit to drop, and the daily one equals the new limit, so the list is
  // again unchanged.
  expect(await act(() => actions.update('monthly', limit))).toEqual({ ok: true })
  // A daily limit of 1 differs from the stored 10,000 and would make two for one interval. It is
  // turned down before a request, so the two writes counted below are those of the calls above.
  expect(await act(() => actions.add({ ...limit, amountInMinorUnits: 1 }))).toMatchObject({ ok: false })
  expect(logic.sent()).toHaveLength(2)
})

test('a record with both lists of categories cannot be edited', async () => {
  const controls = { allowed_categories: ['a'], blocked_categories: ['b'] }
  const logic = await edit({ [read]: card([], controls) })
  expect(logic.current().result).toMatchObject({ errorCode: 'invalid_category_controls', data: undefined })
  expect(logic.reports.error).toHaveBeenCalledWith(
    '[SpendControlsEditHeadless] Failed to load controls',
    expect.objectContaining({ extras: { resourceType: 'card', errorCode: 'invalid_category_controls' } }),
  )
})

test("a cardholder's limits are in the given currency when they have none", async () => {
  const cardholder = '/v1/cardora/cardholders/:cardholder'
  // The record names no currency, so `eur` can only come from `defaultCurrency`.
  const record = (amount: number) => ({
    id: 'ich_1',
    authorization_controls: { spending_limits: [{ ...daily, amount }] },
  })
  const logic = createTestLogic({ [`GET ${cardholder}`]: record(100), [`POST ${cardholder}`]: record(200) })
  const { result } = await logic.run(SpendControlsEditHeadless, {
    resource: { type: 'cardholder', cardholderId: 'ich_1', defaultCurrency: 'eur' },
  })
  const shown = (amountInMinorUnits: number) => ({
    currency: 'eur',
    value: { spendingLimits: [{ interval: 'daily', amountInMinorUnits }] },
  })
  await waitFor(() => expect(result.current?.result.data).toMatchObject(shown(100)))
  const limit = { interval: 'daily', amountInMinorUnits: 200 }
  await act(() => result.current?.spendingLimitActions.update('daily', limit))
  expect(result.current?.result.data).toMatchObject(shown(200))
  // A save that succeeds reads nothing afterwards, so the last request is the write.
  expect(logic.requests.at(-1)?.input).toMatchObject({
    cardholder: 'ich_1',
    spending_controls: { spending_limits: [{ amount: 200 }] },
  })
})
