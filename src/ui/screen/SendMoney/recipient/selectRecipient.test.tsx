/*
 * Tests the recipient step through the whole app: `open` renders the route with prepared answers,
 * and the tests then press, type and look at the path, the requests and the toasts. The default
 * answers describe a recipient who is ready to be paid, so a test replaces only what it is about.
 * `app.serve` changes answers midway, and promises held open let a test decide when a check ends.
 */
import { act, fireEventAsync, screen, waitFor } from '@testing-library/react-native'
import { router } from '@/navigation/router'
import { renderScreen, type ScreenOptions } from '@/testing/renderScreen'
import { refuse, type TestRequest } from '@wisp/data/testing'

const search = 'v2SearchRecipientsInternal'
const methods = 'v2ListPayoutMethods'
const account = 'v2RoutingRetrieveAccount'

const recipient = (id: string, name: string | null, country: string | null = 'US') => ({
  id,
  name,
  email: `${id}@example.com`,
  country,
  created: '2026-01-02T00:00:00Z',
})
const mill = recipient('mill', 'North Field Works')
const oven = recipient('oven', 'Rheinofen', 'DE')
/**
 * Has neither name nor country, which exercises the fallbacks of the row and the rule for
 * eligibility.
 */
const nameless = recipient('june', null, null)
const found = (...recipients: object[]) => ({ recipients, next_page: null, previous_page: null })

const bank = {
  id: 'pm_1',
  type: 'bank_account',
  bank_account: { country: 'US' },
  card: null,
  crypto_wallet: null,
}
/**
 * Without arguments nothing is required, so the recipient counts as ready.
 */
const details = (...requirements: object[]) => ({
  id: 'mill',
  legal_entity_data: { country: 'US' },
  requirements,
  configuration: null,
})
const due = { description: 'dob', awaiting_action_from: 'user', deadline: { status: 'currently_due' } }

/**
 * Flags are added to the default one, and answers override the defaults key by key. Other options,
 * such as `permissions`, replace theirs entirely.
 */
const open = ({ answers, flags = [], ...options }: ScreenOptions = {}) =>
  renderScreen('/sendMoneyFlow/selectRecipient', {
    flags: ['ivro_mobile_holdra_send_enabled', ...flags],
    permissions: ['Query_v2SearchRecipientsInternal'],
    ...options,
    answers: {
      // The filter tells a search from the initial list, since both use the same query.
      [search]: ({ input }: TestRequest) =>
        input['name_filter'] ? found(oven) : found(mill, oven, nameless),
      [methods]: { data: [bank], next_page: null },
      [account]: details(),
      ...answers,
    },
  })

/**
 * The accessible name of a row also contains its second line, hence patterns that match only the
 * beginning.
 */
const row = (name: string | RegExp) => screen.findByRole('button', { name })
const field = () => screen.findByLabelText('Search recipients')

test('shows the latest recipients, and pays one who is ready', async () => {
  const app = await open()
  await fireEventAsync.press(await row(/^North Field Works/))
  await waitFor(() => expect(app.pathname()).toBe('/sendMoneyFlow/payoutDetails'))
  // The limit comes from `initialResultsLimit` on the screen.
  expect(app.requests(search)[0]).toMatchObject({ input: { limit: 5 } })
  // The recipient's own payout methods, not the business's.
  expect(JSON.stringify(app.requests(methods)[0]?.input)).toContain('wksp_test/mill')
})

test('initials and texts make do with what is known', async () => {
  await open()
  await row(/^North Field Works/)
  const texts = ['NW', 'RH', 'JU', 'june@example.com', '—']
  // Initials are hidden from accessibility, so the query has to include hidden elements. Comparing
  // whole lists makes a failure show which text is missing.
  const shown = texts.filter((text) => screen.queryByText(text, { includeHiddenElements: true }))
  expect(shown).toEqual(texts)
})

