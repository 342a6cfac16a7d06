/*
 * Starts a payout, a transfer and a payment to a recipient, and has the server refuse each with
 * `approval_required`. The app must then show the confirmation screen instead of an error, and
 * closing that must leave the whole flow for home.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { details, openReview } from '@/testing/openPayoutReview'
import { renderScreen } from '@/testing/renderScreen'
import { choose, open, press, type } from '@/testing/transferSteps'
import { refuse, type TestAnswers } from '@wisp/data/testing'

/**
 * The steps navigate to this route, so it has to be mounted beside their own.
 */
const alsoMount = ['/approvalConfirmation'] as const
/**
 * $500.00 in cents, which covers the $20.00 payout.
 */
const funds = [{ currency: 'usd', amount: 500_00, source_types: { card: 500_00, bank_account: 0 } }]

async function payOut(answers: TestAnswers) {
  const app = await renderScreen('/createPayout?currency=usd', {
    alsoMount,
    answers: {
      'GET /v1/balance': { available: funds },
      'GET /ajax/external_accounts': { external_accounts: [] },
      'GET /ajax/external_accounts/bank_accounts': {
        external_bank_accounts: [{ id: 'ba_1', currency: 'usd' }],
      },
      'GET /ajax/instant_payouts/merchant_data': refuse(400, { code: 'instant_payouts_not_enabled' }),
      ...answers,
    },
  })
  fireEvent.changeText(await screen.findByTestId('amount-input-pos'), '20.00')
  await press('Pay out $20.00')
  return app
}

async function transfer(answers: TestAnswers) {
  const app = await open({ alsoMount, answers })
  await choose('To', '$90.00')
  type('20.00')
  await press('Continue')
  await press('Confirm')
  return app
}

async function sendMoney(answers: TestAnswers) {
  const app = await openReview(details, {
    alsoMount: ['/sendMoneyFlow/review', ...alsoMount],
    answers,
  })
  // The review is not ready at once, and a press on a disabled button would be lost.
  await waitFor(() => expect(screen.getByRole('button', { name: 'Confirm' })).toBeEnabled())
  await press('Confirm')
  return app
}

// Each `start` ends right after the press that sends the request named beside it.
test.each([
  ['a payout', payOut, 'POST /v1/payouts'],
  ['a transfer', transfer, 'v2CreateOutboundTransfer'],
  ['money to a recipient', sendMoney, 'v2CreateOutboundPayment'],
])(
  '%s that waits for an approval says so, and its flow closes with the news',
  async (_name, start, request) => {
    const app = await start({ [request]: refuse(400, { code: 'approval_required', message: 'Ask first.' }) })
    await screen.findByText('Approval request submitted')
    expect(app.pathname()).toBe('/approvalConfirmation')
    await press('Close')
    // Gives the closing half a second of fake time to finish before the path is read.
    await act(() => jest.advanceTimersByTimeAsync(500))
    expect(app.pathname()).toBe('/home')
  },
)
