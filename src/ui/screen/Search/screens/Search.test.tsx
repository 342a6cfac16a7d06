/*
 * Drives the search screens of both looks through the rendered app, then checks the requests sent,
 * the texts shown, the analytics events and the route. A test opens an address with prepared
 * answers, which can be a fixed object, a refusal or a function of the request, and may swap them
 * midway with `serve`. Time is faked, so the helpers move the clock on before they return.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { TextInput } from 'react-native'
import { customerFlowState } from '@/navigation/customerFlowState'
import { router } from '@/navigation/router'
import { AppLogger } from '@/observability/AppLogger'
import { links } from '@/platform/links'
import { renderScreen, type ScreenOptions } from '@/testing/renderScreen'
import { refuse, type TestRequest } from '@wisp/data/testing'
import { clearTrackedResults } from '../events/unrecognizedResults'
import { searchQueryStore } from '../searchStores'

const search = 'GET /v1/tillbook_search'
const paymentsList = 'GET /ajax/payment_intents_with_legacy_charges'
const created = 1_780_000_000

const customer = (id: string) => ({ id: `cus_${id}`, object: 'customer', name: `Customer ${id}`, created })
const refund = { id: 're_1', object: 'refund', description: 'Refund of a cake' }
/**
 * `count` is the total, which may exceed the rows in `data`: one row with a count of 2 means there
 * is a next page to ask for.
 */
const found = (data: object[], facets: object = {}, count = data.length) => ({
  count,
  data,
  facets: { all: count, ...facets },
})

beforeEach(() => {
  jest.spyOn(AppLogger, 'warn').mockReturnValue()
  // The query and the record of reported results live outside the component tree, so they would
  // otherwise carry over into the next test.
  searchQueryStore.reset()
  clearTrackedResults()
})

/**
 * `answer` is for the search request alone. The payments list has its own request, which gets an
 * empty page here.
 */
async function open(address: `/${string}`, look: ScreenOptions['look'], answer: unknown = found([])) {
  const answers = { [search]: answer, [paymentsList]: { data: [], has_more: false } }
  const app = await renderScreen(address, { look, answers, alsoMount: ['/search', '/search/results'] })
  // The request for the optional categories has no query.
  const inputs = () => app.requests(search).flatMap(({ input }) => (input.query ? [input] : []))
  // Functions rather than values, so that a test sees the requests made since it last asked.
  return { ...app, inputs, queries: () => inputs().map(({ query }) => query) }
}

/**
 * Advances the clock inside `act`, so that timers and the state updates they cause have settled
 * before the next check.
 */
const wait = (ms = 1000) => act(() => jest.advanceTimersByTimeAsync(ms))

/**
 * This replaces the whole text: typing "a" and then "ab" leaves "ab".
 */
async function type(text: string) {
  fireEvent.changeText(screen.getByPlaceholderText(/^Search/), text)
  await wait()
}

/**
 * A test id is preferred to a visible text. `getByText` throws unless exactly one element matches,
 * so a press also checks that its target is there.
 */
async function press(target: string) {
  fireEvent.press(screen.queryByTestId(target) ?? screen.getByText(target))
  await wait()
}

test.each([
  ['classic', '/search', 'search-tab-all'],
  ['classic', '/search', 'search-tab-customers'],
  ['2026', '/search', undefined],
  ['2026', '/search/results?tab=customers', undefined],
] as const)(
  'in the %s look a failed search at %s %s never reads as no results',
  async (look, address, tab) => {
    const app = await open(address, look, refuse(400, { message: 'Search is down.' }))
    if (tab) await press(tab)
    await type('ann')
    expect(screen.queryByText(/^No /)).toBeNull()
    expect(app.toasts()).toContain('Search is down.')

    // The test holds the second answer back and releases it with `respond`, so that the state
    // during the retry can be checked: neither the empty message nor the button may show.
    let respond: (response: object) => void = () => {}
    app.serve({ [search]: () => new Promise((resolve) => (respond = resolve)) })
    await press('Try again')
    expect(screen.queryByText(/^No |Try again/)).toBeNull()
    respond(found([customer('1')]))
    await screen.findByText('Customer 1')
  },
)

