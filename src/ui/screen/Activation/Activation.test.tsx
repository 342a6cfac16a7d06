/*
 * Exercises the activation flow on mocked edges: the gate around the app, the steps from e-mail
 * through two-factor to business details, and the web pages that two of them open. The Session
 * component rewrites the account and user from the stepsDone counter, so a test moves the flow on
 * by setting a number, as a refreshed account would. Advancing fake time drives polling and
 * timeouts, and the tests play the web pages by sending their messages, loads and failures.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { type ReactNode, useContext } from 'react'
import { Linking, Text } from 'react-native'
import { AppLogger } from '@/observability/AppLogger'
import { paymentsSdk } from '@/platform/paymentsSdk'
import { AuthActionsContext, SessionDataContext } from '@/session/records/sessionContexts'
import { createStore } from '@/storage/createStore'
import { renderScreen } from '@/testing/renderScreen'
import { findWebPage } from '@/testing/webPage'
import { useKelmorFetch } from '@/transport/http/useKelmorFetch'
import { ActivationScreen } from './ActivationScreen'
import { twoFactorAddedBy } from './activationSteps'
import { ActivationWrapper } from './ActivationWrapper'
import { TwoFactorSetup } from './TwoFactorSetup'

// The publishable key is a plain fetch, which `answers` does not reach.
jest.mock('@/transport/http/useKelmorFetch')
const fetchKey = jest.fn()
/**
 * Resolves without changing the session, so the account moves on just when a test sets stepsDone.
 */
const refreshAccount = jest.fn(async () => undefined)
beforeEach(() => {
  // This store lives at module level, so a user marked by one test would otherwise count as having
  // two-factor in the next.
  twoFactorAddedBy.reset()
  // mockReset also drops one-time answers that a test queued but did not use.
  jest.mocked(useKelmorFetch).mockReturnValue(fetchKey.mockReset())
  refreshAccount.mockClear()
})

/** How many of e-mail, two-factor and details the server reports as done. */
const stepsDone = createStore(0)

function Session({ children }: { children: ReactNode }) {
  const { account, user, otherAccounts } = useContext(SessionDataContext).sessionInfo!
  const done = stepsDone.useSelector((count) => count)
  // Steps are cumulative: a count of 2 means e-mail and two-factor are done, and the account is
  // not activated until 3.
  const sessionInfo = {
    otherAccounts,
    user: { ...user, email_confirmed: done > 0, two_factor_enabled: done > 1 },
    account: { ...account, activated: done > 2 },
  }
  return (
    <AuthActionsContext value={{ ...useContext(AuthActionsContext), refreshAccount }}>
      <SessionDataContext value={{ sessionInfo }}>{children}</SessionDataContext>
    </AuthActionsContext>
  )
}

/**
 * The count is set before rendering, so the first render already sees it.
 */
function open(done: number, element = <ActivationScreen />) {
  stepsDone.set(done)
  return renderScreen(<Session>{element}</Session>, { at: '/activation' })
}

const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))

test.each([
  [{ account: { activated: false } }, 'Finish your account setup'],
  [{ account: { activated: false }, testMode: true }, 'Content'],
  [{ user: { two_factor_enabled: false } }, 'Content'],
])('with %j the gate shows "%s"', async (options, text) => {
  await renderScreen(
    <ActivationWrapper>
      <Text>Content</Text>
    </ActivationWrapper>,
    options,
  )
  expect(await screen.findByText(text)).toBeTruthy()
})

test('a user who passes the gate may still have to add two-factor', async () => {
  await renderScreen('/activation', { user: { two_factor_enabled: false } })
  expect(await screen.findByText('Keep your account secure')).toBeTruthy()
})

test('polls silently until the e-mail is confirmed', async () => {
  await open(0)
  await screen.findByText('First, check ada@example.com for a link to verify your email.')
  await wait(10_000)
  act(() => stepsDone.set(1))
  await wait(10_000)
  // The whole list is compared, so an extra call, or one that isn't silent, fails the test.
  expect(refreshAccount.mock.calls).toEqual([[{ isSilent: true }], [{ isSilent: true }]])
})

// Jumping from 0 to 3 reports the step that was open and the completion, not the steps skipped
// between; starting at 3 reports nothing, since nothing was completed here.
test.each([
  [0, ['verify_email', 'complete'], 0],
  [2, ['onboarding', 'complete'], 1],
  [3, [], 0],
])('activation with %i steps done completes %j', async (done, steps, successes) => {
  const app = await open(done)
  act(() => stepsDone.set(3))
  await wait(0)
  expect(app.events('account_activation.step_completed').map(({ step }) => step)).toEqual(steps)
  expect(app.events('embedded_component.succeeded')).toHaveLength(successes)
})

