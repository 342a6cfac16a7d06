/*
 * Tests the frame around the steps: who gets into the flow, what a flag changed midway does, and
 * when closing asks first. Most tests open a path with `open` and compare the path afterwards.
 * Closing goes either through the visible button or directly through `closeSendMoneyFlow`. Flag
 * overrides live outside the rendered tree, so they are cleared after each test.
 */
import { act, fireEventAsync, screen, waitFor } from '@testing-library/react-native'
import { router } from '@/navigation/router'
import { clearAllOverrides, setFlagOverride } from '@/session/access/flagOverrides'
import { details, openReview } from '@/testing/openPayoutReview'
import { renderScreen, type ScreenOptions } from '@/testing/renderScreen'
import { closeSendMoneyFlow, hasNoAnimation } from './sendMoneyRoutes'

const enabled = 'ivro_mobile_holdra_send_enabled'
const permissions = ['Query_v2SearchRecipientsInternal', 'Mutation_v2CreateAccount']
const list = '/sendMoneyFlow/selectRecipient'

/**
 * Flags and permissions from the options replace the defaults as a whole, so `permissions: []`
 * grants none. The answers stand after the spread and cannot be replaced.
 */
const open = (path: ScreenOptions['at'], options: ScreenOptions = {}) =>
  renderScreen(path ?? list, {
    flags: [enabled],
    permissions,
    ...options,
    answers: { v2SearchRecipientsInternal: { recipients: null, next_page: null, previous_page: null } },
  })
/**
 * More than one Close button may be mounted, and the last one found is pressed. If there is none,
 * the search itself fails.
 */
const close = async () =>
  fireEventAsync.press((await screen.findAllByRole('button', { name: 'Close' })).at(-1)!)

afterEach(() => act(() => clearAllOverrides('acct_test')))

test('who may not send money is led to the balances', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation()
  const app = await open(list, { flags: ['ivro_mobile_disable_send_money_for_app_update'] })
  await waitFor(() => expect(app.pathname()).toBe('/balances'))
  expect(warn).toHaveBeenCalledWith(expect.stringContaining('not enabled'))
})

// The same override is set in two places: on the review it changes nothing, on the list it brings
// up the update screen.
test('a flow that is switched off meanwhile stays open only from the review on', async () => {
  const needsUpdate = 'ivro_mobile_disable_send_money_for_app_update'
  const app = await openReview(details)
  await screen.findByRole('button', { name: 'Confirm' })
  await act(() => setFlagOverride('acct_test', needsUpdate, true))
  expect(app.pathname()).toBe('/sendMoneyFlow/review')
  expect(screen.queryByText('Update required')).toBeNull()
  // Without this the second half would begin with the override already set, and not show a change
  // while the flow is open.
  await act(() => clearAllOverrides('acct_test'))
  await screen.unmountAsync()

  await open(list)
  await act(() => setFlagOverride('acct_test', needsUpdate, true))
  await screen.findByText('Update required')
})

test('an app that is too old to send money says so, and can be used otherwise', async () => {
  const app = await open(list, { flags: [enabled, 'ivro_mobile_disable_send_money_for_app_update'] })
  await screen.findByText('Update required')
  await close()
  expect(app.pathname()).toBe('/balances')
})

test.each(['payoutDetails', 'review', 'result', 'cancelPayout'] as const)(
  'a reload on %s starts again at the list',
  async (step) => {
    // Opening the path directly starts with fresh flow state, in which no earlier step has been
    // taken.
    const app = await open(`/sendMoneyFlow/${step}`)
    await waitFor(() => expect(app.pathname()).toBe(list))
  },
)

test('without the right there is an error view that can be closed', async () => {
  const app = await open(list, { permissions: [] })
  await screen.findByText("You don't have permission to do this")
  await close()
  expect(app.pathname()).toBe('/balances')
})

const closeFromStep = () => act(async () => closeSendMoneyFlow())

test('closing half-way asks first, once', async () => {
  const app = await open(list)
  await act(async () => router.push('/sendMoneyFlow/createRecipient'))
  await closeFromStep()
  // The question is already open. DiscardDialog keeps the earlier action and ignores this one, so
  // a single answer settles both.
  await closeFromStep()
  await fireEventAsync.press(await screen.findByText('Continue sending'))
  expect(app.pathname()).toBe('/sendMoneyFlow/createRecipient')
  // Waits for the old dialog to go, so that the next search finds the question asked anew.
  await waitFor(() => expect(screen.queryByText('Discard changes?')).toBeNull())
  await closeFromStep()
  await fireEventAsync.press(await screen.findByText('Discard'))
  await waitFor(() => expect(app.pathname()).toBe('/balances'))
})

test('a question left unanswered on one step does not come up on a later one', async () => {
  const app = await open(list)
  await act(async () => router.push('/sendMoneyFlow/createRecipient'))
  await closeFromStep()
  await screen.findByText('Discard changes?')
  // As the browser does, or a request that ends now.
  await act(async () => router.back())
  expect(app.pathname()).toBe(list)
  // On the list the dialog was unmounted together with its pending action, so it starts without
  // one here.
  await act(async () => router.push('/sendMoneyFlow/createRecipient'))
  expect(screen.queryByText('Discard changes?')).toBeNull()
})

// Each row has a name, a path and extra flags. The list is not a guarded step; createRecipient is
// one, but the flag turns the question off.
test.each([
  ['on the list', list, []],
  [
    'while the question is switched off',
    '/sendMoneyFlow/createRecipient',
    ['ivro_mobile_disable_send_money_close_confirmation'],
  ],
] as const)('%s, closing does not ask', async (_case, path, flags) => {
  const app = await open(path, { flags: [enabled, ...flags] })
  await closeFromStep()
  expect(app.pathname()).toBe('/balances')
})

// The first three rows each fail a different condition: no params, no `animation` key, and a value
// other than "none".
test.each([
  [undefined, false],
  [{}, false],
  [{ animation: 'default' }, false],
  [{ animation: 'none' }, true],
])('%j opens without animation: %s', (params, isStill) => {
  expect(hasNoAnimation(params)).toBe(isStill)
})
