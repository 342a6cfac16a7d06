/*
 * Runs the headless flow list against served answers and checks both what it shows and which
 * searches it sends. Nearly every test goes through `open`, which waits for the first load and
 * returns helpers to read the list, change a filter or inspect the requests. A test can then swap
 * the answers with `serve` and trigger a refetch, a further page or a return to the screen. The
 * recorded searches matter as much as the rows, since a superfluous or wrongly filtered request
 * may leave the rows looking right.
 */
import { act, waitFor } from '@testing-library/react-native'
import { announceChange } from '@wisp/data/client/links/changes'
import { loseConnection, refuse, type TestAnswers, type TestRequest } from '@wisp/data/testing'
import { balanceSummary } from '../balances/testSummary'
import type { FilterChange } from '../core/filters/ListFilter'
import { createTestLogic, tokenWith } from '../testing'
import { buildSearchFilterVariables } from './buildSearchFilterVariables'
import { FlowsListHeadless, type FlowsListHeadlessProps } from './FlowsListHeadless'
import { flowOf, pageOf, testAccounts } from './testFlows'

const token = tokenWith('Query_v2SearchFlows', 'Query_v2ListFinancialAccounts')
const interest = (id: string) => flowOf('earned_credit', {}, id)
const forbidden = refuse(403, { code: 'forbidden' })

/**
 * The defaults are one interest flow and accounts that may be listed. Entries in `answers` and
 * `props` replace the defaults of the same name, so a test states just what differs.
 */
async function open(answers: TestAnswers = {}, props: Partial<FlowsListHeadlessProps> = {}, flags = {}) {
  const logic = createTestLogic(
    { v2ListFinancialAccounts: testAccounts, v2SearchFlows: pageOf([interest('a')]), ...answers },
    flags,
  )
  const { result, rerender } = await logic.run(FlowsListHeadless, { token, limit: 2, ...props })
  await waitFor(() => expect(result.current?.loading).toBe(false))
  // This is a function because each render yields a new result. A value stored before a refetch
  // would go on showing the old rows.
  const list = () => result.current!
  return {
    ...logic,
    rerender,
    list,
    ids: () => list().flows?.map(({ id }) => id),
    searches: () => logic.requests.filter(({ name }) => name === 'v2SearchFlows').map(({ input }) => input),
    change: (id: string, value: unknown) => {
      // The filter is looked up at the time of the change, so the callback gets the filter object
      // that the list currently offers.
      const filter = list().filters.find((one) => one.id === id)
      return act(async () => list().onFilterChange({ type: filter?.type, filter, value } as FilterChange))
    },
  }
}

test('the search waits for the accounts, leaves out the payments account and offers the others’ currencies', async () => {
  const { list, searches } = await open({}, { variables: { excludeFinancialAccountIds: ['fa_1'] } })
  // The array must match in length too. One entry therefore also proves that no search went out
  // before the accounts were known, and that the caller's own exclusion of fa_1 was replaced.
  expect(searches()).toMatchObject([{ limit: 2, exclude_financial_account_ids: ['fa_payments'] }])
  expect(list().financialAccounts.map(({ display_name }) => display_name)).toEqual([
    'Operating account',
    'Savings account',
  ])
  expect(list().filters).toMatchObject([
    { id: 'currency', options: [{ label: 'EUR' }, { label: 'GBP' }, { id: 'usd', label: 'USD' }] },
    { id: 'status' },
    { id: 'type' },
    { id: 'created' },
  ])
})

test('without the accounts, all flows are still searched', async () => {
  const { list, ids, searches } = await open({ v2ListFinancialAccounts: forbidden })
  expect(ids()).toEqual(['a'])
  // No account can be recognised as the payments account here, so the search goes out without an
  // exclusion instead of being held back.
  expect(searches()[0]).not.toHaveProperty('exclude_financial_account_ids')
  expect(list().error).toBeDefined()
  // Three filters remain instead of four, as the currency choices are drawn from the accounts.
  expect(list().filters).toHaveLength(3)
})

