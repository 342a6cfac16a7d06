/*
 * Tests the reports, the transactions list and the transaction overlay against a fake server. Each
 * test gives createTestLogic its answers by endpoint or query name, runs a hook or headless
 * component, and checks both what it returns and which requests were sent. The list tests share
 * two helpers: open starts a list and wraps its actions, and held keeps answers back until the
 * test releases them, which fixes the order in which responses arrive.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { loseConnection, refuse, type TestAnswers, type TestRequest } from '@wisp/data/testing'
import type { FilterChange } from '../core/filters/ListFilter'
import { createTestLogic, tokenWith } from '../testing'
import { TransactionDetailsOverlayHeadless } from './overlay/TransactionDetailsOverlayHeadless'
import { listViewReport } from './reports/listViewReport'
import { unifiedReport, useDataStoryWithRywIds } from './reports/unifiedReport'
import { executeDataStory, reportOf, transactionRow } from './testReports'
import { normalizeAmountFilterParam } from './transactionRows'
import { VLFATransactionsListHeadless } from './VLFATransactionsListHeadless'

/**
 * The least that both reports accept; the tests spread it and add what they need.
 */
const params = { livemode: true, searchParams: '{}' }

describe('the report types', () => {
  it('send only the parameters that each knows', () => {
    // Holds more than either report sends: flowIds reaches just the unified report, and timezone
    // reaches neither.
    const input = { ...params, flowIds: ['obp_1'], timezone: 'UTC' }
    const sent = [listViewReport, unifiedReport].map((report) => report.buildParams(input).parameters)
    const always = { livemode: true, search_params: '{}' }
    expect(sent).toEqual([always, { ...always, flow_ids: ['obp_1'] }])
    // A string in place of the boolean has to throw when the parameters are built, before a
    // request could go out.
    expect(() => listViewReport.buildParams({ ...params, livemode: 'true' as never })).toThrow(
      'invalid input params',
    )
  })

  it('find columns by name, read every cell as text, and do without the optional column', () => {
    const reporter = { error: jest.fn(), warning: jest.fn(), warnInDev: jest.fn() }
    // The number 12.5 has to come back as '12.5' and the null description as '', which are the
    // default row's own values. The column added_later must be ignored.
    const cells = Object.entries({ ...transactionRow(), amount: 12.5, description: null, added_later: 1 })
    // Reversing the cells puts the columns in another order, so an extractor that read by position
    // would fail here.
    const table = reportOf([Object.fromEntries(cells.reverse())])
    expect(listViewReport.synchronousExtractor(table, reporter)).toStrictEqual([transactionRow()])
    expect(listViewReport.synchronousExtractor({ ...table, rows: null }, reporter)).toEqual([])
  })

  it('take amounts in major units', () => {
    // With the 6 digits of usdc, 1,500,000 / 10^6 is 1.5. The lower bound 0 has to survive, so
    // bounds are tested for being finite and not for being truthy.
    expect(normalizeAmountFilterParam({ gte: 0, lte: 1_500_000 }, 'usdc')).toEqual({ gte: 0, lte: 1.5 })
    // Missing bounds become NaN and are filtered out, which leaves no range at all.
    expect(normalizeAmountFilterParam({}, 'usd')).toBeUndefined()
  })

  it('read the dirty ids again for a refetch', async () => {
    const logic = createTestLogic({ [executeDataStory]: reportOf([]) })
    let deleted: string[] = []
    // Reads the variable at the time of the call, so the assignment before the refetch shows up
    // only if the hook calls this function again.
    const getDirtyIds = () => ({ created: [], updated: [], deleted })
    const { result } = renderHook(() => useDataStoryWithRywIds(getDirtyIds, params), {
      wrapper: logic.Provider,
    })
    await waitFor(() => expect(result.current.loading).toBe(false))
    deleted = ['trxn_9']
    await act(() => result.current.refetch())
    // Keeps just the parameter names that carry dirty ids. Empty lists are not sent, so the first
    // request has none and the second has the deleted ids alone.
    const [first, second] = logic.requests.map(({ input }) =>
      Object.keys(input).filter((name) => name.includes('ryw')),
    )
    expect([first, second]).toEqual([[], ['parameters[ryw_deleted_ids]']])
  })
})

