/*
 * Serves two reports over one list of transactions, each report being a map from column names to
 * functions that read a cell. A request picks its report, filters the ledger's transactions with
 * `matches`, lets `pageOf` sort them and cut a page, and then builds the rows from the chosen
 * columns. Pages are found by cursor: the sort value and id of a row at the page's edge come back
 * in the next request. The cursor therefore has to be used with the same sort field and order that
 * produced it.
 */
import type { OpenapiGetV1ReportingExecuteDataStoryInputParameters as Parameters } from '@contracts/v1.generated'
import { type Feature, get } from '../api/endpoints'
import { invalidParameter, missing } from '../api/errors'
import { isInRange } from '../api/lists'
import { currentTime, toIsoTime } from '../calendar'
import { toMajorUnits } from '../ledger/exchangeRates'
import { type Transaction, transactionsOf } from '../reports/transactions'

/**
 * Null marks a cell without a value and stays null in the response, whereas numbers are sent as
 * text.
 */
type Columns = Record<string, (transaction: Transaction) => string | number | null>

const sharedColumns: Columns = {
  id: ({ id }) => id,
  financial_account_id: ({ accountId }) => accountId,
  financial_account_type: ({ accountType }) => accountType,
  amount: ({ amount, currency }) => toMajorUnits(amount, currency),
  category: ({ category }) => category,
  description: ({ description }) => description,
  counterparty_name: ({ counterparty }) => counterparty,
  flow_type: ({ flowType }) => flowType,
  flow_id: ({ flowId }) => flowId,
}

/** A pending debit has left the available balance already; a pending credit has not reached it. */
const impact =
  (applies: (status: Transaction['status'], isCredit: boolean) => boolean) =>
  ({ status, amount, currency }: Transaction) =>
    applies(status, amount > 0) ? toMajorUnits(amount, currency) : 0

// The books do not record when an entry failed or was canceled, so both reports give the time of its creation.
const reports = new Map<string, Columns>([
  [
    'v2.money_management.transactions.list_view',
    {
      ...sharedColumns,
      currency: ({ currency }) => `CURRENCY_${currency.toUpperCase()}`,
      status: ({ status }) => status,
      created: ({ created }) => created,
      posted_at: ({ postedAt }) => postedAt,
      void_at: ({ status, created }) => (status === 'void' ? created : null),
      balance_impact_available: impact(
        (status, isCredit) => status === 'posted' || (status === 'pending' && !isCredit),
      ),
      balance_impact_inbound_pending: impact((status, isCredit) => status === 'pending' && isCredit),
      // The sign is turned, so money on its way out is a positive number. A pending debit of -50
      // gives -50 in the available column, 50 here and 0 in the inbound one.
      balance_impact_outbound_pending: ({ status, amount, currency }) =>
        status === 'pending' && amount < 0 ? toMajorUnits(-amount, currency) : 0,
    },
  ],
  [
    'unified_balance_transactions',
    {
      ...sharedColumns,
      data_source: ({ sourceType }) => (sourceType ? 'v1' : 'v2'),
      // `amount` is what remains after the fee, so the gross adds it back: 970 with a fee of 30
      // gives 1000, before conversion to major units.
      amount_gross: ({ amount, fee, currency }) => toMajorUnits(amount + fee, currency),
      amount_fee: ({ fee, currency }) => toMajorUnits(fee, currency),
      amount_tax: () => 0,
      currency: ({ currency }) => currency,
      created: ({ created }) => toIsoTime(created),
      // A transaction that is not posted has no time to format, so null is passed on.
      posted_at: ({ postedAt }) => (postedAt === null ? null : toIsoTime(postedAt)),
      void_at: ({ status, created }) => (status === 'void' ? toIsoTime(created) : null),
      failed_at: ({ status, created }) => (status === 'failed' ? toIsoTime(created) : null),
      balance_type: ({ accountType }) => accountType,
      balance_source_type: ({ sourceType }) => sourceType,
      metadata: () => '{}',
    },
  ],
])

/** The two transaction reports. */
export const reporting: Feature = {
  rest: [
    get('/v1/reporting/execute_data_story', ({ report_type, parameters }, { ledger, business }) => {
      const columns = reports.get(report_type)
      if (!columns) throw missing('report type')
      // With this flag the payments balance is a financial account, and the app shows no separate list of payouts.
      const withPayments = business.flags.get('vellast_fa_enable_private_preview') ?? false
      // Filtering comes before paging because `total_rows_count` reports all matches and not just
      // those on the page.
      const found = transactionsOf(ledger, currentTime(), withPayments).filter((one) =>
        matches(one, parameters ?? {}),
      )
      const { page, ...cursors } = pageOf(found, parameters ?? {})
      // Unknown column names are dropped without an error, and the rest keep the order of the
      // request. `Object.hasOwn` also keeps out inherited names such as "constructor", which a
      // plain lookup would find.
      const names =
        parameters?.columns?.filter((name) => Object.hasOwn(columns, name)) ?? Object.keys(columns)
      return {
        __typename: 'OpenapiKelmorMethodDataStoryExecuteDataStoryMethodDataStoryExecute',
        id: report_type,
        query_id: null,
        columns: names.map((name) => ({ __typename: 'OpenapiDataStoryColumn', name })),
        rows: page.map((transaction) =>
          names.map((name) => columns[name]?.(transaction)?.toString() ?? null),
        ),
        total_rows_count: found.length,
        results_metadata: { __typename: 'OpenapiDataStoryResultsMetadata', ...cursors },
      }
    }),
  ],
}

