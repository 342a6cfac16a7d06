/*
 * Checks that a failed reader connection can be retried with a single press, by rendering the
 * refund route with a test reader.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { AppLogger } from '@/observability/AppLogger'
import { addReader, readerAnswers } from '@/testing/addReader'
import { renderScreen } from '@/testing/renderScreen'

test('after a canceled connection, one tap connects again', async () => {
  jest.spyOn(AppLogger, 'error').mockImplementation()
  const { connectReader } = addReader()
  // Only the first attempt fails; later calls fall back to the mock's default behaviour.
  connectReader.mockResolvedValueOnce({ error: { code: 'CANCELED', message: 'Not accepted' } })
  const params = 'chargeId=ch_1&amount=1000&amountRefunded=0&currency=usd&paymentMethodType=interac_present'
  await renderScreen(`/refund?${params}`, { answers: readerAnswers })
  fireEvent.press(await screen.findByRole('button', { name: 'Connect Reader' }))
  await screen.findByText('Not accepted')
  fireEvent.press(await screen.findByRole('button', { name: 'Retry' }))
  // The refund button replaces the connect button only once the reader is connected, so finding it
  // proves that the one press was enough.
  expect(await screen.findByRole('button', { name: 'Refund' })).toBeOnTheScreen()
  expect(screen.queryByText('Not accepted')).toBeNull()
})
