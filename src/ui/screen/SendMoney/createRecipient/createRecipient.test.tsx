/*
 * Drives the form for a new recipient through whole screens: each test opens a route with canned
 * answers, acts on what is visible, and then checks the path, the texts or the requests that were
 * sent. The web pages for the step-up and for the recipient's details are played by sending the
 * messages they would post. `app.serve` swaps an answer midway, so it has to come before the step
 * that causes the next request. The publishable key comes from `fetchKey` instead, which is set up
 * anew before each test.
 */
import { act, fireEvent, fireEventAsync, screen, waitFor, within } from '@testing-library/react-native'
import { Modal, Platform } from 'react-native'
import { SecureStorageKeys } from '@/storage/keyNames'
import { updateStorageState } from '@/storage/useStorageState'
import { renderScreen, type ScreenOptions } from '@/testing/renderScreen'
import { findWebPage } from '@/testing/webPage'
import { useKelmorFetch } from '@/transport/http/useKelmorFetch'
import { loseConnection, refuse, type TestRequest } from '@wisp/data/testing'
import type { ReactTestInstance } from 'react-test-renderer'

// The publishable key is a plain fetch, which `answers` does not reach.
jest.mock('@/transport/http/useKelmorFetch')
// They need the phone's identifiers.
jest.mock('@/transport/http/useWebViewCookies', () => ({
  useWebViewCookies: () => ({ cookies: [], isLoading: false }),
}))
const fetchKey = jest.fn()
beforeEach(() => {
  updateStorageState(SecureStorageKeys.sessionAPIKey, 'sk_1')
  // Builds a new Response on each call, because a response body can be read only once. The reset
  // also drops the rejection that one test sets.
  fetchKey.mockReset().mockImplementation(async () => Response.json({ publishable_key: 'pk_test_1' }))
  jest.mocked(useKelmorFetch).mockReturnValue(fetchKey)
})

const create = 'v2CreateAccount'
const capabilities = 'v2RetrieveRecipientConfigurationSupportableCapabilities'
const account = 'v2RoutingRetrieveAccount'
const path = '/sendMoneyFlow/createRecipient'
const list = '/sendMoneyFlow/selectRecipient'

const ada = { id: 'acct_ada', name: null, email: 'ada@example.com' }
const demand = refuse(403, { code: 'auth_challenge_required' })
/**
 * Refuses until the input carries a challenge secret, so one creation takes two requests: the
 * first gets the 403, the second gets `ada`.
 */
const asksOnce = ({ input }: TestRequest) => (input['challenge_secret'] ? ada : demand())
const offering = (...recipient: string[]) => ({ supportable_capabilities: { recipient } })
const due = { description: 'dob', awaiting_action_from: 'user', deadline: { status: 'currently_due' } }
/**
 * Without arguments nothing is due, and leaving the details form leads on to the payout. With
 * `due` it leads to the list.
 */
const details = (...requirements: object[]) => ({
  id: 'acct_ada',
  legal_entity_data: { country: 'US' },
  requirements,
  configuration: null,
})
const bank = { id: 'pm_1', type: 'bank_account', bank_account: { country: 'US' }, card: null }

/**
 * Flags are added to the one that enables the flow, and answers replace the defaults key by key:
 * `{ [create]: demand }` leaves the other three as they are. Permissions given in the options
 * replace the whole list. The e-mail is filled in from the path.
 */
const open = ({ answers, flags = [], ...options }: ScreenOptions = {}) =>
  renderScreen(`${path}?recipientEmail=ada@example.com`, {
    flags: ['ivro_mobile_holdra_send_enabled', ...flags],
    permissions: [
      'Mutation_v2CreateAccount',
      'Query_v2RetrieveRecipientConfigurationSupportableCapabilities',
    ],
    ...options,
    answers: {
      [create]: ada,
      [capabilities]: offering('bank_accounts_wire', 'bank_accounts_local', 'cards'),
      [account]: details(),
      v2ListPayoutMethods: { data: [bank], next_page: null },
      ...answers,
    },
  })

/**
 * Moves Jest's fake timers on by 100 ms and lets pending promises run, inside `act` so that the
 * resulting renders are done before the next check.
 */
