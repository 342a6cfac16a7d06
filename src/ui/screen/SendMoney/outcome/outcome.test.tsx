/*
 * Drives the app from review through the result to cancelation, with served answers for the
 * requests and fake timers for the waiting. send ends on the result page, and askToCancel goes on
 * through the question to the confirming press. Tests then change what is served and check the
 * texts, the route and the number of requests.
 */
import { act, fireEvent, fireEventAsync, screen, waitFor } from '@testing-library/react-native'
import { router } from '@/navigation/router'
import { details, openReview, payment } from '@/testing/openPayoutReview'
import { formatExpectedArrival } from '@/ui/records/payout/formatArrivalDate'
import { loseConnection, refuse, type TestAnswers } from '@wisp/data/testing'
import { createTestIntl } from '@wisp/intl/createTestIntl'

const cancel = 'v2CancelOutboundPayment'
const latest = 'v2RetrieveOutboundPayment'
const canceled = { ...payment, cancelable: false, status: 'canceled' }

/**
 * Takes the last match, because the result and the question after it each have a button named
 * Cancel payout, and the later page's is the one meant.
 */
const press = async (name: string) =>
  fireEventAsync.press((await screen.findAllByRole('button', { name })).at(-1)!)

async function send(answers: TestAnswers = {}) {
  const app = await openReview(details, { answers })
  // Confirm must be enabled first, as a press on a disabled button would do nothing.
  await waitFor(() => expect(screen.getByRole('button', { name: 'Confirm' })).toBeEnabled())
  await press('Confirm')
  await screen.findByText('$100.00 sent to Stone Creek Mill')
  return app
}

/**
 * Returns right after the second press, so each caller awaits its own outcome.
 */
const askToCancel = async (answers: TestAnswers) => {
  const app = await send(answers)
  await press('Cancel payout')
  await screen.findByText('The payout will not be sent to Stone Creek Mill.')
  await press('Cancel payout')
  return app
}

test('can be canceled until the server says that it is too late', async () => {
  const app = await send()
  screen.getByText(/^Should arrive on .*Jan/)
  await screen.findByText('Cancel payout')
  app.serve({ [latest]: { ...payment, cancelable: false } })
  // 3.5 seconds are enough for the page to ask for the payout again and learn of the change.
  await act(async () => jest.advanceTimersByTimeAsync(3500))
  await waitFor(() => expect(screen.queryByText('Cancel payout')).toBeNull())
  // An unchanged count over another 10 seconds shows that the asking has stopped.
  const { length } = app.requests(latest)
  await act(async () => jest.advanceTimersByTimeAsync(10_000))
  expect(app.requests(latest)).toHaveLength(length)
})

test('one that fails meanwhile says so, and is followed no longer', async () => {
  const app = await send()
  await screen.findByText('Cancel payout')
  // cancelable keeps the value from payment, so it is the failed status that ends the following.
  app.serve({ [latest]: { ...payment, status: 'failed' } })
  await act(async () => jest.advanceTimersByTimeAsync(3500))
  await screen.findByText('Payment failed')
  screen.getByText('Something went wrong. Please try again.')
  expect([screen.queryByText(/ sent to /), screen.queryByText('Cancel payout')]).toEqual([null, null])
  const { length } = app.requests(latest)
  await act(async () => jest.advanceTimersByTimeAsync(10_000))
  expect(app.requests(latest)).toHaveLength(length)
})

// Midnight UTC is read as a bare date and keeps its day. 00:30 UTC is a moment, which in New York
// is 19:30 on the evening before, and so falls a day earlier.
test.each([
  ['the day that the bank names', '2026-01-06T00:00:00.000Z', 'Tue, Jan 6, 2026'],
  ["a moment by the business's clock", '2026-01-06T00:30:00Z', 'Mon, Jan 5, 2026'],
])('in New York, it arrives on %s', (_, time, date) => {
  expect(formatExpectedArrival(createTestIntl('en-US', {}, 'America/New_York'), time)).toBe(date)
})

test('one that was never cancelable is not followed', async () => {
  const app = await send({ v2CreateOutboundPayment: { ...payment, cancelable: false } })
  expect(screen.queryByText('Cancel payout')).toBeNull()
  expect(app.requests(latest)).toHaveLength(0)
  await press('Send another')
  await waitFor(() => expect(app.pathname()).toBe('/sendMoneyFlow/selectRecipient'))
})

test.each(['payoutDetails', 'review'] as const)(
  'a browser that goes back to %s after the payout finds the list of recipients',
  async (step) => {
    const app = await send({ v2SearchRecipientsInternal: { recipients: [] } })
    await act(async () => router.push(`/sendMoneyFlow/${step}`))
    await waitFor(() => expect(app.pathname()).toBe('/sendMoneyFlow/selectRecipient'))
  },
)

test('two taps cancel once', async () => {
  const app = await send({ [cancel]: canceled })
  await press('Cancel payout')
  await screen.findByText('The payout will not be sent to Stone Creek Mill.')
  const tap = screen.getAllByRole('button', { name: 'Cancel payout' }).at(-1)!
  // Both presses share one act, so the second comes before the page has rendered anything new.
  await act(async () => {
    fireEvent.press(tap)
    fireEvent.press(tap)
  })
  await screen.findByText('Payout canceled')
  expect(app.requests(cancel)).toHaveLength(1)
})

test.each([
  ['Back', () => act(async () => router.back())],
  ['Close', () => press('Close')],
  ['Done', () => press('Done')],
])('once it is canceled, %s closes the flow', async (_way, leave) => {
  const app = await askToCancel({ [cancel]: canceled })
  await screen.findByText('Payout canceled')
  // toMatchObject also compares the array's length, so this means exactly one request.
  expect(app.requests(cancel)).toMatchObject([{ input: { id: 'obp_1' } }])
  await leave()
  await waitFor(() => expect(app.pathname()).toBe('/balances'))
})

test('too late is said so', async () => {
  const app = await askToCancel({ [cancel]: refuse(400, { code: 'outbound_payment_not_cancelable' }) })
  await screen.findByText('Payout cannot be canceled')
  await press('Done')
  expect(app.pathname()).toBe('/balances')
})

test('a lost cancelation leads back to the result, which shows what came of it', async () => {
  const app = await askToCancel({ [cancel]: loseConnection })
  await screen.findByText('Something went wrong')
  // The answer was lost, but the payout now counts as canceled; the result page finds out by
  // asking again.
  app.serve({ [latest]: canceled })
  await press('Back')
  expect(app.pathname()).toBe('/sendMoneyFlow/result')
  await act(async () => jest.advanceTimersByTimeAsync(3500))
  await screen.findByText('Payout canceled')
  expect(screen.queryByText(/ sent to /)).toBeNull()
})