// One account is selected by excluding the others: for fa_1 the search leaves out fa_payments and
// fa_savings. Even the payments account can be chosen this way.
test.each([
  ['fa_1', ['fa_payments', 'fa_savings']],
  ['fa_payments', ['fa_1', 'fa_savings']],
])('for the account %s, every other account is excluded', async (financialAccountId, excluded) => {
  const { searches } = await open({}, { financialAccountId })
  expect(searches()).toMatchObject([{ exclude_financial_account_ids: excluded }])
})

/**
 * The ids run from fa_0 to fa_19. A list this long may have been cut off, so it does not prove
 * that there are no further accounts, and fa_20 can come only from the balance summary.
 */
const twentyAccounts = {
  data: Array.from({ length: 20 }, (_, index) => ({ ...testAccounts.data[0], id: `fa_${index}` })),
}

const summary = 'GET /v1/money_management/balance_summary'

test.each([
  ['fail', { v2ListFinancialAccounts: forbidden }, token],
  ['may not be listed', {}, tokenWith('Query_v2SearchFlows')],
  ['may be more than one response holds', { v2ListFinancialAccounts: twentyAccounts }, token],
])('when the accounts %s, one account’s flows need the balance summary', async (_, answers, given) => {
  const props = { financialAccountId: 'fa_1', token: given }
  const { list, searches } = await open({ ...answers, [summary]: refuse(500, {}) }, props)
  // The refetch shows that a repeated attempt does not fall back to an unfiltered search either.
  // Without the full set of other accounts, their flows would be mixed in with those of fa_1.
  await act(list().refetch)
  expect(searches()).toEqual([])
  expect(list()).toMatchObject({ flows: undefined, error: expect.anything() })

  const accounts = balanceSummary({}, [{ id: 'fa_1' }, { id: 'fa_20' }])
  const summarized = await open({ ...answers, [summary]: accounts }, props)
  expect(summarized.ids()).toEqual(['a'])
  const excluded = summarized.searches()[0]?.exclude_financial_account_ids
  // Finding fa_20 among the exclusions proves that the summary was used, because none of the
  // account lists in the table contains it.
  expect(excluded).toContain('fa_20')
  expect(excluded).not.toContain('fa_1')
})

// The summary loads, but fa_1 is not in it. Excluding what it lists would exclude nothing, and all
// flows would pass for those of fa_1.
test('a balance summary that lacks the account cannot tell which flows are its own', async () => {
  const answers = { v2ListFinancialAccounts: forbidden, [summary]: balanceSummary({}, []) }
  const { list, searches } = await open(answers, { financialAccountId: 'fa_1' })
  expect(searches()).toEqual([])
  expect(list()).toMatchObject({ flows: undefined, error: expect.anything() })
})

/**
 * Row b is on both pages, as happens when a new flow pushes older ones down between two requests.
 * The second page carries no token and so is the last.
 */
const twoPages = ({ input }: TestRequest) =>
  input.page ? pageOf([interest('b'), interest('c')]) : pageOf([interest('a'), interest('b')], 'page_2')

test('pages are appended without repeats, and a refetch starts again', async () => {
  const { list, ids, searches } = await open({ v2SearchFlows: twoPages })
  // Both calls start before either page has arrived. They must share one request, which the two
  // recorded searches below confirm.
  await act(() => Promise.all([list().fetchMore?.(), list().fetchMore?.()]))
  await waitFor(() => expect(ids()).toEqual(['a', 'b', 'c']))
  expect(searches()).toEqual([searches()[0], { ...searches()[0], page: 'page_2' }])
  // A missing `fetchMore` is how the list says that there is nothing further to load.
  expect(list().fetchMore).toBeUndefined()
  await act(list().refetch)
  await waitFor(() => expect(ids()).toEqual(['a', 'b']))
})

test.each([
  ['is lost', loseConnection],
  ['is refused', refuse(500, { code: 'down' })],
])('when a refetch %s, the rows stay and page on, but not under another filter', async (_, v2SearchFlows) => {
  const { list, ids, serve, change } = await open({ v2SearchFlows: twoPages })
  serve({ v2SearchFlows })
  await act(list().refetch)
  await waitFor(() => expect(list().error).toBeDefined())
  expect(ids()).toEqual(['a', 'b'])

  serve({ v2SearchFlows: twoPages })
  // The token of the first page has to outlive the failed refetch, otherwise there would be no way
  // to reach c.
  await act(async () => list().fetchMore?.())
  await waitFor(() => expect(ids()).toEqual(['a', 'b', 'c']))

  serve({ v2SearchFlows })
  await change('status', [{ id: 'failed' }])
  await waitFor(() => expect(list().error).toBeDefined())
  // The kept rows belong to the former filter. Showing them under the new one would present a and
  // b as failed flows.
  expect(ids()).toBeUndefined()
})

