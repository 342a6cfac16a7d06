/*
 * Checks that a customer list whose response breaks off ends in an error that the user can retry.
 */
import { launchApp } from './launchApp'
import { network } from './network'

test('a list whose response breaks off fails after a minute, and can be loaded again', async () => {
  const app = await launchApp()
  await app.signIn('owner')
  const { breaksBody } = network
  network.breaksBody = ({ url }) => url.pathname === '/v1/unified_customers_list'
  app.router.navigate('/customers')
  await app.settle()
  // Jest's clock jumps ahead, so the minute costs no real time.
  jest.advanceTimersByTime(60_000)
  await app.settle()

  network.breaksBody = breaksBody
  await app.press(app.screen.getByText('Try again'))
  expect(app.screen.getAllByText(/@example\.com/)).not.toEqual([])
  await app.close()
})
