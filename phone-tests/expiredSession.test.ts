/*
 * Checks that the password form for an expired session stays away once it is cancelled, until the
 * user asks for something again. The `network` switch makes the session expire after the sign-in,
 * so the app is already open when its requests start to fail. The first test covers several
 * screens in both looks, the second a screen that keeps asking for rates.
 */
import { launchApp } from './launchApp'
import { network } from './network'

const title = 'Sign in again to continue'

afterEach(() => {
  // The switch outlives a launch, so a failed test would otherwise leave the next one with an
  // expired session.
  network.isSessionExpired = false
})

test.each([
  ['classic', false],
  ['2026', true],
])('in the %s look, a closed password form stays closed, and the user can sign out', async (_look, isNew) => {
  const app = await launchApp()
  const { screen, router, exchanges, settle, touch, press } = app
  const countRequests = () => exchanges.filter(({ url }) => /^\/(v1|ajax|graphql)/.test(url.pathname)).length
  await app.signIn('owner', { ivro_mobile_new_ui_enabled: isNew })

  network.isSessionExpired = true
  // All four take less than five minutes, after which the app checks the user's permissions again.
  for (const path of ['/balances', '/payments', '/createPayout', '/home'] as const) {
    router.navigate(path)
    await settle()
    expect(screen.queryAllByText(title)).not.toEqual([])
    const before = countRequests()
    // Screens below stay mounted with their own buttons; the last match is the latest one.
    await press(screen.getAllByText('Cancel').at(-1)!)
    touch(screen.getAllByText(/./)[0]!)
    jest.advanceTimersByTime(60_000)
    await settle()
    // Neither the touch nor the minute may bring back the form or send a request. The path is
    // compared with itself so that a failure names the screen.
    expect([path, screen.queryAllByText(title).length, countRequests() - before]).toEqual([path, 0, 0])
  }

  router.navigate('/settings/accountSwitcher')
  await settle()
  await press(screen.getByText('Sign out'))
  // The first press opens a confirmation with the same label, whose button comes last.
  await press(screen.getAllByText('Sign out').at(-1)!)
  expect(screen.getByTestId('sign-in-button')).toBeTruthy()
  await app.close()
})

test('it stays closed over a conversion, which asks for a new rate each time it is in front, until the user does', async () => {
  const app = await launchApp()
  const { screen, router, settle, press } = app
  await app.signIn('owner')
  router.navigate({ pathname: '/transferFlow/input', params: { flow: 'currency-conversion' } })
  await settle()

  network.isSessionExpired = true
  screen.getAllByTestId('amount-input-pos')[0]!.props.onChangeText('100')
  await settle()
  await press(screen.getByText('Cancel'))
  expect(screen.queryByText(title)).toBeNull()
  await press(screen.getByText('Try again'))
  expect(screen.getByText(title)).toBeTruthy()
  await app.close()
})
