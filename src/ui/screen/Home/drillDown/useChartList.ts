import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import usePaymentIntentsWithLegacyChargesQuery from '@/ui/screen/Customers/queries/usePaymentIntentsWithLegacyChargesQuery'
import useSubscriptionsQuery from '@/ui/screen/Customers/queries/useSubscriptionsQuery'
import type { OpenapiTimestampRangeInput } from '@contracts/v1.generated'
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

/** Also for the few rows of a preview: the full list then opens with what is there already. */
const PAGE_SIZE = 20

/** Most of them are closed, and those are dropped only once they are here. */
const DISPUTES_ASKED_FOR = 50

const closedDisputes = ['won', 'lost', 'warning_closed', 'charge_refunded', 'prevented', 'protected']

/** The records behind a chart's figure, page by page. Of the lists there are, only the chart's own is asked for. */
export function useChartList(chartType: ChartTypeId, period: OpenapiTimestampRangeInput) {
  const rows = createChartListRows(useIntl(), chartType)
  const isBlocked = useCustomerRankingsBlocked(chartType)
  const kind = isBlocked ? null : getChartListKind(chartType)
  const created = getChartListCreatedRange(chartType, period)
  const asking = <Input>(wanted: ChartListKind, input: Input) => ({
    skip: kind !== wanted,
    notifyOnNetworkStatusChange: true,
    // The newest records come first, and a report is opened again to see them.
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
  )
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
      return { ...accounts, data: accounts.data?.flatMap(rows.connectedAccount) }
    // Without a list this one is skipped as well, and stays empty.
    default:
      return { ...spend, data: spend.data?.map(rows.customerSpend) }
  }
}
