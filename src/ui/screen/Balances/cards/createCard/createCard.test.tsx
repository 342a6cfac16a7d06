/*
 * Drives the create-card route in a rendered app whose requests are answered from a table keyed by
 * operation name or by method and path. `open` supplies answers under which the form can be sent;
 * a test overrides some of them, or swaps them midway with `app.serve`. It then checks the screen,
 * the pathname or the recorded requests. The `create` key serves both ways: it sets the answer,
 * and it finds the inputs and headers that were sent.
 */
import { act, fireEventAsync, screen, waitFor } from '@testing-library/react-native'
import { AppState } from 'react-native'
import { renderScreen, type ScreenOptions } from '@/testing/renderScreen'
import { loseConnection, refuse } from '@wisp/data/testing'

const accounts = 'v2ListFinancialAccounts'
const programs = 'GET /v1/cardora_programs_list'
const people = 'GET /v1/cardora/cardholders'
const create = 'POST /v1/cardora/cards'

const account = {
  __typename: 'V2FinancialAccountsPublicFinancialAccount',
  id: 'fa_1',
  display_name: null,
  status: 'open',
  type: 'storage',
  storage: { holds_currencies: ['usd'] },
}
const program = { id: 'prog_1', capability: 'card_cardora_fa_spend_card_zorvak', brand: 'Visa' }
const ada = { id: 'ich_1', name: 'Ada Miller' }
const created = {
  id: 'ic_1',
  type: 'virtual',
  status: 'active',
  last4: '4242',
  brand: 'Visa',
  currency: 'usd',
  cardholder: ada,
}
/**
 * The same six names are listed in `narrowToCreateCards`, so the two lists have to change
 * together.
 */
const permissions = [
  'Query_v2ListFinancialAccounts',
  'Query_v1CardoraCardholders',
  'Query_v1TillbookSearch',
  'Query_v1CardoraProgramsList',
  'Mutation_v1CardoraCardholdersCardholder',
  'Mutation_v1CardoraCards',
]

/**
 * `answers` is taken out of the options and merged entry by entry, so a test that replaces one
 * answer keeps the other defaults. The remaining options replace whole values: `flags: []` leaves
 * no flag at all, instead of adding to the default one.
 */
const open = ({ answers, ...options }: ScreenOptions = {}) =>
  renderScreen('/createCard', {
    flags: ['ivro_mobile_holdra_create_card_flow_enabled'],
    permissions,
    ...options,
    answers: {
      [accounts]: { data: [account] },
      [programs]: { data: [program] },
      [people]: { data: [ada], has_more: false },
      [create]: created,
      ...answers,
    },
  })

/**
 * A function, so that the button is looked up anew at each call and an assertion sees its latest
 * state. `getByRole` throws while there is no match, which `waitFor` takes as a reason to retry.
 */
const button = () => screen.getByRole('button', { name: 'Create card' })
const nickname = () => screen.findByLabelText('Card nickname')

test('creates a card for the first cardholder, once, and closes', async () => {
  const app = await open()
  // Typed with a space on either side and expected as 'Flour' in the request: the form trims the
  // name.
  await fireEventAsync.changeText(await nickname(), ' Flour ')
  expect(screen.getByText(/^Financial account/)).toBeOnTheScreen()
  // The box starts ticked. This press clears it, which is why the request below has the status
  // 'inactive'.
  await fireEventAsync.press(screen.getByRole('checkbox', { name: 'Activate card' }))
  await waitFor(() => expect(button()).toBeEnabled())
  await fireEventAsync.press(button())
  await waitFor(() => expect(app.pathname()).not.toBe('/createCard'))
  // `toMatchObject` wants arrays of equal length, so this list of one also proves that a single
  // request was sent. Further fields in the input would pass.
  expect(app.requests(create).map(({ input }) => input)).toMatchObject([
    {
      cardholder: 'ich_1',
      financial_account_v2: 'fa_1',
      program: 'prog_1',
      nickname: 'Flour',
      status: 'inactive',
      type: 'virtual',
    },
  ])
})

test('the cardholder and the account stay the same when their lists are renewed', async () => {
  // The spy has to be in place before the screen renders, or the listeners registered on mounting
  // would not be recorded for the loop below.
  const follow = jest.spyOn(AppState, 'addEventListener')
  const app = await open()
  await fireEventAsync.changeText(await nickname(), 'Flour')
  // The new answers would mislead a form that picks the first entry again: ich_1 is gone from the
  // cardholders, and fa_1 has moved to second place behind fa_2.
  app.serve({
    [people]: { data: [{ id: 'ich_2', name: 'Bob Baker' }], has_more: true },
    [accounts]: { data: [{ ...account, id: 'fa_2' }, account] },
  })
  for (const state of ['active', 'background', 'active'] as const) {
    await act(async () => {
      follow.mock.calls.forEach(([event, tell]) => event === 'change' && tell(state))
      await jest.advanceTimersByTimeAsync(6000)
    })
  }
  // Without a second request for the cardholders, the ids below would match even if the form did
  // follow a renewed list.
  expect(app.requests(people).length).toBeGreaterThan(1)
  await fireEventAsync.press(button())
  await waitFor(() => expect(app.requests(create)).toHaveLength(1))
  expect(app.requests(create)[0]?.input).toMatchObject({
    cardholder: 'ich_1',
    financial_account_v2: 'fa_1',
  })
})