const settle = () => act(async () => jest.advanceTimersByTimeAsync(100))
const button = (name: string | RegExp) => screen.findByRole('button', { name })
const press = async (name: string | RegExp) => fireEventAsync.press(await button(name))
const email = () => screen.findByLabelText('Recipient e-mail')

/**
 * Needs a valid e-mail in the form already. The pattern matches only the start of the option's
 * name, so any text after it does not matter.
 */
async function send() {
  await press(/^Bank transfer/)
  await press('Continue')
}
const leaveForm = async () => (await findWebPage('embedded-component')).send('onExit')
const findChallenge = () => findWebPage('acf-challenge-modal-webview')

test('adds a recipient once through two taps and a step-up, and goes on when they can be paid', async () => {
  const app = await open({ answers: { [create]: asksOnce } })
  await press(/^Wire transfer/)
  const next = await button('Continue')
  // Both taps share one `act`, so the second comes before a render could have disabled the button.
  await act(async () => {
    fireEvent.press(next)
    fireEvent.press(next)
  })
  const page = await findChallenge()
  page.send('acf_complete', JSON.stringify({ digest: { secret: 'acfs_1' } }))
  await settle()
  const form = await findWebPage('embedded-component')
  const input = {
    email: 'ada@example.com',
    legal_entity_data: { country: 'US' },
    configuration: { recipient_data: { features: { bank_accounts: { wire: { requested: true } } } } },
  }
  // An array must match in length too, so this also proves that the second tap sent nothing: there
  // is one request without the secret and one with it. `wire` is requested because that option was
  // pressed.
  expect(app.requests(create).map((request) => request.input)).toMatchObject([
    input,
    { ...input, challenge_secret: 'acfs_1' },
  ])
  // `details()` has no requirements, so the way leads on to the payout instead of back to the
  // list.
  form.send('onExit')
  await settle()
  expect(app.pathname()).toBe('/sendMoneyFlow/payoutDetails')
})

test('the first recipient, with details due, leads to a list that has them', async () => {
  const search = 'v2SearchRecipientsInternal'
  const found = (...recipients: object[]) => ({ recipients, next_page: null, previous_page: null })
  // Starts on the list's path with no recipients, where the form is shown at once. The lookup of
  // capabilities gets neither a permission nor an answer here, and a bank transfer is still
  // offered.
  const app = await renderScreen(list, {
    flags: ['ivro_mobile_holdra_send_enabled'],
    permissions: ['Mutation_v2CreateAccount', 'Query_v2SearchRecipientsInternal'],
    answers: {
      [search]: found(),
      [create]: ada,
      [account]: details(due),
      v2ListPayoutMethods: { data: [bank], next_page: null },
    },
  })
  await fireEventAsync.changeText(await email(), 'ada@example.com')
  await send()
  // Served before the form is left, so that the search made afterwards finds the new recipient.
  app.serve({ [search]: found({ ...ada, country: 'US', created: '2026-01-02T00:00:00Z' }) })
  await leaveForm()
  await button(/^ada@example.com/)
  expect(app.pathname()).toBe(list)
})

test('a form that cannot open says so, and closing it leads to the list', async () => {
  jest.spyOn(console, 'error').mockImplementation()
  // Replaces the default from `beforeEach`: without a publishable key the details form cannot
  // open, although the recipient has been created.
  fetchKey.mockRejectedValue(new Error('Offline'))
  const app = await open()
  await send()
  await screen.findByText("The form for the recipient's details could not be opened")
  await fireEventAsync.press(screen.getByText('Close'))
  expect(app.pathname()).toBe(list)
})

test('a cancelled step-up leaves everything as it was', async () => {
  const app = await open({ answers: { [create]: demand } })
  await send()
  ;(await findChallenge()).send('acf_cancelled')
  // The button is enabled again only once the cancellation has been handled, hence the wait.
  await waitFor(async () => expect(await button('Continue')).toBeEnabled())
  expect(screen.queryByText(/^Something went wrong/)).toBeNull()
  expect((await email()).props.value).toBe('ada@example.com')
  // Cancelling must not send the creation a second time, with or without a secret.
  expect(app.requests(create)).toHaveLength(1)
})