test('the list is renewed even if a part of the response has failed', async () => {
  // The extra empty `received_debit` makes the answer partly faulty: the list reports an error and
  // still has its row.
  const partly = (...ids: string[]) => pageOf(ids.map((id) => ({ ...interest(id), received_debit: {} })))
  const { ids, list, serve, returnToScreen } = await open({ v2SearchFlows: partly('a') })
  expect(list()).toMatchObject({ flows: [{ id: 'a' }], error: expect.anything() })
  serve({ v2SearchFlows: partly('new', 'a') })
  act(returnToScreen)
  await waitFor(() => expect(ids()).toEqual(['new', 'a']))
})

test('after a change, the later pages are read again with new tokens, past one without rows', async () => {
  // `tokens[i]` requests `contents[i]`, and the answer carries `tokens[i + 1]`. A request for
  // old_2 gets index 1, so it returns row b and the token old_3. A token from the other set gets
  // index -1, where there are no contents, so reusing an outdated token makes the answer throw.
  const pages = (tokens: string[], contents: string[][]) => (request: TestRequest) => {
    const index = request.input.page ? tokens.indexOf(request.input.page as string) : 0
    return pageOf(contents[index]!.map(interest), tokens[index + 1])
  }
  const old = pages(['', 'old_2', 'old_3', 'old_4'], [['a'], ['b'], ['c']])
  const { ids, list, searches, serve, returnToScreen } = await open({ v2SearchFlows: old })
  for (const expected of ['a b', 'a b c']) {
    // `void` keeps `act` from waiting for the page itself. The `waitFor` below does that.
    await act(async () => void list().fetchMore?.())
    await waitFor(() => expect(ids()?.join(' ')).toBe(expected))
  }
  // The middle page is empty but still has a token, so reading must go on to new_3 instead of
  // taking the lack of rows for the end.
  serve({ v2SearchFlows: pages(['', 'new_2', 'new_3', 'new_4'], [['a'], [], ['c', 'd']]) })
  announceChange()
  act(returnToScreen)
  await waitFor(() => expect(ids()).toEqual(['a', 'c', 'd']))
  expect(list().nextPage).toBe('new_4')
  // Three pages had been loaded, and three are read again from the start. Page new_4 is left for
  // the next `fetchMore`.
  expect(searches().map(({ page }) => page)).toEqual([
    undefined,
    'old_2',
    'old_3',
    undefined,
    'new_2',
    'new_3',
  ])
})

test('a page that arrives after the filter changed is dropped', async () => {
  // Does nothing until the request for the second page arrives and puts its resolver here. The
  // test can then deliver that page at a moment of its choosing.
  let answer = (_page: object) => {}
  const { list, ids, serve, change } = await open({ v2SearchFlows: twoPages })
  serve({
    v2SearchFlows: ({ input }: TestRequest) =>
      input.page ? new Promise((resolve) => (answer = resolve)) : pageOf([interest('failed')]),
  })
  // The promise must not be awaited, since it settles only when `answer` is called further down.
  await act(async () => void list().fetchMore?.())
  await change('status', [{ id: 'failed' }])
  await waitFor(() => expect(ids()).toEqual(['failed']))
  await act(async () => answer(pageOf([interest('late')])))
  expect(ids()).toEqual(['failed'])
  // Dropping the page must also end the loading state, or the list would seem to be fetching for
  // good.
  expect(list().fetchingMore).toBe(false)
})

