/*
 * Checks how links from the system act on the running app: before the sign-in, with no usable
 * target, and for another of the user's accounts.
 */
import { launchApp } from './launchApp'

/** Hands a URL to the running app as Android does: through the router, which calls `app/+native-intent.ts`. */
function openLink(url: string): void {
  // Required at call time, because a launch resets the modules and the app registers its listeners
  // on the new copy.
  const { Linking } = require('react-native') as typeof import('react-native')
  for (const [, listener] of jest.mocked(Linking).addEventListener.mock.calls) listener({ url })
}

test('a link from the system waits for the sign-in and switches the account; an unusable one closes nothing', async () => {
  const app = await launchApp()
  // Sent while signed out, so the route can open only after the sign-in below.
  openLink('zorvak://payouts/create')
  await app.settle()
  const { businesses } = await app.signIn('owner')
  expect(app.getRoute().pathname).toMatch(/^\/createPayout/)

  for (const url of ['zorvak://', 'zorvak://nothing']) openLink(url)
  await app.settle()
  expect(app.getRoute().pathname).toMatch(/^\/createPayout/)

  // The second business, so that the link has to switch accounts.
  const catering = businesses[1]!.id
  openLink(`zorvak://${catering}/balances`)
  // The switch's overlay outlasts the requests.
  for (let round = 0; round < 3; round += 1) await app.settle()
  expect(app.getRoute().pathname).toBe('/balances')
  expect(app.screen.getAllByText(/€\d/)).not.toEqual([])
  expect(app.exchanges.filter(({ url }) => url.pathname.startsWith('/ajax/user_devices/'))).toHaveLength(1)
  expect(app.takeProblems()).toEqual([])
  await app.close()
})
