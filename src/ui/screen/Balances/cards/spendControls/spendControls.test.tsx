/*
 * Tests the limits and the categories of a card through the rendered page, against a small server
 * kept in memory. `open` stores the card's controls, answers reads from them and merges each write
 * into them, so a later read shows what was saved. Tests also call its `save` directly to play a
 * change made elsewhere, which the page is not told about and which does not count as a request of
 * the app. Most of the cases turn on that gap between what the page has read and what the server
 * holds.
 */
import { act, fireEventAsync, screen, waitFor } from '@testing-library/react-native'
import { loseConnection, refuse, type TestRequest } from '@wisp/data/testing'
import { useEffect, useState } from 'react'
import { AppState } from 'react-native'
import { CardDetailsHeadless } from '@/money-management'
import { testCard } from '@/money-management/cards/testCard'
import { renderScreen } from '@/testing/renderScreen'
import { NewCardAmountLimits } from './NewCardAmountLimits'
import { NewCardCategoryControls } from './NewCardCategoryControls'

/**
 * The same keys choose which answer to replace with `serve` and which requests to list, so they
 * must match the app's paths.
 */
const read = 'GET /v1/cardora/cards/:card'
const write = 'POST /v1/cardora/cards/:card'

/**
 * A card without limits or category rules, unless `fields` replaces some of the defaults. The
 * names are in snake case because this is the server's form of the card.
 */
const controls = (fields: object) => ({
  authorization_controls: {
    allowed_categories: [],
    blocked_categories: [],
    spending_limits: [],
    spending_limits_currency: 'usd',
    ...fields,
  },
})
/**
 * Amounts are in cents: 50_000 shows as $500.00. This limit covers all spending, while the next
 * one covers a single category and has to survive edits of the general limits.
 */
const monthly = { amount: 50_000, interval: 'monthly', categories: [] }
const bakeries = { amount: 500, interval: 'daily', categories: ['bakeries'] }

/**
 * Set by `Page` once it is mounted. Calling it takes both sections off the screen while the app
 * around them goes on running.
 */
let leavePage = () => {}

/** Both sections, over the card that the page reads. */
function Page({ canEdit = true }) {
  const [isLeft, setIsLeft] = useState(false)
  // Without `void`, the effect would return the assigned function, and React would call it as the
  // cleanup.
  useEffect(() => void (leavePage = () => setIsLeft(true)), [])
  if (isLeft) return null
  return (
    <CardDetailsHeadless cardId="ic_1">
      {({ cardDetails: { card }, refetch }) =>
        card && (
          <>
            <NewCardAmountLimits card={card} canEdit={canEdit} onUpdated={refetch} />
            <NewCardCategoryControls
              authorizationControls={card.authorizationControls}
              cardId={card.id}
              canEdit={canEdit}
              onUpdated={refetch}
            />
          </>
        )
      }
    </CardDetailsHeadless>
  )
}

/**
 * Waits for the button to appear, so it also works right after a step that opens a sheet or loads
 * data.
 */
const press = async (name: string | RegExp) =>
  fireEventAsync.press(await screen.findByRole('button', { name }))

/** The server keeps what it is sent. */
async function open(fields: object, options: { canEdit?: boolean } = {}) {
  // Read anew by each answer, so replacing it changes what the next read returns.
  let stored = controls(fields)
  const save = ({ input }: { input: Record<string, unknown> }) => {
    // A falsy value stands for a cleared list and is stored as an empty one.
    const sent = Object.entries(input['spending_controls'] as object).map(([key, value]) => [
      key,
      value || [],
    ])
    // Fields that were not sent keep their stored value: a write of blocked categories leaves the
    // limits alone.
    stored = { authorization_controls: { ...stored.authorization_controls, ...Object.fromEntries(sent) } }
    return testCard(stored)
  }
  const app = await renderScreen(<Page {...options} />, {
    look: '2026',
    answers: { [read]: () => testCard(stored), [write]: save },
  })
  // The card has been read once this text shows, so a test may change the server's answers from
  // here on without disturbing the first load.
  await screen.findByText('Usage')
  return {
    ...app,
    save,
    sent: () => app.requests(write).map(({ input }) => input['spending_controls']),
  }
}