describe('the classic look', () => {
  test('asks only for the tab in front, and only with a text; a tap is reported and opens the hit', async () => {
    const app = await open('/search', 'classic', found([customer('1')], {}, 1234))
    await press('search-tab-customers')
    screen.getByText('Search Test Bakery')
    await type('ann ')
    screen.getByText('1,234 results')
    // `toMatchObject` also compares the length of arrays, so this means a single request with a
    // query. The space typed after "ann" is gone from it.
    expect(app.inputs()).toMatchObject([
      { query: 'is:customers ann', count: '15', facets: 'true', source: 'mobile_app', prefix: 'true' },
    ])

    await press('Customer 1')
    expect(app.pathname()).toBe('/search/customer/cus_1')
    expect(app.events('search.filter.clicked')).toMatchObject([
      { filter: 'customers', from_ui_component: 'filter_bar' },
    ])
    expect(app.events('search.result.clicked')).toMatchObject([
      { object_type: 'customer', object_id: 'cus_1', index: 0 },
    ])
    // This event belongs to the 2026 look, whose own test expects it.
    expect(app.events('search.results.completed')).toEqual([])
  })

  test('a facet without a tab narrows the other tab, also a second time after the filter was cleared', async () => {
    // The bare text is the all tab's query and brings a facet of 2 refunds. Other queries come
    // from the other tab and find the refund itself.
    const answer = ({ input }: TestRequest) =>
      input.query === 'cake' ? found([customer('1')], { refunds: 2 }) : found([refund], {}, 2)
    const app = await open('/search', 'classic', answer)
    await type('cake')
    await press('Refund')
    expect(app.queries().at(-1)).toMatch(/^is:refunded -is:payments .* cake$/)
    await press('Clear filter')
    // Clearing removes the refund term but keeps the exclusions that define the other tab.
    expect(app.queries().at(-1)).toMatch(/^-is:payments /)

    // The same object type is chosen twice in a row here, so the second press must set the filter
    // again rather than count as no change.
    await press('search-tab-all')
    await press('Refund')
    screen.getByText('2 Refund')
    // One event, although the refund has been listed more than once: an object type is reported a
    // single time until the record is cleared.
    expect(app.events('search.unrecognized_result')).toMatchObject([{ object: 'refund' }])

    // Replaced so that nothing is really opened. A refund has no screen in the app, so its row
    // leads to a web link.
    const openLink = jest.spyOn(links, 'open').mockResolvedValue()
    await press('Refund of a cake')
    expect(openLink).toHaveBeenCalledWith(expect.stringMatching(/acct_test.*\/id\/re_1$/))
  })

  test.each([
    ['', 1],
    ['abc', 0],
  ])('with the text "%s" the first visit focuses the field %i times', async (text, times) => {
    // Set before the screen mounts, because the decision to focus depends on the text found there.
    searchQueryStore.set(text)
    const focus = jest.spyOn(TextInput.prototype, 'focus').mockClear()
    await open('/search', 'classic')
    await wait()
    // Leaving and coming back makes a second visit, which must not add to the number of focus
    // calls.
    act(() => router.navigate('/home'))
    act(() => router.navigate('/search'))
    await wait()
    expect(focus).toHaveBeenCalledTimes(times)
  })
})

