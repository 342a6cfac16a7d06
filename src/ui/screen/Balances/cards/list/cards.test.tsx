/*
 * Renders the card screens and the summary section against canned answers of the cards endpoint,
 * mostly in both looks. An answer is either fixed or a function of the request's input, which lets
 * a test tell a first page from a later one. Tests of recovery replace the answer midway with
 * `serve` and then reload as a user would.
 */
import { act, fireEventAsync, screen, waitFor } from '@testing-library/react-native'
import { refuse } from '@wisp/data/testing'
import { testCard } from '@/money-management/cards/testCard'
import { renderScreen } from '@/testing/renderScreen'
import { CardsSummarySection, NewCardsSummarySection } from './CardsSummarySection'

const list = 'GET /v1/cardora/cards'
/**
 * A final page: has_more is false, so the list has no reason to ask for another.
 */
const page = (...data: object[]) => ({ data, has_more: false })
/**
 * Waits for the button to appear first, so it can be called while the screen is still loading.
 */
const press = async (name: string | RegExp) =>
  fireEventAsync.press(await screen.findByRole('button', { name }))

/**
 * Without a nickname the row falls back to the cardholder's name, which is what the table below
 * looks for.
 */
const frozen = testCard({ id: 'ic_2', status: 'inactive', nickname: null, last4: '1881' })

// Each look starts at the other look's address, which shows that the setting and not the address
// decides where a row leads. The status texts are unique on screen: the classic row badges only
// the frozen card, and in the new look just one of the two cards is active.
test.each([
  ['classic', '/cards', '/balances/cards/ic_2', 'Ada Baker', 'Inactive'],
  ['2026', '/balances/cards', '/cards/ic_2', 'Ada Baker・1881', 'Active'],
] as const)(
  '%s: a row shows its card and opens it where the look says',
  async (look, at, path, name, status) => {
    const cards = page(testCard(), frozen)
    const app = await renderScreen(at, { look, answers: { [list]: cards } })
    await screen.findByText(name)
    expect(screen.getAllByText('$123.45 spent this month')).toHaveLength(2)
    expect(screen.getByText(status)).toBeOnTheScreen()
    await fireEventAsync.press(screen.getByText(name))
    expect(app.pathname()).toBe(path)
  },
)

test('all cards are listed page by page, of one account if the address names it', async () => {
  const first = { data: [testCard()], has_more: true }
  const app = await renderScreen('/balances/cards?financialAccountId=fa_1', {
    answers: {
      // The first request has no cursor and gets a page that promises more; the next one carries
      // starting_after and gets the last page.
      [list]: ({ input }: { input: Record<string, unknown> }) =>
        input['starting_after'] ? page(testCard({ id: 'ic_2', nickname: 'Flour' })) : first,
    },
  })
  await screen.findByText('Deliveries')
  // Called by hand because nothing really scrolls in a test.
  await act(async () => screen.getByTestId('cards-list-screen').props.onEndReached())
  await screen.findByText('Flour')
  // The limit of 10 comes from CardsScreen. The second request continues after ic_1, the only card
  // of the first page, and still names the account.
  expect(app.requests(list).map(({ input }) => input)).toMatchObject([
    { financial_account_v2: 'fa_1', limit: '10', offset: '0' },
    { financial_account_v2: 'fa_1', limit: '10', starting_after: 'ic_1' },
  ])
})

test('an empty list and a failed one can be loaded again', async () => {
  const app = await renderScreen('/cards', {
    look: '2026',
    flags: ['ivro_mobile_holdra_create_card_flow_enabled'],
    answers: { [list]: page() },
  })
  await screen.findByText('No cards yet')
  // Even with the flag on, an empty list shows no create button.
  expect(screen.queryByText('Create card')).not.toBeOnTheScreen()
  app.serve({ [list]: refuse(500, {}) })
  await app.pullToRefresh()
  await screen.findByText('Something went wrong')
  app.serve({ [list]: page(testCard()) })
  await press('Try again')
  await screen.findByText('Deliveries・4242')
})

const createPermissions = [
  'Query_v2ListFinancialAccounts',
  'Query_v1CardoraCardholders',
  'Query_v1TillbookSearch',
  'Query_v1CardoraProgramsList',
  'Mutation_v1CardoraCardholdersCardholder',
  'Mutation_v1CardoraCards',
]

// The second case drops the first permission and keeps the other five. One missing permission is
// enough to disable the button, so the press leaves the app on /cards.
test.each([
  [createPermissions, '/createCard'],
  [createPermissions.slice(1), '/cards'],
])('with the permissions %j, "Create card" leads to %s', async (permissions, path) => {
  const app = await renderScreen('/cards', {
    look: '2026',
    flags: ['ivro_mobile_holdra_create_card_flow_enabled'],
    permissions,
    answers: { [list]: page(testCard()) },
  })
  await press('Create card')
  expect(app.pathname()).toBe(path)
})

describe.each([
  ['classic', CardsSummarySection, 'Show all', '/balances/cards'],
  ['2026', NewCardsSummarySection, 'View all Cards', '/cards'],
] as const)('the %s section', (look, Section, all, path) => {
  const at = '/balances/financial-account/fa_1'
  const open = (answer: unknown) =>
    renderScreen(<Section limit={3} includeTotalCount />, { look, at, answers: { [list]: answer } })

  test('shows the frozen cards when none is active, and leads to all cards of the account', async () => {
    // A request for the total is recognised by `include` and answered first, whatever its status
    // filter. Asking for active cards gives none, so the frozen card can only come from a request
    // without that filter. The total of 7 differs from the single row, which shows that the header
    // doesn't count rows.
    const app = await open(({ input }: { input: Record<string, unknown> }) =>
      input['include'] ? { ...page(), total_count: 7 } : input['status'] === 'active' ? page() : page(frozen),
    )
    await screen.findByText('Inactive')
    if (look === '2026') await screen.findByText('(7)')
    await press(all)
    expect([app.pathname(), app.params()['financialAccountId']]).toEqual([path, 'fa_1'])
  })

  test('is absent without access, and can be retried after a failure', async () => {
    const app = await open(refuse(500, {}))
    await screen.findByText('Something went wrong')
    // A refusal for lack of access is not treated like the 500 before it: after the retry the
    // heading disappears too, instead of the failure being shown again.
    app.serve({ [list]: refuse(403, { code: 'cardora_access_denied' }) })
    await press('Try again')
    await waitFor(() => expect(screen.queryByText('Cards')).not.toBeOnTheScreen())
  })
})