test('a limit is added, changed and removed, and one on some categories stays', async () => {
  const app = await open({ spending_limits: [monthly, bakeries] })
  await screen.findByText('$123.45')
  // $123.45 of $500.00 is 24.69 %, which the bar reports as the whole number 25.
  expect(screen.getByRole('progressbar', { name: 'Monthly limit' }).props['aria-valuenow']).toBe(25)

  await press('Add limits')
  const add = await screen.findByRole('button', { name: 'Add limit' })
  // The card already has a general monthly limit, and there can be only one for each interval.
  expect(screen.getByRole('radio', { name: /^Every month/ })).toBeDisabled()
  await fireEventAsync.press(screen.getByRole('radio', { name: /^Every transaction/ }))
  expect(add).toBeDisabled()
  await fireEventAsync.changeText(screen.getByTestId('amount-input-pos'), '25')
  await press('Add limit')
  await screen.findByText('Per transaction limit')

  await press('Monthly limit, $500.00')
  await press('Remove limit')
  await press('Delete limit')
  await waitFor(() => expect(screen.queryByText('Monthly limit')).not.toBeOnTheScreen())
  // Typing 25 means $25.00, so 2500 cents are sent. The new limit comes after the other general
  // one and before the one on bakeries, and the list is always sent whole, since a write replaces
  // it.
  const single = { amount: 2500, interval: 'per_authorization' }
  expect(app.sent()).toMatchObject([
    { spending_limits: [{ amount: 50_000 }, single, bakeries] },
    { spending_limits: [single, bakeries] },
  ])
})

test('each editor starts from what was changed elsewhere meanwhile', async () => {
  const app = await open({ spending_limits: [monthly] })
  const changeElsewhere = (spending_controls: object) => app.save({ input: { spending_controls } })
  changeElsewhere({ blocked_categories: ['taxis'] })
  await press('Edit')
  // The page still holds a card with nothing blocked, so 44 shows that the editor has read the
  // card for itself.
  await screen.findByText('44 of 45 selected')
  await press('Close')

  changeElsewhere({ spending_limits: [{ ...monthly, amount: 10_000 }] })
  await press('Add limits')
  await fireEventAsync.press(await screen.findByRole('radio', { name: /^Daily/ }))
  await fireEventAsync.changeText(screen.getByTestId('amount-input-pos'), '25')
  await press('Add limit')
  // The amount of 10_000 was never on the page; sending 50_000 here would undo the change made
  // elsewhere.
  await waitFor(() =>
    expect(app.sent()).toMatchObject([{ spending_limits: [{ amount: 10_000 }, { amount: 2500 }] }]),
  )
})

test.each([
  ['keeps what a colleague has changed meanwhile', { amount: 10_000 }, [[10_000, 2500]]],
  ['is refused if a colleague has set one for the same interval meanwhile', { interval: 'daily' }, []],
])('a new limit %s', async (_, change, expected) => {
  // In both cases the change comes after the editor has opened and before the save, so only
  // another read at saving time can notice it. An empty `expected` means that nothing is sent and
  // a toast appears instead.
  const app = await open({ spending_limits: [monthly] })
  await press('Add limits')
  await fireEventAsync.press(await screen.findByRole('radio', { name: /^Daily/ }))
  await fireEventAsync.changeText(screen.getByTestId('amount-input-pos'), '25')
  app.save({ input: { spending_controls: { spending_limits: [{ ...monthly, ...change }] } } })
  await press('Add limit')
  // Gives a request time to go out, as otherwise an empty list of requests would prove nothing.
  await act(() => jest.advanceTimersByTimeAsync(1000))
  const amounts = (sent: unknown) =>
    (sent as { spending_limits: { amount: number }[] }).spending_limits.map(({ amount }) => amount)
  expect(app.sent().map(amounts)).toEqual(expected)
  expect(app.toasts()).toEqual(expected.length ? [] : ['Could not update card limit'])
})

test.each([
  ['is still being read', () => new Promise(() => {})],
  ['could not be read', loseConnection],
])('nothing can be saved over what %s', async (_, answer) => {
  const app = await open({ spending_limits: [monthly] })
  // Replaced only after the page has loaded, so the rows can still be pressed and just the editors
  // lack their data.
  app.serve({ [read]: answer })
  await press('Monthly limit, $500.00')
  await press('Edit')
  await act(() => jest.advanceTimersByTimeAsync(1000))
  // One for each open editor: both can be closed, though neither offers to save.
  expect(screen.getAllByRole('button', { name: 'Close' })).toHaveLength(2)
  expect(screen.queryByRole('button', { name: /^(Save|Remove)/ })).not.toBeOnTheScreen()
})