test('searches by name, e-mail and id from the third character on', async () => {
  const app = await open()
  // Leaves out the request for the initial list, which has no filter.
  const searches = () => app.requests(search).filter(({ input }) => input['name_filter'])
  await fireEventAsync.changeText(await field(), 'rh')
  await screen.findByText('Keep typing to search')
  // Gives a delayed search time to start, so that the zero below means something.
  await act(async () => jest.advanceTimersByTimeAsync(1000))
  expect(searches()).toHaveLength(0)

  await fireEventAsync.changeText(await field(), 'rhe ')
  await waitFor(() => expect(screen.queryByText('Recent')).toBeNull())
  await row(/^Rheinofen/)
  // The space typed after "rhe" is gone from the filters. Matching against an array also checks
  // its length, so exactly one search was sent, and none for "rh".
  expect(searches().map(({ input }) => input)).toMatchObject([
    { name_filter: 'rhe', email_filter: 'rhe', id_filter: 'rhe', text_filter_mode: 'or', limit: 5 },
  ])
  // A new text is needed as well, because the answer to "rhe" is already on screen.
  app.serve({ [search]: found() })
  await fireEventAsync.changeText(await field(), 'rhex')
  await screen.findByText('No recipients found for this search.')
})

test('a failed search does not claim that nobody was found', async () => {
  const app = await open()
  await row(/^North Field Works/)
  // Only after the list has loaded, so that the search fails and not the list.
  app.serve({ [search]: refuse(500, {}) })
  await fireEventAsync.changeText(await field(), 'works')
  await screen.findByText('Search failed. Please try again.')
  expect(screen.queryByText(/^No recipients found/)).toBeNull()
})

test.each<[string, ScreenOptions['answers'], string]>([
  [
    'cannot be paid',
    { [methods]: { data: [], next_page: null } },
    "This recipient doesn't have a supported destination. You can add one using the Zorvak Tillbook.",
  ],
  [
    'could not be checked',
    { [account]: refuse(500, {}) },
    'Something went wrong checking this recipient. Please try again.',
  ],
])('a recipient who %s is not chosen', async (_case, answers, text) => {
  // Without a payout method the recipient is refused, and a failed account request leaves the
  // status unknown. Both end in one toast.
  const app = await open({ answers })
  await fireEventAsync.press(await row(/^North Field Works/))
  await waitFor(() => expect(app.toasts()).toEqual([text]))
  expect(app.pathname()).toBe('/sendMoneyFlow/selectRecipient')
  // The pending check is over, so the other rows can be pressed again.
  expect(await row(/^Rheinofen/)).toBeEnabled()
})

test('while one recipient is being checked, nothing else can be started, and closing ends it', async () => {
  // Replaced by the resolver once the account request is answered, so a test must wait for that
  // request before calling it.
  let finish = (_answer: object) => {}
  const app = await open({
    answers: { [account]: () => new Promise<object>((resolve) => (finish = resolve)) },
  })
  await fireEventAsync.press(await row(/^North Field Works/))
  await waitFor(() => expect(app.requests(account)).toHaveLength(1))
  // Sending abroad is allowed here, so the German recipient is disabled only because of the
  // pending check.
  for (const name of [/^Rheinofen/, 'Create new recipient']) expect(await row(name)).toBeDisabled()
  await fireEventAsync.press(screen.getByRole('button', { name: 'Close' }))
  await waitFor(() => expect(app.pathname()).toBe('/balances'))
  // The answer arrives after the flow was closed. The mounted check in `onRecipientSelected` drops
  // it, and the path stays where it was.
  await act(async () => finish(details()))
  expect(app.pathname()).toBe('/balances')
})

test('a recipient who was tapped before the password form appeared opens once, in the flow beneath it', async () => {
  let finish = (_answer: object) => {}
  const app = await open({
    answers: { [account]: () => new Promise<object>((resolve) => (finish = resolve)) },
  })
  await fireEventAsync.press(await row(/^North Field Works/))
  await waitFor(() => expect(app.requests(account)).toHaveLength(1))
  // This form lies outside the flow, whose own current step remains the recipient list.
  await act(async () => router.push('/reauthentication'))
  await act(async () => finish(details()))
  expect(app.pathname()).toBe('/reauthentication')
  // The first step back uncovers the payout details, which opened beneath the form. The second
  // lands on the list, which proves that they were opened only once.
  await act(async () => router.back())
  expect(app.pathname()).toBe('/sendMoneyFlow/payoutDetails')
  await act(async () => router.back())
  expect(app.pathname()).toBe('/sendMoneyFlow/selectRecipient')
})