test('after a lost answer the form is locked, and trying again repeats the request', async () => {
  const app = await open({ answers: { [create]: loseConnection } })
  await send()
  await screen.findByText(/^This recipient may have been added/)
  // The recipient may exist by now, so the input must stay what it was for the retry to be the
  // same request.
  expect((await email()).props.readOnly).toBe(true)
  app.serve({ [create]: ada })
  await press('Try again')
  await findWebPage('embedded-component')
  const [first, ...retries] = app.requests(create)
  expect(JSON.stringify(first?.headers)).toMatch(/idempotency-key/i)
  // Compares headers as well as input, so the idempotency key has to be the same. It also shows
  // that there was exactly one retry.
  expect(retries).toEqual([first])
})

test('says what is missing, and keeps what was typed', async () => {
  // This answer matters only from the second attempt on, as the first is stopped in the form.
  const app = await open({ answers: { [create]: refuse(400, { code: 'invalid_fields' }) } })
  await fireEventAsync.changeText(await email(), 'ada@example')
  await press('Continue')
  await screen.findByText('Enter a valid email address')
  screen.getByText('Select a method.')
  // Both faults are shown together, and neither lets a request out.
  expect(app.requests(create)).toHaveLength(0)

  // The space at the end is deliberate: the field keeps it after the failure, while the request
  // carries the trimmed address. Typing also clears the earlier message.
  await fireEventAsync.changeText(await email(), 'ada@example.org ')
  expect(screen.queryByText('Enter a valid email address')).toBeNull()
  await send()
  await screen.findByText('Something went wrong. Please try again.')
  expect((await email()).props.value).toBe('ada@example.org ')
  expect(app.requests(create)).toMatchObject([{ input: { email: 'ada@example.org' } }])

  const reason = 'This address belongs to your own business.'
  // With a `user_message` the refusal shows that text in place of the general one. The method is
  // still selected, so pressing Continue is enough.
  app.serve({ [create]: refuse(400, { code: 'invalid_fields', user_message: reason }) })
  await press('Continue')
  await screen.findByText(reason)
})

test('the methods follow the country, and a failed lookup can be repeated', async () => {
  const app = await open()
  await press(/^Wire transfer/)
  // The lookup for the first country has already been answered, so this refusal meets the one for
  // Japan.
  app.serve({ [capabilities]: refuse(500, {}) })
  await press('Recipient country')
  await fireEventAsync.changeText(await screen.findByPlaceholderText('Search by country or code'), 'xx')
  await screen.findByText('No countries found')
  // Matches by country code, as "jp" does not occur in "Japan".
  await fireEventAsync.changeText(screen.getByPlaceholderText('Search by country or code'), 'jp')
  await press('Japan')
  await screen.findByText('The methods for this country could not be loaded.')
  app.serve({ [capabilities]: offering('bank_accounts_local') })
  await press('Try again')
  // Wire transfer was chosen for the first country but is not offered for Japan, so a method is
  // picked again here.
  await send()
  await findWebPage('embedded-component')
  expect(app.requests(create)).toMatchObject([{ input: { legal_entity_data: { country: 'JP' } } }])
})

test('while sending abroad is off, only the United States and a bank transfer are offered', async () => {
  await open({ flags: ['ivro_mobile_disable_international_send'] })
  await button(/^Bank transfer/)
  screen.getByText('United States')
  expect(screen.queryByRole('button', { name: 'Recipient country' })).toBeNull()
  // The default answer does list the wire capability, so it is the flag that keeps the option
  // away.
  expect(screen.queryByText('Wire transfer')).toBeNull()
})

test('while adding recipients is off, leads to the list', async () => {
  const app = await open({ flags: ['ivro_mobile_disable_send_recipient_creation'] })
  await waitFor(() => expect(app.pathname()).toBe(list))
})

test("on iOS, the form's own step-up is drawn in the form's window, as no second one would show beside it", async () => {
  await open()
  await send()
  const form = await findWebPage('embedded-component')
  // Replaced only after the details form has opened, so the change affects just the step-up that
  // follows.
  jest.replaceProperty(Platform, 'OS', 'ios')
  form.send('onAuthChallengeRequired', JSON.stringify({ requestId: 'req_1', spec: { action: 'kyc' } }))
  await findChallenge()
  // Modals that are mounted but not visible are found too, and must not count as windows.
  const windows = screen.UNSAFE_getAllByType(Modal).filter(({ props }) => props.visible)
  expect(windows).toHaveLength(1)
  within(windows[0] as ReactTestInstance).getByTestId('acf-challenge-content')
})