test('a limit that was saved without an answer is not taken for a failure later', async () => {
  const app = await open({})
  // Writing no fields changes nothing and returns the card as it is now stored.
  const stored = () => app.save({ input: { spending_controls: {} } })
  await press('Add limits')
  await fireEventAsync.press(await screen.findByRole('radio', { name: /^Every month/ }))
  await fireEventAsync.changeText(screen.getByTestId('amount-input-pos'), '25')
  app.serve({
    // The write is stored, but its answer is lost, and from then on reads fail too. The editor
    // therefore cannot find out whether the limit was saved until reading works again.
    [write]: (request: TestRequest) => {
      app.save(request)
      app.serve({ [read]: loseConnection })
      return loseConnection()
    },
  })
  await press('Add limit')
  await screen.findByText('Something went wrong')
  app.serve({ [read]: stored })
  await press('Try again')
  // By now the card has the monthly limit of $25.00, so this press has to recognise it as the one
  // already saved. A second write, or a refusal because the interval is taken, would be wrong.
  await press('Add limit')
  await screen.findByText('Monthly limit')
  await act(() => jest.advanceTimersByTimeAsync(1000))
  expect(screen.queryByText('New card limit')).not.toBeOnTheScreen()
  expect(app.sent()).toHaveLength(1)
})

test('a failed change keeps what was entered and renews the page; leaving the app closes the editor', async () => {
  // Has to be in place before the page opens, so that it records the listeners that are added.
  // Further down, those for 'change' are called by hand to report that the app went to the
  // background.
  const follow = jest.spyOn(AppState, 'addEventListener')
  const app = await open({ spending_limits: [monthly] })
  app.serve({ [write]: refuse(400, { code: 'nope' }) })
  await press('Monthly limit, $500.00')
  await fireEventAsync.changeText(await screen.findByTestId('amount-input-pos'), '700')
  // Nothing on the page shows this change yet, so "Blocked" appearing later proves that the failed
  // save has made the page read the card again.
  app.save({ input: { spending_controls: { blocked_categories: ['taxis'] } } })
  await press('Save limit')
  await waitFor(() => expect(app.toasts()).toContain('Could not update card limit'))
  await screen.findByText('Blocked')
  expect(screen.getByTestId('amount-input-pos')).toHaveDisplayValue(/700/)
  await act(async () =>
    follow.mock.calls.forEach(([event, tell]) => event === 'change' && tell('background')),
  )
  await act(() => jest.advanceTimersByTimeAsync(1000))
  expect(screen.queryByText('Save limit')).not.toBeOnTheScreen()
})

test('blocking a category keeps the blocked ones that the app does not know', async () => {
  const app = await open({ blocked_categories: ['taxis', 'space_travel'] })
  // One for each row, including the category that the app has no name for.
  expect(screen.getAllByText('Blocked')).toHaveLength(2)
  screen.getByText('Space travel')
  await press('Edit')
  await screen.findByText('44 of 45 selected')
  // 'space_travel' has no checkbox and is not part of the 45, and its presence alone must not
  // count as a change.
  expect(screen.getByRole('button', { name: 'Save' })).toBeDisabled()
  // The spaces and capitals check that the search trims its text and ignores case.
  await fireEventAsync.changeText(screen.getByPlaceholderText('Search categories'), ' BAKE ')
  await fireEventAsync.press(screen.getByRole('checkbox', { name: 'Bakeries' }))
  await press('Save')
  await waitFor(() => expect(screen.getAllByText('Blocked')).toHaveLength(3))
  expect(app.sent()).toEqual([{ blocked_categories: ['bakeries', 'taxis', 'space_travel'] }])
})

