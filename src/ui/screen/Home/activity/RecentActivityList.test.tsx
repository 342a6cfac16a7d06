/*
 * Renders the recent activity route with canned answers to the events request and checks what a
 * user would see, along with the tracked events, the route and the request sent. Answers can be
 * replaced during a test, which is how a retry or a return to the list gets different data. The
 * tests on times move the fake clock instead of waiting.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { AppState } from 'react-native'
import { router } from '@/navigation/router'
import { renderScreen } from '@/testing/renderScreen'
import { loseConnection, type TestAnswers } from '@wisp/data/testing'

const now = Math.floor(Date.now() / 1000)
/**
 * Created defaults to now, so an event falls under today unless a test passes an older time.
 */
const event = (id: string, type: string, object: object, created = now) => ({
  id,
  type,
  created,
  customer_email: null,
  data: { object },
})

const events = 'GET /v1/events'
const open = (answer: TestAnswers[string]) =>
  renderScreen('/recentActivity', { look: '2026', answers: { [events]: answer } })

test('a row opens its object and tracks its position', async () => {
  const app = await open({
    data: [
      event('evt_1', 'customer.updated', { id: 'cus_1' }),
      event('evt_2', 'charge.succeeded', { id: 'ch_1', amount: 500, currency: 'usd' }, now - 3 * 86_400),
    ],
    has_more: false,
  })
  fireEvent.press(await screen.findByText('$5.00 payment received'))
  // The position counts from zero across sections: the charge is the first row of its own day but
  // the second row of the list.
  expect(app.events('recent_activity.item.tapped')).toMatchObject([
    { source: 'full_list', item_type: 'charge', position: 1 },
  ])
  expect(app.pathname()).toBe('/recentActivity/payment/ch_1')
  // Route params are strings, so the amount 500 arrives as '500'.
  expect(app.params()).toMatchObject({ amount: '500', currency: 'usd' })
  expect(app.requests(events)[0]?.input).toMatchObject({
    limit: '20',
    types: expect.arrayContaining(['payout.paid']),
  })
})

test('a broken event costs only itself', async () => {
  // The first three events lose their time and data, and two of those have no usable type either.
  // Only the refund, with its bare title, and the intact payout remain, hence two rows.
  const broken = [null, {}, 'charge.refunded', 'payout.paid'].map((type, index) => ({
    ...event(`evt_${index}`, 'payout.paid', { amount: 500, currency: 'usd' }),
    type,
    ...(index < 3 && { created: null, data: null }),
  }))
  await open({ data: broken, has_more: false })
  expect(await screen.findByText('$5.00 payout arrived')).toBeOnTheScreen()
  expect(screen.getByText('Refund issued')).toBeOnTheScreen()
  expect(screen.queryByText(/NaN|null/)).toBeNull()
  expect(screen.getAllByTestId('ds-item-row')).toHaveLength(2)
})

test('a failure offers a retry, and a business without events sees the empty state', async () => {
  // Replaced once the request arrives. Until the test calls it the request stays pending, which
  // leaves time to see the placeholder.
  let fail = () => {}
  const app = await open(() => new Promise<void>((resolve) => (fail = resolve)).then(loseConnection))
  // The placeholder is hidden from accessibility, so the query has to include hidden elements.
  expect(screen.getAllByTestId('recent-activity-placeholder', { includeHiddenElements: true })).toHaveLength(
    6,
  )
  fail()
  const retry = await screen.findByText('Try again')
  // The new answer must be in place before the press, because the retry sends its request straight
  // away.
  app.serve({ [events]: { data: [], has_more: false } })
  await act(async () => fireEvent.press(retry))
  expect(await screen.findByText('No recent activity')).toBeOnTheScreen()
})

test('returning to the list shows new events', async () => {
  AppState.currentState = 'active'
  const app = await open({ data: [], has_more: false })
  await screen.findByText('No recent activity')
  const paid = event('evt_1', 'payout.paid', { amount: 500, currency: 'usd' })
  app.serve({ [events]: { data: [paid], has_more: false } })
  act(() => router.push('/whatsNew'))
  jest.setSystemTime(Date.now() + 60_000)
  act(() => router.back())
  expect(await screen.findByText('$5.00 payout arrived')).toBeOnTheScreen()
})

test('the times and days of a list that stays open are those of now', async () => {
  const noon = Date.parse('2026-03-10T12:00:00Z')
  // One minute before noon; after the clock advances by two minutes it is three minutes old.
  const paid = event('evt_1', 'payout.paid', { amount: 500, currency: 'usd' }, noon / 1000 - 60)
  await renderScreen('/recentActivity', {
    look: '2026',
    now: noon,
    answers: { [events]: { data: [paid], has_more: false } },
  })
  expect(await screen.findByText('1 minute ago')).toBeOnTheScreen()
  act(() => jest.advanceTimersByTime(120_000))
  expect(screen.getByText('3 minutes ago')).toBeOnTheScreen()
  expect(screen.getByText('Today')).toBeOnTheScreen()
  // Setting the system time fires no timers, so the clock is then advanced by a minute to let the
  // list notice the new day.
  jest.setSystemTime(noon + 86_400_000)
  act(() => jest.advanceTimersByTime(60_000))
  expect(screen.getByText('Yesterday')).toBeOnTheScreen()
})