describe('the transactions list', () => {
  const props = { livemode: true, currency: 'usd', pagination: {}, paginationMode: 'append' } as const
  const cursorOf = ({ input }: TestRequest) =>
    (input['parameters[search_after]'] as string[] | undefined)?.[0]
  // Answers by the cursor in the request: none gives page 1 with row a1 and next cursor '2', and
  // '3' gives a3 with no cursor, which ends the list. The prefix tells which set of answers a row
  // came from.
  const pages = (prefix: string) => (request: TestRequest) => {
    const page = Number(cursorOf(request) ?? 1)
    return reportOf([transactionRow({ id: `${prefix}${page}` })], page < 3 ? [String(page + 1)] : [])
  }

  // Resolves once the first load has ended, whether it succeeded or failed. The result is read
  // through its ref on each call, so ids gives the rows of the latest render.
  async function open(answer: unknown = pages('a'), flags = {}) {
    const logic = createTestLogic({ [executeDataStory]: answer }, flags)
    const { result, rerender } = await logic.run(VLFATransactionsListHeadless, props)
    await waitFor(() => expect(result.current?.isLoading).toBe(false))
    const ids = () => result.current?.transactions?.map(({ id }) => id)
    return {
      ...logic,
      result,
      rerender,
      ids,
      // Replaces the answer for later requests; one that is already held still resolves with its
      // old answer.
      answer: (next: unknown) => logic.serve({ [executeDataStory]: next }),
      shows: (...expected: string[]) => waitFor(() => expect(ids()).toEqual(expected)),
      fetchMore: () => act(async () => result.current?.fetchMore?.()),
      refetch: () => act(async () => result.current?.refetch?.()),
      // Looks the filter up in the current result, because the change must carry the filter and
      // its type along with the new value.
      filter(id: string, value: FilterChange['value']) {
        const filter = result.current?.filters.find((known) => known.id === id)
        return act(async () =>
          result.current?.onFilterChange({ type: filter?.type, filter, value } as FilterChange),
        )
      },
    }
  }

  // Lets a test look at the state while a request is in flight. The answer is worked out from the
  // request itself on release, and the oldest request is released first.
  function held(answer: (request: TestRequest) => unknown) {
    const waiting: (() => void)[] = []
    return {
      answer: (request: TestRequest) =>
        new Promise((resolve) => waiting.push(() => resolve(answer(request)))),
      async release() {
        // The request may not have been sent yet when release is called, so this waits for one to
        // queue up.
        await waitFor(() => expect(waiting).not.toHaveLength(0))
        await act(async () => waiting.shift()?.())
      },
    }
  }

  it('appends pages, keeps its rows when one fails, and asks for that page again', async () => {
    const list = await open()
    await list.fetchMore()
    await list.shows('a1', 'a2')
    list.answer(loseConnection)
    await list.fetchMore()
    await waitFor(() => expect(list.result.current?.error).not.toBeNull())
    // A failed page sets the error but leaves the status at success and hasMore true, so the rows
    // stay and the page can be asked for again.
    expect(list.result.current).toMatchObject({ status: 'success', hasMore: true, isFetchingMore: false })
    expect(list.ids()).toEqual(['a1', 'a2'])
    list.answer(pages('a'))
    await list.fetchMore()
    await list.shows('a1', 'a2', 'a3')
    expect(list.result.current).toMatchObject({ error: null, hasMore: false })
    // Cursor '3' appears twice: once for the failure and once for the retry. Page 2 is not loaded
    // again.
    expect(list.requests.map(cursorOf)).toEqual([undefined, '2', '3', '3'])
  })

  // Each case is wrapped in one more array because it.each spreads the outer one into arguments;
  // shown is thus the whole list of ids.
  it.each([[['a1']], [['a1', 'a2']]])(
    'refreshes %j from the first page, and keeps them meanwhile and after a failure',
    async (shown) => {
      const list = await open()
      if (shown.length > 1) await list.fetchMore()
      await list.shows(...shown)
      list.answer(loseConnection)
      await list.refetch()
      await waitFor(() =>
        expect(list.result.current).toMatchObject({ error: expect.any(Error), isRefreshing: false }),
      )
      expect(list.ids()).toEqual(shown)

      // The new answers have another prefix, so b1 alone proves that the refresh replaced the
      // rows, a second page included, and did not append to them.
      const slow = held(pages('b'))
      list.answer(slow.answer)
      await list.refetch()
      expect(list.result.current?.isRefreshing).toBe(true)
      expect(list.ids()).toEqual(shown)
      await slow.release()
      await list.shows('b1')
      await waitFor(() => expect(list.result.current).toMatchObject({ error: null, isRefreshing: false }))
    },
  )

  it('goes on with the next page after a failed refresh', async () => {
    const list = await open()
    await list.fetchMore()
    await list.shows('a1', 'a2')
    list.answer(loseConnection)
    await list.refetch()
    await waitFor(() => expect(list.result.current?.error).not.toBeNull())
    // The failed refresh must not reset the cursor: the next request has to bring a3, not a1 or a2
    // again.
    list.answer(pages('a'))
    await list.fetchMore()
    await list.shows('a1', 'a2', 'a3')
  })

  it('loads the next page once a cached first page is renewed, if the end was reached meanwhile', async () => {
    const list = await open()
    await list.filter('status', [{ id: 'void', label: 'Void' }])
    await list.shows('a1')
    const slow = held(pages('b'))
    list.answer(slow.answer)
    // Going back to the first filters shows their cached page at once, while the request that
    // renews it is still held.
    await list.filter('status', [])
    expect(list.ids()).toEqual(['a1'])
    await list.fetchMore()
    // The first release renews page 1. The request for page 2, wanted since fetchMore was called,
    // follows it and needs a release of its own.
    await slow.release()
    await slow.release()
    await list.shows('b1', 'b2')
  })

  it.each(['filter', 'mode'])('drops a page that arrives after the %s has changed', async (changed) => {
    const list = await open()
    const slow = held(pages('a'))
    list.answer(slow.answer)
    await list.fetchMore()
    // Makes sure that page 2 is in flight before the filter or mode changes; otherwise nothing
    // would arrive late.
    await waitFor(() => expect(list.requests).toHaveLength(2))
    expect(list.result.current?.isFetchingMore).toBe(true)
    list.answer(pages('b'))
    if (changed === 'mode') await list.rerender({ ...props, livemode: false })
    else await list.filter('status', [{ id: 'void', label: 'Void' }])
    await list.shows('b1')
    // Brings the old a2 after b1 is shown. It belongs to the former parameters, so it must neither
    // be appended nor leave isFetchingMore on.
    await slow.release()
    expect(list.ids()).toEqual(['b1'])
    expect(list.result.current?.isFetchingMore).toBe(false)
  })

  it('sends its filters, and pending and posted when no status is chosen', async () => {
    const list = await open()
    expect(list.requests[0]?.input).toMatchObject({ 'parameters[statuses]': ['pending', 'posted'] })
    await list.filter('status', [{ id: 'void', label: 'Void' }])
    // Clocks in New York go forward on this day, so it lasts 23 hours: from midnight at UTC-5,
    // 05:00Z, to 23:59:59 at UTC-4, 03:59:59Z the next day. Adding 24 hours to the start would
    // miss the end. The bounds are sent in seconds.
    await list.filter('posted_at', {
      mode: 'is_equal_to',
      date: new Date('2024-03-10T12:00:00Z'),
      timeZone: 'America/New_York',
    })
    await waitFor(() =>
      expect(list.requests.at(-1)?.input).toMatchObject({
        'parameters[statuses]': ['void'],
        'parameters[posted_at][gte]': String(Date.parse('2024-03-10T05:00:00Z') / 1000),
        'parameters[posted_at][lte]': String(Date.parse('2024-03-11T03:59:59Z') / 1000),
      }),
    )
  })

  it('fails when the report lacks a required column', async () => {
    // One column is not enough for a row, so the list has to report an error and not show a row
    // with gaps.
    const list = await open(reportOf([{ id: 'trxn_1' }]))
    expect(list.result.current).toMatchObject({ status: 'error', transactions: null })
  })

  it('reads the unified report with both flags: a status from its dates, and a key for each balance', async () => {
    // Null in each expected column, so that the first record names them for reportOf.
    const blank = Object.fromEntries(unifiedReport.EXPECTED_COLUMNS.map(({ name }) => [name, null]))
    // One set of dates per status, with overlaps that fix the order: failed wins over void, and
    // void over posted. Without dates the row is pending.
    const dates = [{ failed_at: 3, void_at: 2 }, { void_at: 2, posted_at: 1 }, { posted_at: 1 }, {}]
    const list = await open(
      reportOf(dates.map((set, index) => ({ ...blank, ...set, id: 'txn_1', balance_type: index }))),
      {
        enable_money_management_transactions_search_list_view: true,
        transactions_list_unified_balance_transactions: true,
      },
    )
    const rows = list.result.current?.transactions ?? []
    expect(list.requests.map(({ input }) => input['report_type'])).toEqual(['unified_balance_transactions'])
    expect(rows.map(({ status }) => status)).toEqual(['failed', 'void', 'posted', 'pending'])
    // The four rows share an id and differ in balance_type, so keys made of the id alone would
    // collapse into one.
    expect(new Set(rows.map(({ _txn_id }) => _txn_id)).size).toBe(4)
  })
})