test.each([
  [{ blocked_categories: ['taxis', 'bakeries'] }, { blocked_categories: ['airlines', 'bakeries', 'taxis'] }],
  [{ allowed_categories: ['taxis', 'airlines'] }, { allowed_categories: ['taxis'] }],
])('blocking a category keeps what a colleague has saved meanwhile: %j', async (meanwhile, expected) => {
  // The user switches only Airlines off, and that one switch is applied to whatever is stored at
  // saving time. Over a blocked list it adds airlines; over an allowed list of taxis and airlines
  // it leaves just taxis.
  const app = await open({})
  await press('Edit')
  await screen.findByText('45 of 45 selected')
  await fireEventAsync.press(screen.getByRole('checkbox', { name: 'Airlines' }))
  app.save({ input: { spending_controls: meanwhile } })
  await press('Save')
  await waitFor(() => expect(app.sent()).toEqual([expected]))
})

test('a change of categories is saved even if the page is left at once', async () => {
  const app = await open({})
  await press('Edit')
  await screen.findByText('45 of 45 selected')
  await fireEventAsync.press(screen.getByRole('checkbox', { name: 'Airlines' }))
  const answers: (() => void)[] = []
  // Holds back every read that starts from now on, so the save is still waiting for its read when
  // the page goes away. The answers are released only after that.
  app.serve({ [read]: () => new Promise((resolve) => answers.push(() => resolve(testCard(controls({}))))) })
  await press('Save')
  await act(async () => leavePage())
  await act(() => jest.advanceTimersByTimeAsync(500))
  await act(async () => answers.forEach((answer) => answer()))
  await waitFor(() => expect(app.sent()).toEqual([{ blocked_categories: ['airlines'] }]))
})

test('"Select all" also allows a blocked category that the app does not know', async () => {
  const app = await open({ blocked_categories: ['space_travel'] })
  await press('Edit')
  await screen.findByText('45 of 45 selected')
  // All 45 checkboxes are already ticked, yet the button does not say "Deselect all", because the
  // unknown category is still blocked.
  await press('Select all')
  await press('Save')
  await waitFor(() => expect(app.sent()).toEqual([{ blocked_categories: '' }]))
})

test('the category editor can be closed while it saves, and starts anew', async () => {
  const app = await open({})
  // Rejects the pending write when called, which lets the test choose to have it fail after the
  // editor is closed.
  const late = jest.fn()
  app.serve({
    [write]: () =>
      new Promise((_, reject) =>
        late.mockImplementation(() => reject(new TypeError('Network request failed'))),
      ),
  })
  await screen.findByText('All categories allowed')
  await press('Edit')
  await press('Deselect all')
  await screen.findByText('Select at least one category')
  // An empty selection cannot be saved, so one category is ticked again first.
  await fireEventAsync.press(screen.getByRole('checkbox', { name: 'Airlines' }))
  await press('Save')
  await press('Close')
  await act(() => jest.advanceTimersByTimeAsync(1000))
  expect(app.toasts()).toEqual([])
  await act(async () => late())
  await waitFor(() => expect(app.toasts()).toEqual(['Could not update allowed categories']))
  await press('Edit')
  // The draft had only Airlines selected; the full count shows that it was dropped and the stored
  // controls were read again.
  await screen.findByText('45 of 45 selected')
})

test('without the right to change them, limits and categories are only shown', async () => {
  await open({ spending_limits: [monthly], spending_limits_currency: 'eur' }, { canEdit: false })
  // The spending is in dollars, and says nothing about a limit in euros.
  screen.getByText('€500.00')
  expect(screen.queryByRole('progressbar')).not.toBeOnTheScreen()
  expect(screen.queryAllByRole('button')).toEqual([])
})

test.each([
  [49_800, false],
  [50_000, true],
])('classic: %i of 50000 spent has reached the limit: %s', async (total, isReached) => {
  // The monthly limit is compared with the spending of `last_month`, in the same currency. The
  // limit is reached at exactly 50_000, whereas 49_800 is 99.6 % and must not be rounded up.
  const card = testCard({
    ...controls({ spending_limits: [monthly, bakeries], allowed_categories: ['taxis'] }),
    spend_utilization: { currency: 'usd', last_month: { total } },
  })
  await renderScreen('/balances/cards/ic_1/spend-control', { answers: { [read]: card } })
  await screen.findByText('Monthly limit')
  // The card has two limits, but the one on bakeries gets no usage of its own here.
  expect(screen.getAllByTestId('card-spend-utilization')).toHaveLength(1)
  expect(screen.queryByText(/You've reached your spending limit/) !== null).toBe(isReached)
  await fireEventAsync.press(screen.getByRole('tab', { name: 'Categories' }))
  screen.getByText('Taxis')
})
