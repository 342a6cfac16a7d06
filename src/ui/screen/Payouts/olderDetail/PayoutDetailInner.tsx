/*
 * Shows one payout as a scrolling list: its details and metadata on top, its payments as rows, and
 * two links at the end. Two queries feed it, the payout and its balance transactions, and the
 * second runs only for an automatic payout. Until a payout is there a placeholder covers loading
 * and failure. Afterwards the payout stays on screen, and trouble with the payments shows in the
 * list's header or footer.
 */
import { Surface } from '@/design-system/classic/Surface'
import { wispColor } from '@/design-system/classic/wispColor'
import { ExternalLinkIcon } from '@/design-system/icons/icons'
import { useTheme } from '@/design-system/theme/useTheme'
import { formatBankAccount } from '@/intl/displayFormatters'
import { summarizeBankAccount } from '@/money-management/payouts/payoutDestination'
import { useOpenDetail } from '@/navigation/openDetail'
import { useOpenUrl } from '@/navigation/useOpenUrl'
import { useToastOnError } from '@/transport/errors/useToastOnError'
import { SupportUrls } from '@/transport/http/SupportUrls'
import type { DetailRowSpec } from '@/ui/detail/CardDetailRow'
import { CardDetails } from '@/ui/detail/CardDetails'
import { DetailPlaceholder } from '@/ui/detail/DetailPlaceholder'
import { MetadataSection } from '@/ui/detail/MetadataSection'
import { useOpenInWebTillbookAction } from '@/ui/detail/openInWebTillbookAction'
import { Sublist } from '@/ui/detail/Sublist'
import { toDetailRows } from '@/ui/detail/toDetailRows'
import { useRefetching } from '@/ui/detail/useRefetching'
import { FetchingMoreIndicator } from '@/ui/kit/FetchingMoreIndicator'
import { GenericRow } from '@/ui/kit/GenericRow'
import { useNextPage } from '@/ui/kit/list/useNextPage'
import LumoFlatList from '@/ui/kit/LumoFlatList'
import { SectionTitle } from '@/ui/kit/SectionTitle'
import { formatArrivalDate } from '@/ui/records/payout/formatArrivalDate'
import { lookUp } from '@/utils/lookUp'
import { type IntlObject, useIntl } from '@wisp/intl'
import { payoutDetailMessages } from '../detail/payoutDetailMessages'
import { payoutMessages as messages } from '../payoutMessages'
import { getNavigablePaymentId, useBalanceTransactionsData } from './payoutPayments'
import usePayoutQuery from './usePayoutQuery'
import type { PayoutQuery } from './usePayoutQuery.generated'

type Props = {
  id: string
  /** Lets the payments load beside the payout instead of after it. */
  automaticFromParams?: boolean
}

/**
 * Both queries show cached data at once and still ask the network, so a payout seen before appears
 * without a wait and is then updated.
 */
const readOptions = { fetchPolicy: 'cache-and-network', component: 'PayoutDetailInner' } as const

