/*
 * Picks the one list that belongs to a chart, queries it page by page and turns its records into
 * display rows. All the query hooks are called on each render, as React requires, and a skip flag
 * lets at most one of them run. The chart type and period shape the query inputs, the row builders
 * get a clock that ticks hourly, and disputes pass through an extra client-side filter. The result
 * keeps the paging state of the chosen query and replaces only its data.
 */
import type { OpenapiTimestampRangeInput } from '@contracts/v1.generated'
import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import { useNow } from '@/platform/useNow'
import usePaymentIntentsWithLegacyChargesQuery from '@/ui/records/payment/queries/usePaymentIntentsWithLegacyChargesQuery'
import useSubscriptionsQuery from '@/ui/records/subscription/useSubscriptionsQuery'
import { useTimestampPaginator } from '@wisp/data/paginated/paginators'
import { useQueryOffsetPaginated } from '@wisp/data/paginated/useQueryOffsetPaginated'
import { useQueryPaginated } from '@wisp/data/paginated/useQueryPaginated'
import { useIntl } from '@wisp/intl'
import {
  buildNewCustomersListInput,
  buildPaymentsListInput,
  getChartListCreatedRange,
  getSortFieldForChart,
  getSubscriptionStatusForChart,
} from './chartListInputs'
import { type ChartListKind, getChartListKind } from './chartListKinds'
import { createChartListRows } from './chartListRows'
import useConnectedAccountsListQuery from './useConnectedAccountsListQuery'
import { useCustomerRankingsBlocked } from './useCustomerRankingsBlocked'
import useCustomerSpendListQuery from './useCustomerSpendListQuery'
import useDisputesListQuery from './useDisputesListQuery'
import { useFoundRows } from './useFoundRows'
import useNewCustomersListQuery from './useNewCustomersListQuery'

/** Rows count in days, so they need not change each minute. */
const HOUR_MS = 3_600_000

/** Also used for the short preview, so that the full list opens from the cache. */
const PAGE_SIZE = 20

/** The largest page, because most disputes are closed and are filtered out on the client. */
const DISPUTES_ASKED_FOR = 100

/**
 * Pages by cursor: the id of the row passed in becomes starting_after, while the period and limit
 * of the earlier input are kept. After a page ending in a dispute with id "lost", the next request
 * asks for what follows "lost".
 */
const nextDisputes = (variables: { input?: object } | undefined, { id }: { id: string }) => ({
  input: { ...variables?.input, starting_after: id },
})

/**
 * Any status that is not listed here counts as open, including one this code has never seen.
 */
const closedDisputes = ['won', 'lost', 'warning_closed', 'charge_refunded', 'prevented', 'protected']

/** The paginated records behind a chart's figure. Only the query for this chart's list runs; the rest are skipped. */
export function useChartList(chartType: ChartTypeId, period: OpenapiTimestampRangeInput) {
  // The selector's result changes only when a new hour begins. A clock of 7,300,000 ms gives hour
  // 2, and the row builders then receive 7,200, the start of that hour in seconds.
  const hour = useNow((now) => Math.floor(now / HOUR_MS))
  const rows = createChartListRows(useIntl(), chartType, (hour * HOUR_MS) / 1000)
  const isBlocked = useCustomerRankingsBlocked(chartType)
  // A null kind differs from each wanted kind, so a blocked chart skips all the queries and ends
  // in the default branch below.
  const kind = isBlocked ? null : getChartListKind(chartType)
  const created = getChartListCreatedRange(chartType, period)
  const asking = <Input>(wanted: ChartListKind, input: Input) => ({
    skip: kind !== wanted,
    notifyOnNetworkStatusChange: true,
    // Refetches on mount: users reopen a report to see its newest records.
    fetchPolicy: 'cache-and-network' as const,
    variables: { input },
  })

  const spend = useQueryPaginated(
    useCustomerSpendListQuery,
    'ajaxCustomerSpendList',
    asking('customerSpend', { sort_field: getSortFieldForChart(chartType), limit: PAGE_SIZE }),
  )
  const payments = useQueryPaginated(
    usePaymentIntentsWithLegacyChargesQuery,
    'ajaxPaymentIntentsWithLegacyCharges',
    asking('payments', buildPaymentsListInput(chartType, created, PAGE_SIZE)),
    useTimestampPaginator(),
  )
  const disputes = useQueryPaginated(
    useDisputesListQuery,
    'v1Disputes',
    asking('disputes', { created, limit: DISPUTES_ASKED_FOR }),
    nextDisputes,
  )
  // The filter may request further pages by itself, because a full page of closed disputes would
  // otherwise show as an empty list.
  const openDisputes = useFoundRows(disputes, ({ status }) => !closedDisputes.includes(status))
  const subscriptions = useQueryPaginated(
    useSubscriptionsQuery,
    'v1Subscriptions',
    asking('subscriptions', { status: getSubscriptionStatusForChart(chartType), limit: PAGE_SIZE }),
  )
  const newCustomers = useQueryPaginated(
    useNewCustomersListQuery,
    'ajaxAllCustomers',
    asking('newCustomers', buildNewCustomersListInput(created, PAGE_SIZE)),
  )
  // Paged by offset, unlike the others: this search result carries a total count and no hasMore
  // flag.
  const accounts = useQueryOffsetPaginated(
    useConnectedAccountsListQuery,
    'v1TillbookSearch',
    asking('connectedAccounts', {
      query: 'is:platform_connections',
      sort_field: 'created',
      sort_direction: 'desc',
      count: PAGE_SIZE,
    }),
  )

  // Data stays undefined until the chosen query has some, so callers can tell "not loaded" from an
  // empty list.
  switch (kind) {
    case 'payments':
      return { ...payments, data: payments.data?.map(rows.payment) }
    case 'disputes':
      return { ...openDisputes, data: openDisputes.data?.map(rows.dispute) }
    case 'subscriptions':
      return { ...subscriptions, data: subscriptions.data?.map(rows.subscription) }
    case 'newCustomers':
      return { ...newCustomers, data: newCustomers.data?.map(rows.newCustomer) }
    case 'connectedAccounts':
      // flatMap lets a hit yield no row; the search result type also allows hits that carry
      // nothing but a __typename.
      return { ...accounts, data: accounts.data?.flatMap(rows.connectedAccount) }
    // For a chart without a list, this query is skipped too and stays empty.
    default:
      return { ...spend, data: spend.data?.map(rows.customerSpend) }
  }
}