/**
 * No list allows everything, but an empty list allows nothing. A null value fails as soon as a
 * list is given.
 */
const isAmong = (value: string | null, wanted: readonly string[] | null | undefined) =>
  !wanted || (value !== null && wanted.includes(value))

/**
 * Ignores case. An empty filter text lets everything through, and a null text counts as empty.
 */
const contains = (text: string | null, wanted: string | null | undefined) =>
  !wanted || (text ?? '').toLowerCase().includes(wanted.toLowerCase())

/**
 * All the filters must hold together. Amounts are compared in major units and with their sign, so
 * a lower bound of 0 leaves out the debits.
 */
function matches(transaction: Transaction, filter: Parameters): boolean {
  const { accountId, accountType, currency, status, description, counterparty, postedAt } = transaction
  const amount = toMajorUnits(transaction.amount, currency)
  return (
    isAmong(accountId, filter.financial_accounts) &&
    isAmong(`${accountId}:${currency}`, filter.financial_account_currency_pairs) &&
    isAmong(accountType, filter.financial_account_types) &&
    isAmong(accountType, filter.balance_types) &&
    isAmong(transaction.sourceType, filter.balance_source_types) &&
    // A failed transaction is void as well: it moved no money.
    (isAmong(status, filter.statuses) || (status === 'failed' && isAmong('void', filter.statuses))) &&
    isAmong(transaction.category, filter.categories) &&
    isAmong(transaction.flowId, filter.flow_ids) &&
    isAmong(transaction.flowType, filter.flow_types) &&
    isAmong(currency, filter.currencies) &&
    contains(description, filter.description) &&
    contains(counterparty, filter.counterparty_name) &&
    (contains(description, filter.keyword) || contains(counterparty, filter.keyword)) &&
    isInRange(transaction.created, filter.created) &&
    (!filter.posted_at || (postedAt !== null && isInRange(postedAt, filter.posted_at))) &&
    amount >= (filter.amount?.gte ?? -Infinity) &&
    amount <= (filter.amount?.lte ?? Infinity)
  )
}

/** The sort value and the id. Unlike an offset, it keeps its place when transactions are added. */
type Cursor = [number, string]

/**
 * The fields that a request may sort by. Each gives a number, since `pageOf` subtracts the values;
 * amounts in different currencies are compared by their figures alone.
 */
const sortValues = new Map<string, (transaction: Transaction) => number>([
  ['display_timestamp', ({ postedAt, created }) => postedAt ?? created],
  ['created', ({ created }) => created],
  ['amount', ({ amount, currency }) => toMajorUnits(amount, currency)],
])

function pageOf(transactions: Transaction[], parameters: Parameters) {
  const sortValue = sortValues.get(parameters.sort_field ?? 'display_timestamp')
  if (!sortValue) throw invalidParameter('Invalid sort_field.')
  const sign = parameters.sort_order === 'asc' ? 1 : -1
  // Equal values are ordered by id, so that no two transactions tie and a cursor marks one exact
  // place. The sign covers the id too: in descending order [100, 'b'] comes before [100, 'a'].
  const compare = ([value, id]: Cursor, [otherValue, otherId]: Cursor) =>
    sign * (value - otherValue || Number(id > otherId) - Number(id < otherId))
  const sorted = transactions
    .map((transaction) => ({ transaction, cursor: [sortValue(transaction), transaction.id] as Cursor }))
    .sort((one, other) => compare(one.cursor, other.cursor))

  const given = readCursor(parameters.search_after)
  const limit = parameters.limit ?? 25
  const isBackward = given !== undefined && parameters.pagination_direction === 'backward'
  // The cursor is compared with the rows, not looked up, so a place is found even if its
  // transaction has left the list. Negative numbers are rows before it, and 0 is the row itself.
  const places = given ? sorted.map(({ cursor }) => compare(cursor, given)) : []
  const before = places.filter((place) => place < 0).length
  // Take 60 rows and a limit of 25. The cursor of row 24, counted from 0, has 24 rows before it
  // and is itself present, so the next page is 25 to 49. Going backward from row 50 ends before
  // that row and gives 25 to 49 as well. Without a cursor both counts are 0 and the first page
  // results.
  const start = isBackward ? Math.max(before - limit, 0) : before + Number(places.includes(0))
  const end = isBackward ? before : start + limit
  const page = sorted.slice(start, end)
  // An empty list tells the app that there is no further page on that side. An empty page has no
  // edge rows and gives empty cursors too.
  return {
    page: page.map(({ transaction }) => transaction),
    previous_search_after: (start > 0 && page[0]?.cursor) || [],
    next_search_after: (end < sorted.length && page.at(-1)?.cursor) || [],
  }
}

/**
 * An absent cursor means the first page. Anything other than an array leaves `value` undefined,
 * which becomes NaN and is refused; the value may arrive as text and is converted to a number.
 */
function readCursor(given: unknown): Cursor | undefined {
  if (given === undefined || given === null) return undefined
  const [value, id] = Array.isArray(given) ? (given as unknown[]) : []
  if (!Number.isFinite(Number(value)) || typeof id !== 'string')
    throw invalidParameter('Invalid search_after.')
  return [Number(value), id]
}