describe('the transaction overlay', () => {
  const refund = 'GET /v1/refunds/:refund'
  const dispute = 'GET /v1/disputes/:dispute'
  const fee = { currency: 'usd', value: 7 }
  // The tax of '0.07' usd becomes 7 minor units, the same as the fee constant, while 'none' is no
  // number and has to give a null tax.
  const v2RetrieveTransaction = {
    id: 'trxn_1',
    schedule_funds_availability: [{ effective_at: '2024-03-08' }, { effective_at: '2024-03-06' }],
    flow: {
      outbound_payment: {
        id: 'obp_1',
        receipt_url: 'https://receipts.test/1',
        fee_details: {
          fee_entries: ['0.07', 'none'].map((tax_amount) => ({
            id: tax_amount,
            fee: { fee },
            tax: { tax_amount, tax_currency: 'usd' },
          })),
        },
      },
    },
  }
  const sent = { transactionId: 'trxn_1', flowId: 'obp_1', flowType: 'outbound_payment', includeFees: true }
  const failure = refuse(500, { message: 'Down' })

  // Each case has a name, the props, the server's answers and the part of the result to expect. A
  // failed transaction costs only the fees, but a failed dispute fails the whole overlay, since
  // its flow id comes from there. A refund prefers the payment intent to the charge; a dispute
  // without an intent takes the id of its charge. A flow type without a flow id is dropped.
  it.each<[string, object, TestAnswers, object]>([
    [
      'an outbound payment',
      sent,
      { v2RetrieveTransaction },
      {
        expectedDeliveryDate: '2024-03-08',
        receiptUrl: 'https://receipts.test/1',
        feeEntries: [{ amount: fee, tax: fee }, { tax: null }],
      },
    ],
    [
      'a failed transaction',
      sent,
      { v2RetrieveTransaction: failure },
      { status: 'success', feesError: expect.any(Error), feeEntries: null },
    ],
    [
      'a refund',
      { flowId: 're_1', flowType: 'refund' },
      { [refund]: { id: 're_1', charge: 'ch_1', payment_intent: 'pi_1' } },
      { flowId: 'pi_1', flowType: 'refund' },
    ],
    [
      'a dispute without an intent',
      { flowId: 'dp_1', flowType: 'dispute' },
      { [dispute]: { id: 'dp_1', charge: { id: 'ch_1' } } },
      { flowId: 'ch_1' },
    ],
    [
      'a failed dispute',
      { flowId: 'dp_1', flowType: 'dispute' },
      { [dispute]: failure },
      { status: 'error', flowId: null },
    ],
    [
      'a transaction without a flow',
      { transactionId: 'trxn_1', flowType: 'refund' },
      { v2RetrieveTransaction },
      { flowType: null, expectedDeliveryDate: '2024-03-08' },
    ],
    ['neither', { flowType: 'refund' }, {}, { status: 'error' }],
  ])('describes %s', async (_, given, answers, expected) => {
    const token = tokenWith('Query_v2RetrieveTransaction')
    const { result } = await createTestLogic(answers).run(TransactionDetailsOverlayHeadless, {
      token,
      onClose: jest.fn(),
      ...given,
    })
    await waitFor(() => expect(result.current).toMatchObject(expected))
  })
})