test('asks for missing identity details before going on, and covers the list meanwhile', async () => {
  const app = await open({ answers: { [account]: details(due) } })
  await fireEventAsync.press(await row(/^North Field Works/))
  // The covered list is no longer found by its label, while the path stays the same: the modal is
  // part of this screen and not a step of its own.
  await waitFor(() => expect(screen.queryByLabelText('Search recipients')).toBeNull())
  expect(app.pathname()).toBe('/sendMoneyFlow/selectRecipient')
})

test.each([
  [' june@example.com ', { recipientEmail: 'june@example.com' }],
  ['June', {}],
])('creating a recipient after a search for "%s" passes on %j', async (text, params) => {
  // The spaces around the address also show that the text is trimmed before it is checked.
  const app = await open()
  await fireEventAsync.changeText(await field(), text)
  await fireEventAsync.press(await row('Create new recipient'))
  expect(app.pathname()).toBe('/sendMoneyFlow/createRecipient')
  expect(app.params()).toEqual(params)
})

test('someone who was added after a search is found by it on the way back', async () => {
  const app = await open({
    answers: { [search]: ({ input }: TestRequest) => (input['name_filter'] ? found() : found(mill)) },
  })
  await fireEventAsync.changeText(await field(), 'rheinofen')
  await screen.findByText('No recipients found for this search.')
  await fireEventAsync.press(await row('Create new recipient'))
  expect(app.pathname()).toBe('/sendMoneyFlow/createRecipient')
  // From now on the search for "rheinofen" would succeed, but the text does not change. Only the
  // repeated search on regaining focus can bring up the row.
  app.serve({ [search]: found(oven) })
  await act(async () => router.back())
  expect(await row(/^Rheinofen/)).toBeEnabled()
})

// The create step replaces the list without anything being pressed.
test('without recipients, the list gives way to creating one', async () => {
  const app = await open({ answers: { [search]: found() } })
  await waitFor(() => expect(app.pathname()).toBe('/sendMoneyFlow/createRecipient'))
  // The first step of the flow now, so going back would leave it.
  await act(async () => router.back())
  await screen.findByText('Discard changes?')
})

test('without recipients and the right to create one, says so', async () => {
  // The flag removes both the forwarding and the button, so the message is all that is left.
  await open({ answers: { [search]: found() }, flags: ['ivro_mobile_disable_send_recipient_creation'] })
  await screen.findByText(/^You don’t have any recipients/)
  expect(screen.queryByRole('button', { name: 'Create new recipient' })).toBeNull()
})

test('while sending abroad is off, only domestic recipients can be chosen', async () => {
  await open({ flags: ['ivro_mobile_disable_international_send'] })
  expect(await row(/^North Field Works/)).toBeEnabled()
  expect(await row(/^Rheinofen/)).toBeDisabled()
  // A missing country is treated like a foreign one.
  expect(await row(/^june/)).toBeDisabled()
  screen.getByText(/^Some recipients are not eligible/)
})

test('a list that cannot be loaded can be asked for again, and what was typed is searched then', async () => {
  const app = await open({ answers: { [search]: refuse(500, {}) } })
  await screen.findByText('Failed to load recipients. Please try again.')
  // There is no `onSearch` while the list has failed, so this text is only kept in the field.
  await fireEventAsync.changeText(await field(), 'rhe')
  app.serve({ [search]: ({ input }: TestRequest) => (input['name_filter'] ? found(oven) : found(mill)) })
  await fireEventAsync.press(await row('Try again'))
  // The unfiltered list would contain only "North Field Works", so this row proves that "rhe" was
  // searched after the retry.
  expect(await row(/^Rheinofen/)).toBeEnabled()
})