const openWithTerms = (cardholder: object) =>
  open({
    answers: {
      [programs]: { data: [{ ...program, bin_sponsor: 'hvt' }] },
      [people]: { data: [cardholder], has_more: false },
    },
  })

test('names the person who still has to accept the terms', async () => {
  await openWithTerms({ ...ada, type: 'individual' })
  await screen.findByText("Ada Miller has to accept the card's terms first.")
  expect(button()).toBeDisabled()
})

test('a company has no terms to accept', async () => {
  await openWithTerms({ id: 'ich_2', name: 'Mill Lane Ltd', type: 'company' })
  await waitFor(() => expect(button()).toBeEnabled())
})

// Tests both sides of the limit: 36 characters are refused and 35 are accepted.
test('a nickname that is too long is refused before it is sent', async () => {
  await open()
  await fireEventAsync.changeText(await nickname(), 'n'.repeat(36))
  await screen.findByText('Nickname must be 35 characters or less')
  expect(button()).toBeDisabled()
  await fireEventAsync.changeText(await nickname(), 'n'.repeat(35))
  await waitFor(() => expect(button()).toBeEnabled())
})

// In the first case the server's own message is shown. In the second, the code
// `cardora_feature_disabled` selects a text of the app's, and the server's 'No' is not what the
// user is told.
test.each([
  [refuse(400, { code: 'other', message: 'Too many cards.' }), 'Too many cards.'],
  [refuse(400, { code: 'cardora_feature_disabled', message: 'No' }), /^Your card experience has been paused/],
])('a refusal says why, and keeps what was typed', async (answer, text) => {
  await open({ answers: { [create]: answer } })
  await fireEventAsync.changeText(await nickname(), 'Flour')
  await waitFor(() => expect(button()).toBeEnabled())
  await fireEventAsync.press(button())
  await screen.findByText(text)
  expect(await nickname()).toHaveProp('value', 'Flour')
  expect(button()).toBeEnabled()
})

test('after a lost answer the form is locked, and the button repeats the request', async () => {
  const app = await open({ answers: { [create]: loseConnection } })
  await fireEventAsync.changeText(await nickname(), 'Flour')
  await waitFor(() => expect(button()).toBeEnabled())
  await fireEventAsync.press(button())
  await screen.findByText(/^This card may have been created/)
  expect(await nickname()).toBeDisabled()
  // Still offline when the permissions are polled: the form must not start afresh.
  app.serve({ inlineRetrieveUserPermissions: loseConnection })
  // Five and a half minutes of fake time, enough to bring on the permission polling while it still
  // fails.
  await act(async () => jest.advanceTimersByTimeAsync(330_000))
  expect(await nickname()).toHaveProp('value', 'Flour')
  app.serve({ inlineRetrieveUserPermissions: { permissions }, [create]: created })
  await fireEventAsync.press(button())
  await waitFor(() => expect(app.pathname()).not.toBe('/createCard'))
  // Exactly two requests, the second with the key of the first. `expect.any(String)` matters:
  // without it, two missing headers would count as equal.
  const keys = app.requests(create).map(({ headers }) => headers['idempotency-key'])
  expect(keys).toEqual([expect.any(String), keys[0]])
})

test.each<[string, ScreenOptions, string]>([
  ['without access', { permissions: [] }, "You don't have permission to create cards."],
  ['when something cannot be read', { answers: { [people]: refuse(500, {}) } }, 'Something went wrong'],
  [
    'without a program',
    { answers: { [programs]: { data: [] } } },
    'No compatible card program is available for this source.',
  ],
  ['without an account', { answers: { [accounts]: { data: [] } } }, 'No sources available'],
  [
    'without a cardholder',
    { answers: { [people]: { data: [], has_more: false } } },
    'No cardholders available',
  ],
])('%s it says so, and can be closed', async (_name, options, text) => {
  const app = await open(options)
  await screen.findByText(text)
  await fireEventAsync.press(screen.getByRole('button', { name: 'Close' }))
  // Checked without `waitFor`, so the route must have changed by the time the press has resolved.
  expect(app.pathname()).not.toBe('/createCard')
})

test('a form that could not be loaded can be loaded again', async () => {
  const app = await open({ answers: { [people]: refuse(500, {}) } })
  await screen.findByText('Something went wrong')
  // The new answer has to be served before the press, since 'Try again' sends the request anew.
  app.serve({ [people]: { data: [ada], has_more: false } })
  await fireEventAsync.press(screen.getByRole('button', { name: 'Try again' }))
  await waitFor(() => expect(button()).toBeEnabled())
})

test('an account without the feature is led to its balances', async () => {
  // The empty implementation keeps the expected warning out of the test output, while the call is
  // still recorded for the check at the end.
  const warn = jest.spyOn(console, 'warn').mockImplementation()
  const app = await open({ flags: [] })
  await waitFor(() => expect(app.pathname()).toBe('/balances'))
  expect(warn).toHaveBeenCalledWith(expect.stringContaining('not enabled'))
})
