/*
 * Checks what the user reads on the refund screen and the banner for each kind of outcome. Most
 * tests open the refund route with its parameters in the URL, press Refund against a canned answer
 * and look for the resulting text; the banner test supplies an operation through the context
 * instead.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { createPhoneTextField } from '@/testing/phoneTextField'
import { renderScreen } from '@/testing/renderScreen'
import { loseConnection, refuse } from '@wisp/data/testing'
import RefundOperationBanner from './RefundOperationBanner'
import { RefundOperationContext } from './RefundOperationContext'

/**
 * Nothing is refunded yet, so the full 1000, shown as $10.00, can be offered.
 */
const charge = { id: 'ch_1', object: 'charge', amount: 1000, amount_refunded: 0 }

// A lost connection has no status, so the outcome is unknown and the text must not claim a
// failure. The retry then gets a 400, which settles it, and the server's own message appears.
test('a refund is called failed only once the server has refused it', async () => {
  const app = await renderScreen('/refund?chargeId=ch_1&amount=1000&amountRefunded=0&currency=usd', {
    answers: { 'GET /v1/charges/:charge': charge, 'POST /v1/refunds': loseConnection },
  })
  fireEvent.press(await screen.findByRole('button', { name: 'Refund' }))
  expect(await screen.findByText('Refund not confirmed')).toBeOnTheScreen()
  expect(screen.getByText(/may have gone through/)).toBeOnTheScreen()

  app.serve({ 'POST /v1/refunds': refuse(400, { message: 'Too much' }) })
  fireEvent.press(screen.getByRole('button', { name: 'Retry' }))
  expect(await screen.findByText('Refund failed')).toBeOnTheScreen()
  expect(screen.getByText('Too much')).toBeOnTheScreen()
})

// Creating the refund succeeded in both cases, but the money has not gone back, so the title must
// say started and not successful.
test.each([
  ['pending', 'The refund of $10.00 is still being processed'],
  ['requires_action', 'The customer has to respond before $10.00 can be refunded'],
])('a refund that is only begun (%s) says what is missing', async (status, missing) => {
  const refund = { id: 're_1', object: 'refund', amount: 1000, currency: 'usd', status }
  await renderScreen('/refund?chargeId=ch_1&amount=1000&amountRefunded=0&currency=usd', {
    answers: { 'GET /v1/charges/:charge': charge, 'POST /v1/refunds': refund },
  })
  fireEvent.press(await screen.findByRole('button', { name: 'Refund' }))
  expect(await screen.findByText(missing)).toBeOnTheScreen()
  expect(screen.getByText('Refund started')).toBeOnTheScreen()
})

// The server returns a proper refund object here, so the failure has to be recognised from its
// status. There is no server message to show, hence the general text.
test.each(['failed', 'canceled'])('a refund with the status %s says that it failed', async (status) => {
  const refund = { id: 're_1', object: 'refund', amount: 1000, currency: 'usd', status }
  await renderScreen('/refund?chargeId=ch_1&amount=1000&amountRefunded=0&currency=usd', {
    answers: { 'GET /v1/charges/:charge': charge, 'POST /v1/refunds': refund },
  })
  fireEvent.press(await screen.findByRole('button', { name: 'Refund' }))
  expect(await screen.findByText('Refund failed')).toBeOnTheScreen()
  expect(screen.getByText('Something went wrong. Please try again.')).toBeOnTheScreen()
})

test('nor does the banner call a refund complete that is only begun', async () => {
  const intent = { chargeId: 'ch_1', amount: 1000, amountRefunded: 0, currency: 'usd' }
  // `status` is what separates this from a completed refund, as `kind` is `succeeded` for both.
  // The cast below lets the context value hold just the operation.
  const operation = { kind: 'succeeded', intent, amount: 1000, currency: 'usd', status: 'pending' }
  await renderScreen(
    <RefundOperationContext value={{ operation } as never}>
      <RefundOperationBanner />
    </RefundOperationContext>,
  )
  expect(await screen.findByText('$10.00 refund started. Tap to view details.')).toBeOnTheScreen()
})

test('the first digits typed replace the offered amount, however quickly they come', async () => {
  const app = await renderScreen('/refund?chargeId=ch_1&amount=1000&amountRefunded=0&currency=usd', {
    answers: { 'GET /v1/charges/:charge': charge, 'POST /v1/refunds': refuse(400, { message: 'No' }) },
  })
  await screen.findByLabelText('Amount in USD')
  createPhoneTextField(() => screen.getByLabelText('Amount in USD'), { atOnce: 3 }).type('425')
  fireEvent.press(screen.getByRole('button', { name: 'Refund' }))
  await screen.findByText('Refund failed')
  // Digits added to the offered 1000 would not give 425, so this amount proves that it was
  // replaced.
  expect(app.requests('POST /v1/refunds')).toMatchObject([{ input: { amount: 425 } }])
})