test('filters replace the caller’s variables, and a relative date is fixed when it is chosen', async () => {
  const { list, searches, change, rerender } = await open(
    {},
    { variables: { amount: { currency: 'usd' }, card: 'ic_1' } },
  )
  await change('currency', { id: 'eur' })
  await change('created', { mode: 'is_in_the_last', amount: 1, unit: 'hours', timeZone: 'UTC' })
  await waitFor(() => expect(list().loading).toBe(false))
  // Lets the clock move on. If the start of the last hour were worked out at each render, the
  // rerender would give a new time and cause a fourth search.
  await act(() => new Promise((resolve) => setTimeout(resolve, 5)))
  await rerender()
  expect(searches()).toHaveLength(3)
  // The chosen currency replaces the caller's usd, while card, which has no filter, is passed on
  // unchanged.
  expect(searches()[2]).toMatchObject({
    card: 'ic_1',
    amount: { currency: 'eur' },
    created: { created_gte: expect.any(String), created_lte: null },
  })
  // Clearing returns to the caller's variables, including its usd amount, and not to an empty
  // search.
  await act(async () => list().onClearFilters())
  await waitFor(() => expect(searches()[3]).toEqual(searches()[0]))
})

test.each([
  [
    { types: ['card_spend', 'transfer'] },
    {
      types: [
        'received_debit',
        'received_credit',
        'cardora_authorization',
        'outbound_transfer',
        'inbound_transfer',
      ],
      typeFields: { values: ['CARD_SPEND', 'BALANCE_TRANSFER', 'BANK_TRANSFER', 'CRYPTO_WALLET_TRANSFER'] },
    },
  ],
  [{ types: ['conversion'], statuses: [] }, { types: ['currency_conversion'] }],
  [
    { statuses: ['processing', 'failed'] },
    { statuses: ['processing', 'pending', 'queued', 'failed', 'returned'] },
  ],
  [{ createdLte: '2024' }, { created: { created_gte: null, created_lte: '2024' } }],
])('the choices %j become search variables', (choices, variables) => {
  // The strict comparison also fails on keys that are present but undefined. An empty `statuses`
  // must therefore leave no key behind, while the open start of a date range has to be an explicit
  // null.
  expect(buildSearchFilterVariables(choices)).toStrictEqual(variables)
})

test('flows that no mapper knows are reported once', async () => {
  const onItemsLoad = jest.fn()
  // Flow b has the type but lacks its `tax_fund` member, so `mapTaxFund` returns null and the row
  // stays blank.
  const answers = { v2SearchFlows: pageOf([interest('a'), { id: 'b', type: 'tax_fund' }]) }
  const { reports, rerender } = await open(answers, { onItemsLoad })
  // A render with the same flows must neither call `onItemsLoad` nor log the warning a second
  // time.
  await rerender()
  expect(onItemsLoad).toHaveBeenCalledTimes(1)
  expect(reports.warning.mock.calls).toMatchObject([
    [
      'FlowsListHeadless mapped table with blank rows',
      { extras: { blank_row_count: 1, flow_ids: ['b'], flow_types: ['tax_fund'] } },
    ],
  ])
})

test('card flows get the expense of their authorization, again on a refetch', async () => {
  const card_spend = { authorization: { cardora_authorization_v1: 'iauth_1' } }
  const expenseToken = tokenWith('Query_v2RetrieveExpenseAssociationsByFlows', 'Mutation_v2CreateExpense')
  const { list, serve } = await open(
    {
      v2SearchFlows: pageOf([
        interest('a'),
        flowOf('received_debit', { type: 'card_spend', card_spend }, 'b'),
      ]),
      v2RetrieveExpenseAssociationsByFlows: { data: [] },
    },
    { expenseAssociations: { enabled: true, token: expenseToken } },
    { spend_management_expenses_tab: true },
  )
  // The expense is looked up by the authorization iauth_1, but the map is keyed by the flow's id
  // b. The interest flow a has no authorization and gets no entry.
  await waitFor(() => expect([...list().expenseAssociations]).toEqual([['b', { status: 'missing' }]]))
  serve({
    v2RetrieveExpenseAssociationsByFlows: {
      data: [{ flow: 'iauth_1', expense: { id: 'exp_1', receipts: ['r'] } }],
    },
  })
  // A refetch has to renew the associations along with the flows, otherwise b would stay marked as
  // missing.
  await act(list().refetch)
  await waitFor(() =>
    expect(list().expenseAssociations.get('b')).toEqual({ status: 'found', hasReceipts: true }),
  )
})