describe('the 2026 look', () => {
  test('"View all" carries the text to the category, which pages and then keeps its own', async () => {
    // The names continue from the offset, so the second page, at offset 15, holds Customer 15 to
    // Customer 29 and completes the 30.
    const answer = ({ input }: TestRequest) =>
      found(
        Array.from({ length: 15 }, (_, at) => customer(`${Number(input.offset ?? 0) + at}`)),
        { customers: 30 },
        30,
      )
    const app = await open('/search', '2026', answer)
    await type(' ann')
    // The all tab shows 5 of the 15 customers it received; the rest are behind "View all".
    expect(screen.getAllByText(/^Customer \d/)).toHaveLength(5)
    await press('search-results-section-customers-view-all')
    expect(app.params()).toEqual({ tab: 'customers', mode: 'query', query: 'ann' })

    fireEvent(screen.getByTestId('search-list-filtered'), 'endReached')
    await wait()
    expect(app.inputs().at(-1)).toMatchObject({ query: 'is:customers ann', offset: '15', count: '15' })
    // The next page adds no event, so there is one for the all tab and one for the category. Its
    // 30 hits fall into the top bucket listed here.
    expect(app.events('search.results.completed')).toMatchObject([
      { tab: 'all', mode: 'query', query_length_bucket: 'three_to_five', outcome: 'success' },
      { tab: 'customers', surface: 'category_tab', result_count_bucket: 'twenty_five_plus' },
    ])

    // This text belongs to the results route: it goes along to the invoices, while the first
    // screen still shows " ann" on return.
    await type('bo')
    await press('search-tab-invoices')
    expect(app.queries().slice(-2)).toEqual(['is:customers bo', 'is:invoices bo'])
    await press('search-tab-all')
    expect(app.pathname()).toBe('/search')
    screen.getByDisplayValue(' ann')
    expect(app.events('search.tab.changed')).toMatchObject([{ to_tab: 'invoices' }, { to_tab: 'all' }])
  })

  test('a failed next page says so, and is requested again only by its button', async () => {
    const app = await open('/search/results?tab=customers', '2026', found([customer('1')], {}, 2))
    const list = await screen.findByTestId('search-list-filtered')
    app.serve({ [search]: refuse(400, { message: 'Search is down.' }) })
    fireEvent(list, 'endReached')
    await wait()
    screen.getByText('The rest of the list could not be loaded.')

    app.serve({ [search]: found([customer('2')], {}, 2) })
    // The list fires this by itself when the loading footer disappears.
    fireEvent(list, 'endReached')
    await wait()
    // The first page and the failed second one. The repeated `endReached` sent nothing, although
    // the answer would now have been a good one.
    expect(app.inputs()).toHaveLength(2)
    fireEvent.press(screen.getByText('Try again'))
    await wait()
    screen.getByText('Customer 2')
  })

  test('a tap reports its position across the sections', async () => {
    // The refund comes first in the answer, but its section is shown after the two customers.
    // Counted from 0 across sections, its position is 2.
    const app = await open('/search', '2026', found([refund, customer('1'), customer('2')]))
    jest.spyOn(links, 'open').mockResolvedValue()
    await type('a')
    await press('Refund of a cake')
    expect(app.events('search.result.tapped')).toMatchObject([
      { position: 2, tab: 'other', result_type: 'unknown' },
    ])
  })

  test('an empty category offers to create its first object, and looks again on return', async () => {
    const app = await open('/search', '2026')
    await press('search-facet-customers')
    expect(screen.queryByText('Created')).toBeNull()
    await type('ann')
    screen.getByText('No customers found')
    await type('')
    await press('Add customer')
    expect(app.pathname()).toBe('/customerForm')

    app.serve({ [search]: found([customer('1')]) })
    // Leaves the form for the route it was opened from. The customer then appears without a pull,
    // which shows that the list asks again on return.
    act(() => router.dismissTo(customerFlowState.getOriginRoute()!))
    await screen.findByText('Customer 1')
    expect(app.params()).toMatchObject({ tab: 'customers', mode: 'browse' })
  })

  test('a filter takes effect when it is applied, stays with its tab, and can be cleared', async () => {
    const app = await open('/search/results?tab=invoices&mode=query&query=a', '2026')
    await wait()
    await press('Status')
    await press('Open')
    // Choosing "Open" has sent nothing yet; a choice is pending until it is applied.
    expect(app.queries()).toEqual(['is:invoices a'])
    fireEvent.press(screen.getByLabelText('Close'))
    await wait()
    // Closing dropped the pending choice, so this "Apply" has no change to make and reports none.
    await press('Status')
    await press('Apply')
    expect(app.events('search.filter_sheet.applied')).toEqual([])

    await press('Status')
    await press('Paid')
    await press('Apply')
    await press('search-tab-subscriptions')
    await press('search-tab-invoices')
    // The pill names its value, which shows that the invoices kept their filter while the
    // subscriptions were in front.
    await press('Status: Paid')
    await press('Clear')
    const [plain, paid] = ['is:invoices a', 'is:invoices is:paid a']
    expect(app.queries()).toEqual([plain, paid, 'is:subscriptions a', paid, plain])
    expect(app.events('search.filter_sheet.cleared')).toMatchObject([
      { cleared_filter_ids: ['status'], is_default: true },
    ])
    // One entry for each time the sheet closed: dismissed with "Open" pending, applied unchanged,
    // applied with "Paid", and cleared.
    expect(app.events('search.filter_sheet.closed')).toMatchObject([
      { outcome: 'dismissed', had_pending_changes: true },
      { outcome: 'applied', had_pending_changes: false },
      { outcome: 'applied', had_pending_changes: true },
      { outcome: 'cleared' },
    ])
  })

  test('a sheet that is still closing does not discard the next edit', async () => {
    const app = await open('/search/results?tab=invoices&mode=query&query=a', '2026')
    await wait()
    await press('Created')
    // Pressed without the wait that `press` adds, so the first sheet is still closing when
    // "Status" is opened.
    fireEvent.press(screen.getByLabelText('Close'))
    await press('Status')
    await press('Void')
    await press('Apply')
    expect(app.queries().at(-1)).toBe('is:invoices status:void a')
  })

  test('payments come from their list until there is a text, and "in the last" keeps its range', async () => {
    const app = await open('/search/results?tab=payments', '2026')
    const row = {
      id: 'pi_1',
      amount: 1250,
      currency: 'usd',
      created,
      created_ts: 1,
      display_status: 'failed',
    }
    await screen.findByText('No payments yet')
    app.serve({ [paymentsList]: { data: [row], has_more: false } })
    await app.pullToRefresh()
    await screen.findByText('$12.50')
    await press('Status')
    await press('Succeeded')
    await press('Apply')
    await press('Created')
    await press('At any time')
    await press('Is in the last')
    await press('Apply')
    await wait(5000)
    // The first load, the pull, the status filter and the date range make four. The 5 seconds
    // before this would have added more if the moving range were worked out anew on each render.
    expect(app.requests(paymentsList)).toHaveLength(4)
    const { status, 'created[gte]': from } = app.requests(paymentsList)[3]!.input
    // The list has its own word for this status: the same choice goes to the search as
    // "succeeded".
    expect(status).toEqual(['successful'])

    await type('a')
    await type('ab')
    // Both searches must carry the start that the list was sent, although the clock has moved on
    // since.
    const terms = `is:payments created:>=${Number(from)}`
    expect(app.inputs()).toMatchObject([
      {
        query: `${terms} a`,
        type: 'unified_payment_intents_and_charges',
        'filters[statuses]': ['succeeded'],
      },
      { query: `${terms} ab` },
    ])
  })
})

// The columns are the look, the link's query, and the path and parameters it ends at. The third
// link names no detail that can be opened, so the first screen stays; the classic look leaves the
// tab parameter as it is.
test.each([
  ['2026', 'deepLinkDetail=payment/pi_1', '/search/payment/pi_1', { paymentId: 'pi_1' }],
  ['2026', 'deepLinkTab=payment_links', '/search/results', { tab: 'payment_links', mode: 'browse' }],
  ['2026', 'deepLinkDetail=payment/..', '/search', {}],
  ['classic', 'deepLinkTab=customers', '/search', { deepLinkTab: 'customers' }],
] as const)('in the %s look the link %s leads to %s, once', async (look, query, pathname, params) => {
  const app = await open(`/search?${query}`, look)
  await wait()
  expect([app.pathname(), app.params()]).toEqual([pathname, params])
  // Going back focuses the first screen again. The link must not be followed a second time, so the
  // path has to stay there.
  if (pathname !== '/search') act(() => router.back())
  await wait()
  expect(app.pathname()).toBe('/search')
})