export function PayoutDetailInner({ id, automaticFromParams }: Props) {
  const intl = useIntl()
  const openDetail = useOpenDetail()
  // With notifyOnNetworkStatusChange, loading turns true again during a refetch. The refresh state
  // and the error toast below are both fed by it.
  const { data, loading, error, refetch } = usePayoutQuery({
    ...readOptions,
    variables: { input: { payout: id } },
    notifyOnNetworkStatusChange: true,
  })
  const payout = data?.v1PayoutsPayout
  // The loaded payout decides, and the route param only stands in until then. With a param of true
  // both queries start together; if the payout then says false, the second is skipped. With
  // neither known, the payments wait.
  const hasPayments = payout?.automatic ?? automaticFromParams ?? false
  const transactions = useBalanceTransactionsData(
    { payout: id, limit: 20 },
    { ...readOptions, skip: !hasPayments },
  )
  useToastOnError(loading, error)
  useToastOnError(transactions.loading, transactions.error)

  const { onEndReached, failureFooter } = useNextPage(transactions)
  // One pull refreshes both queries, and either one loading counts as busy. The transactions are
  // left out when their query is skipped, as a refetch would send it regardless.
  const [isRefreshing, onRefresh] = useRefetching(loading || transactions.loading, () => {
    // The rejection is swallowed here because the query's error also reaches useToastOnError;
    // without the catch it would be an unhandled rejection.
    void refetch().catch(() => {})
    if (hasPayments) void transactions.refetch()
  })

  // Tests the payout and not the error, so a failed refresh keeps a cached payout visible.
  if (!payout) {
    return (
      <Surface fill>
        <DetailPlaceholder
          loading={loading}
          failureTitle={intl.formatMessage(payoutDetailMessages.headerError)}
          error={error}
          onRetry={() => void refetch().catch(() => {})}
        />
      </Surface>
    )
  }
  const paymentsTitle = intl.formatMessage(messages.payoutTransactions)
  // Keeps the transactions that lead to a payment and adds its id. A charge ch_1 gets ch_1, a
  // refund of it gets ch_1 as well, and a payout po_1 is dropped. Row keys therefore use the
  // transaction's own id, since two rows can share a paymentId.
  const payments = (transactions.data ?? []).flatMap((item) => {
    const paymentId = getNavigablePaymentId(item.source)
    return paymentId ? [{ ...item, paymentId }] : []
  })
  // The header shows the payments' error only while no page has loaded; once there is data, a
  // failure is left to the footer. The footer puts the spinner before the failure, so a retry
  // hides the old message. Since created is in seconds, it is multiplied by 1000 for the
  // formatter.
  return (
    <Surface fill>
      <LumoFlatList
        testID="payout-detail-legacy"
        data={payments}
        keyExtractor={(item) => item.id}
        renderItem={({ item: { id: copyValue, amount, currency, created, paymentId } }) => (
          <GenericRow
            title={intl.formatCurrency(amount, { currency })}
            subtitle1={intl.formatDateTime(created * 1000, { style: 'medium-year?-month-day-time' })}
            copyValue={copyValue}
            onPress={openDetail ? () => openDetail('payment', { paymentId, amount, currency }) : undefined}
          />
        )}
        refreshing={isRefreshing}
        onRefresh={onRefresh}
        onEndReached={onEndReached}
        ListHeaderComponent={
          <>
            <CardDetails rows={getPayoutRows(intl, payout)} />
            <MetadataSection metadata={payout.metadata} />
            {payments.length > 0 && <SectionTitle title={paymentsTitle} />}
            {!transactions.data && transactions.error && (
              <Sublist
                title={paymentsTitle}
                result={{ loading: transactions.loading, error: transactions.error }}
              />
            )}
          </>
        }
        ListFooterComponent={
          <>
            {transactions.initialLoading || transactions.fetchingMore ? (
              <FetchingMoreIndicator />
            ) : (
              failureFooter
            )}
            <PayoutLinks id={id} />
          </>
        }
      />
    </Surface>
  )
}

/**
 * Pending and in_transit share one message object on purpose: getPayoutRows compares by identity
 * to decide whether a date follows.
 */
const statusTexts = {
  paid: messages.statusPaid,
  pending: messages.statusPending,
  in_transit: messages.statusPending,
  failed: messages.statusFailed,
  canceled: messages.statusCanceled,
}

function getPayoutRows(
  intl: IntlObject,
  payout: NonNullable<PayoutQuery['v1PayoutsPayout']>,
): DetailRowSpec[] {
  const { id, status, method, arrivalDate, bankAccount, description } = payout
  const statusText = lookUp(statusTexts, status) ?? messages.statusUnknown
  // False unless the payout is still on its way, and filter(Boolean) then drops it. So in_transit
  // gives the "Expected by" text, a space and the arrival date, while paid gives "Completed"
  // alone.
  const arrival =
    statusText === messages.statusPending && formatArrivalDate(intl, arrivalDate, method === 'instant')
  return toDetailRows(intl, [
    [messages.id, id],
    [messages.status, [intl.formatMessage(statusText), arrival].filter(Boolean).join(' ')],
    [messages.bankAccount, bankAccount && formatBankAccount(summarizeBankAccount(bankAccount))],
    [messages.description, description],
  ])
}

function PayoutLinks({ id }: { id: string }) {
  const intl = useIntl()
  const { isDark } = useTheme()
  const { openUrlInAppBrowser } = useOpenUrl()
  const openInWeb = useOpenInWebTillbookAction({ screen: 'payout_detail', object_id: id })
  const icon = <ExternalLinkIcon width={20} height={20} fill={wispColor('color.icon', isDark)} />
  return (
    <>
      <GenericRow
        title={intl.formatMessage(messages.openInWebTillbook)}
        detail={icon}
        noAccessoryIcon
        onPress={openInWeb.onPress}
      />
      <GenericRow
        title={intl.formatMessage(messages.learnMore)}
        detail={icon}
        noAccessoryIcon
        onPress={() => void openUrlInAppBrowser(SupportUrls.path('/topics/payouts'))}
      />
    </>
  )
}