describe('the business’s details', () => {
  const withKey = async () => Response.json({ publishable_key: 'pk_live_1' })

  test.each([
    ['an empty key', () => fetchKey.mockResolvedValueOnce(Response.json({ publishable_key: '' }))],
    ['a failed fetch', () => fetchKey.mockRejectedValueOnce(new Error('Offline'))],
    [
      'an SDK that throws',
      () =>
        jest.spyOn(paymentsSdk, 'initZorvak').mockImplementationOnce(() => {
          throw new Error('No')
        }),
    ],
  ])('%s shows a toast, and the next press fetches the key again', async (_, fail) => {
    // The lasting answer is set first, and the one-time failure wins for the first call alone. In
    // the SDK case the key itself arrives, yet it has to be fetched again.
    fetchKey.mockImplementation(withKey)
    fail()
    const app = await open(2)
    fireEvent.press(await screen.findByText('Continue'))
    await waitFor(() => expect(app.toasts()).toEqual(['Something went wrong. Please try again.']))
    fireEvent.press(screen.getByText('Continue'))
    await screen.findByText('Onboarding')
    expect(fetchKey).toHaveBeenCalledTimes(2)
  })

  test('leaving refreshes the account once, and a second start keeps the key but begins a new flow', async () => {
    fetchKey.mockImplementation(withKey)
    const app = await open(2)
    fireEvent.press(await screen.findByText('Continue'))
    const page = await findWebPage('embedded-component')
    page.send('onExit')
    await wait(10)
    expect(refreshAccount).toHaveBeenCalledTimes(1)
    expect(app.events('embedded_component.exited')).toHaveLength(1)

    fireEvent.press(screen.getByText('Continue'))
    await waitFor(() => expect(app.events('embedded_component.viewed')).toHaveLength(2))
    const [first, second] = app.events('embedded_component.viewed')
    // The flow id tells one run of the form from another, so a second start needs its own, while
    // the key is reused: one fetch for two starts.
    expect(second?.['flow_id']).not.toBe(first?.['flow_id'])
    expect(fetchKey).toHaveBeenCalledTimes(1)
  })

  test('a form that fails to load can be tried again, and shows that it loads', async () => {
    fetchKey.mockImplementation(withKey)
    await open(2)
    fireEvent.press(await screen.findByText('Continue'))
    const page = await findWebPage('embedded-component')
    page.fail(-6)
    expect(screen.queryByLabelText('Loading')).toBeNull()
    fireEvent.press(screen.getByText('Try again'))
    expect(screen.getByLabelText('Loading')).toBeTruthy()
  })
})

describe('two-factor setup', () => {
  const openPage = async () => {
    await open(1, <TwoFactorSetup />)
    return findWebPage('two-factor-page')
  }

  test('a page that never reports itself shows 3 seconds after its first load', async () => {
    const page = await openPage()
    page.load()
    await wait(2000)
    // A second load 2 seconds in must not restart the wait: the indicator goes 3 seconds after the
    // first load, which is 1 second later.
    page.load(`${page.url}/next`)
    expect(screen.getByTestId('activity-indicator')).toBeTruthy()
    await wait(1000)
    expect(screen.queryByTestId('activity-indicator')).toBeNull()
  })

  test('once added, it is not asked for again, although the refresh of the account has failed', async () => {
    // Both screens are rendered together, since what the setup page reports has to reach the
    // activation screen.
    const both = (
      <>
        <ActivationScreen />
        <TwoFactorSetup />
      </>
    )
    await open(1, both)
    const page = await findWebPage('two-factor-page')
    // stepsDone stays at 1, so the session still lacks two-factor; the step passes on the page's
    // message alone.
    page.send('twoFactorAdded.v1')
    expect(await screen.findByText('Tell us about your business')).toBeOnTheScreen()
  })

  test('a page that fails to load says so, and can be tried again', async () => {
    const page = await openPage()
    page.fail(-6)
    expect(screen.queryByTestId('activity-indicator')).toBeNull()
    fireEvent.press(screen.getByText('Try again'))
    expect(screen.getByTestId('activity-indicator')).toBeTruthy()
    const next = await findWebPage('two-factor-page')
    next.send('pageLoaded.v1')
    expect(screen.queryByTestId('activity-indicator')).toBeNull()
  })

  test('opens no foreign scheme, and offers an authenticator app without logging the secret', async () => {
    // The upper-case scheme checks that matching ignores case.
    const secretLink = 'OTPAUTH://totp/ada?secret=S3CRET'
    // The rejection carries the link in its message, so logging the error as it is would leak the
    // secret.
    const openUrl = jest
      .spyOn(Linking, 'openURL')
      .mockRejectedValue(new Error(`Could not open URL ${secretLink}`))
    const logs = (['log', 'warn', 'error'] as const).map((level) => jest.spyOn(AppLogger, level))
    const page = await openPage()
    page.send('manuallyHandleNavigation', 'intent://pay')
    page.send('manuallyHandleNavigation', secretLink)
    await screen.findByText('Authenticator app not found')
    expect(openUrl.mock.calls).toEqual([[secretLink]])
    // An Error shows its message through String but not through JSON.stringify, and a plain object
    // shows its fields the other way round, so both forms are searched.
    expect(
      logs
        .flatMap(({ mock }) => mock.calls.flat())
        .map((part) => String(part) + JSON.stringify(part))
        .join(),
    ).not.toContain('S3CRET')
  })
})
