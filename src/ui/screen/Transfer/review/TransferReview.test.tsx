/*
 * Drives the transfer flow in the rendered app, from the form to each outcome, with the transfer
 * request answered as the test prescribes. The shared helper stops at the review, so every test
 * presses Confirm itself. Success, a lost answer and a definite failure differ in where the user
 * may go next, and after a lost answer the repeated request must equal the first.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { router } from '@/navigation/router'
import { loseConnection, refuse, type TestAnswers } from '@wisp/data/testing'
import { choose, open, press, type } from '@/testing/transferSteps'

const transfer = 'v2CreateOutboundTransfer'
/**
 * The value is in cents: 2000 is the $20.00 that the helper types.
 */
const moved = {
  id: 'obt_1',
  cancelable: false,
  status: 'succeeded',
  created: '2026-01-01T00:00:00Z',
  amount: { currency: 'usd', value: 2000 },
}

/** Reviews $20.00 from the operating account to "Taxes". */
async function review(answers: TestAnswers) {
  const app = await open({ answers })
  await choose('To', '$90.00')
  type('20.00')
  fireEvent.changeText(screen.getByLabelText('Internal note'), 'For flour')
  await press('Continue')
  // Confirm appears only once the review is drawn, so the tests can act at once.
  await screen.findByRole('button', { name: 'Confirm' })
  return app
}

test('what was chosen is shown and moved, and nothing leads back to the form', async () => {
  const app = await review({ [transfer]: moved })
  for (const text of ['$20.00', 'Operating account', 'Taxes', 'For flour']) {
    expect(screen.getAllByText(text).length).toBeGreaterThan(0)
  }
  await press('Confirm')
  await screen.findByText('$20.00 is now available in Taxes')
  expect(app.pathname()).toBe('/transferFlow/success')
  expect(app.requests(transfer)).toHaveLength(1)
  // Back from success must skip the review, where Confirm could be pressed again.
  act(() => router.back())
  expect(app.pathname()).toBe('/home')
})

test('after a lost answer the review offers only the same request, and closing', async () => {
  const app = await review({ [transfer]: loseConnection })
  await press('Confirm')
  await screen.findByText('This money may have moved')
  // Going back is tried on purpose: the path must not change while the outcome is unknown.
  act(() => router.back())
  expect(app.pathname()).toBe('/transferFlow/review')
  // Still offline when the permissions are polled: the repetition must act in the same account and mode.
  app.serve({ inlineRetrieveUserPermissions: loseConnection })
  // Five and a half minutes of fake time, run while both requests still fail.
  await act(async () => jest.advanceTimersByTimeAsync(330_000))
  app.serve({ [transfer]: moved })
  await press('Try again')
  await screen.findByText('$20.00 is now available in Taxes')
  const [first, second] = app.requests(transfer)
  // A repetition that differed could count as a second transfer.
  expect(second).toEqual(first)
  await screen.unmountAsync()

  const other = await review({ [transfer]: loseConnection })
  await press('Confirm')
  await screen.findByText('This money may have moved')
  await press('Close')
  expect(other.pathname()).toBe('/home')
})

/**
 * Shared by the answer and the expectation: a refusal's own message is shown as it came.
 */
const reason = 'The account has only $10.00.'

test.each([
  ['a refusal', refuse(400, { code: 'balance_insufficient', message: reason }), reason],
  ['a transfer that failed', { ...moved, status: 'failed' }, 'Something went wrong. Please try again.'],
])('%s is shown as a failure, which can only be closed', async (_name, answer, message) => {
  const app = await review({ [transfer]: answer })
  await press('Confirm')
  await screen.findByText('Transfer failed')
  screen.getByText(message)
  await press('Close')
  expect(app.pathname()).toBe('/home')
})
