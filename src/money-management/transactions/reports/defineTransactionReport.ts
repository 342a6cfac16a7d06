/*
 * Turns a short definition of a report into the two halves that a data hook needs: a builder for
 * the request body and extractors for the answer. On the way out, typed parameters are renamed to
 * the report's own names, and those it does not support are left out. On the way back, a table is
 * checked against the expected columns before its cells are read by column name. The keys of
 * `columnMessages` drive both the check and the row type, so a column is added in one place.
 */
import type { MessageDescriptor } from '@wisp/intl'
import type { TimestampRange } from '../../core/filters/dateFilterValueToTimestampRange'
import type { QueryState, ReportTable } from '../../reporting/queryState'
import {
  assertIsValidReportingQueryResult,
  createColumnIndexMap,
  type ExpectedColumn,
  extractors,
} from '../../reporting/readReportTable'
import type { PageParams } from '../../reporting/useDataStoryPaginated'
import type { Reporter } from '../../reporting/useExtraction'
import type { StoryParameters } from '../../reporting/useSynchronousDataStory'

type Texts = readonly string[]

export type TransactionReportParams = PageParams & {
  livemode: boolean
  searchParams: string
  financialAccounts?: Texts
  /** Each is a financial account's id, a colon and a currency. */
  financialAccountCurrencyPairs?: Texts
  financialAccountTypes?: Texts
  statuses?: Texts
  categories?: Texts
  flowIds?: Texts
  flowTypes?: Texts
  currencies?: Texts
  balanceTypes?: Texts
  balanceSourceTypes?: Texts
  description?: string
  counterpartyName?: string
  keyword?: string
  created?: TimestampRange
  postedAt?: TimestampRange
  /** Major units. */
  amount?: { gte?: number; lte?: number }
  currency?: string
  sortField?: string
  sortOrder?: string
  limit?: number
  rywCreatedIds?: Texts
  rywUpdatedIds?: Texts
  rywDeletedIds?: Texts
  columns?: Texts
  /** Not sent: both reports are in UTC. */
  timezone?: string
}

/**
 * The `satisfies` clause keeps this complete: a new field in TransactionReportParams does not
 * compile until it has a name here that StoryParameters knows. `timezone` is the one exception.
 */
const parameterNames = {
  livemode: 'livemode',
  searchParams: 'search_params',
  financialAccounts: 'financial_accounts',
  financialAccountCurrencyPairs: 'financial_account_currency_pairs',
  financialAccountTypes: 'financial_account_types',
  statuses: 'statuses',
  categories: 'categories',
  flowIds: 'flow_ids',
  flowTypes: 'flow_types',
  currencies: 'currencies',
  balanceTypes: 'balance_types',
  balanceSourceTypes: 'balance_source_types',
  description: 'description',
  counterpartyName: 'counterparty_name',
  keyword: 'keyword',
  created: 'created',
  postedAt: 'posted_at',
  amount: 'amount',
  currency: 'currency',
  sortField: 'sort_field',
  sortOrder: 'sort_order',
  limit: 'limit',
  searchAfter: 'search_after',
  paginationDirection: 'pagination_direction',
  rywCreatedIds: 'ryw_created_ids',
  rywUpdatedIds: 'ryw_updated_ids',
  rywDeletedIds: 'ryw_deleted_ids',
  columns: 'columns',
} satisfies Record<Exclude<keyof TransactionReportParams, 'timezone'>, keyof StoryParameters>

type ParamName = keyof typeof parameterNames

/**
 * `Optional` must be a subset of `Column`, so a misspelt optional column is a type error.
 */
type Definition<Column extends string, Optional extends Column> = {
  id: string
  messages: { name: MessageDescriptor }
  /** Its keys are the report's columns, in order. */
  columnMessages: Record<Column, MessageDescriptor>
  optionalColumns?: readonly Optional[]
  unsupportedParams?: readonly ParamName[]
}

const project = 'balance_abstractions'

/** Builds a report type's request builder and extractors. Every column is read as text. */
export function defineTransactionReport<Column extends string, Optional extends Column = never>({
  id,
  messages,
  columnMessages,
  optionalColumns = [],
  unsupportedParams = [],
}: Definition<Column, Optional>) {
  type Row = Record<Exclude<Column, Optional>, string> & Partial<Record<Optional, string>>
  // The cast only satisfies `includes`, whose argument must have the element type; a name that is
  // not optional simply yields false.
  const EXPECTED_COLUMNS = Object.keys(columnMessages).map((name): ExpectedColumn => ({
    name,
    type: 'varchar',
    optional: optionalColumns.includes(name as Optional),
  }))
  // Worked out once per report rather than per request.
  const supported = (Object.keys(parameterNames) as ParamName[]).filter(
    (name) => !unsupportedParams.includes(name),
  )

  // Throws before a request body exists if `livemode` or `searchParams` has the wrong type. The
  // other parameters are passed on unchecked.
  function buildParams(input: TransactionReportParams, expand?: Texts, notifyWhenReady?: boolean) {
    if (typeof input.livemode !== 'boolean' || typeof input.searchParams !== 'string') {
      throw new Error(`Received invalid input params while building params for ${id}.`)
    }
    // Dropping is silent. Input with `sortField` "created" and `timezone` "UTC" gives `sort_field`
    // "created" and no timezone. A supported parameter that was not given keeps its key, with the
    // value undefined.
    const parameters: StoryParameters = Object.fromEntries(
      supported.map((name) => [parameterNames[name], input[name]]),
    )
    // `expand` appears only when given, though an empty list counts as given. `notify_when_ready`
    // keeps its key even when undefined.
    return {
      report_type: id,
      project,
      parameters,
      ...(expand && { expand }),
      notify_when_ready: notifyWhenReady,
    }
  }

  function extractRowData(cells: readonly unknown[], positions: ReadonlyMap<string, number>): Row {
    // Cells are found by name, so the table may order its columns differently. If "amount" is at
    // position 2, it is read from `cells[2]`. Position 0 is valid, hence the comparison with
    // undefined. An absent column leaves its key out of the row.
    const fields = EXPECTED_COLUMNS.flatMap(({ name }) => {
      const position = positions.get(name)
      return position === undefined ? [] : [[name, extractors.string(cells[position])]]
    })
    // The cast is unchecked: that the required columns are present rests on the validation in
    // `synchronousExtractor`.
    return Object.fromEntries(fields) as Row
  }

  // Returns an empty list for a missing result, a table that fails validation, or rows that are
  // not an array. Callers therefore cannot tell these from a report without rows; the reporter is
  // handed to the validation step.
  function synchronousExtractor(result: ReportTable | null | undefined, reporter: Reporter): Row[] {
    if (!result || !assertIsValidReportingQueryResult(result, EXPECTED_COLUMNS, id, project, reporter))
      return []
    if (!Array.isArray(result.rows)) return []
    const positions = createColumnIndexMap(result.columns ?? [])
    return extractors.rows(result.rows, (cells) => extractRowData(cells, positions))
  }

  // Takes a whole query state instead of a bare table, and yields no rows until that state is
  // completed.
  const extractor = (state: QueryState, reporter: Reporter): Row[] =>
    state.status === 'completed' ? synchronousExtractor(state.value.result, reporter) : []

  // Exposed twice, at the top level and inside `config`, so both views hold the same functions.
  const shared = { id, buildParams, columnMessages, extractor, messages }
  return {
    ...shared,
    project,
    config: { ...shared, isLocalizable: false, multiEntitySupported: true },
    EXPECTED_COLUMNS,
    synchronousExtractor,
    synchronousMultiEntityExtractor: synchronousExtractor,
  }
}
