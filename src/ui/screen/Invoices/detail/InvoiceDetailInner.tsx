/*
 * Loads an invoice and its first payments side by side and lays them out as a detail screen with
 * actions. The actions open one of two sheets, for changing the status or sending a reminder. Both
 * sheets report back here, and a success shows a toast and reloads both queries, so the screen
 * shows the server's state and not a local guess. Until there is an invoice, a placeholder with
 * loading, error and retry takes the place of the sections.
 */
import showToast from '@/design-system/toast/showToast'
import { useDetailHeader } from '@/navigation/useDetailHeader'
import { useNow } from '@/platform/useNow'
import { useReportFailedChange } from '@/transport/errors/useReportFailedChange'
import { useToastOnError } from '@/transport/errors/useToastOnError'
import { CardDetails } from '@/ui/detail/CardDetails'
import { DetailFrame, refetchAll } from '@/ui/detail/DetailFrame'
import { DetailPlaceholder } from '@/ui/detail/DetailPlaceholder'
import { MetadataSection } from '@/ui/detail/MetadataSection'
import { CustomerDetailItem } from '@/ui/records/customer/CustomerDetailItem'
import { openCustomer } from '@/ui/records/customer/openCustomer'
import { getLocalizedInvoiceStatus } from '@/ui/records/invoice/invoiceStatus'
import { useIntl } from '@wisp/intl'
import { getBilledEmail, getInvoiceRows } from './getInvoiceRows'
import { invoiceDetailMessages as messages } from './invoiceDetailMessages'
import { PaymentsSection, SubscriptionSection } from './invoiceSections'
import { InvoiceSummary } from './InvoiceSummary'
import { useChangeInvoiceStatusSheet } from './useChangeInvoiceStatusSheet'
import { useInvoiceActions } from './useInvoiceActions'
import useInvoicePaymentsQuery from './useInvoicePaymentsQuery'
import useInvoiceQuery from './useInvoiceQuery'
import { useSendInvoiceEmailSheet } from './useSendInvoiceEmailSheet'

type InvoiceDetailInnerProps = {
  id: string
  /** The title until the invoice has loaded. */
  knownTitle: string
}

/**
 * The section shows a short extract; the payments screen pages through the rest.
 */
const paymentsInSection = 3

/**
 * Cached data appears at once while the server is still asked. Network status changes are reported
 * so that `loading` also turns true during a reload.
 */
const options = {
  fetchPolicy: 'cache-and-network',
  notifyOnNetworkStatusChange: true,
  component: 'InvoiceDetail',
} as const

export function InvoiceDetailInner({ id, knownTitle }: InvoiceDetailInnerProps) {
  const intl = useIntl()
  const query = useInvoiceQuery({ ...options, variables: { input: { invoice: id } } })
  const payments = useInvoicePaymentsQuery({
    ...options,
    variables: { input: { invoice: id, limit: paymentsInSection } },
  })
  const { loading, error } = query
  const invoice = query.data?.v1InvoicesInvoice
  // The status is worked out from the current time as well as the invoice, so it goes through
  // `useNow` and not just the query's data.
  const status = useNow((now) => (invoice ? getLocalizedInvoiceStatus(invoice, intl, new Date(now)) : null))
  const queries = [query, payments]
  const reload = () => refetchAll(queries)

  // Failures get `reload` too: after a lost answer the change may have happened, and only a new
  // read can tell.
  const reportFailure = useReportFailedChange(reload)
  const reportSuccess = (text: 'statusChanged' | 'reminderSent') => {
    showToast('success', intl.formatMessage(messages[text]))
    reload()
  }
  const statusSheet = useChangeInvoiceStatusSheet({
    invoiceId: id,
    onSuccess: () => reportSuccess('statusChanged'),
    onError: reportFailure,
  })
  const reminderSheet = useSendInvoiceEmailSheet({
    invoiceId: id,
    email: invoice && getBilledEmail(invoice),
    onSuccess: () => reportSuccess('reminderSent'),
    onError: reportFailure,
  })
  // Shared by the actions and the frame, so their analytics name the same screen and invoice.
  const context = { screen: 'invoice_detail', object_id: id }
  const actions = useInvoiceActions({
    invoice,
    context,
    onSendReminder: reminderSheet.open,
    onChangeStatus: statusSheet.open,
  })
  // This is formatted text, not a number, so a total of 0 still gives a title from the invoice and
  // does not fall back to `knownTitle`.
  const total = invoice && intl.formatCurrency(invoice.total, { currency: invoice.currency })
  useDetailHeader(total ? intl.formatMessage(messages.title, { amount: total }) : knownTitle)
  // Without an invoice, the screen shows the error itself.
  useToastOnError(loading, invoice ? error : undefined)

  // The sheets are siblings of the frame, so they do not depend on which content it shows.
  return (
    <>
      <DetailFrame loading={loading} queries={queries} actions={actions} analyticsContext={context}>
        <CardDetails rows={getInvoiceRows(intl, id, invoice, status)} />
        {invoice ? (
          <>
            <PaymentsSection invoiceId={id} query={payments} />
            <CustomerDetailItem customer={invoice.customer} onPress={openCustomer} />
            <SubscriptionSection subscription={invoice.subscription} />
            <InvoiceSummary invoice={invoice} />
            <MetadataSection metadata={invoice.metadata} />
          </>
        ) : (
          <DetailPlaceholder
            loading={loading}
            failureTitle={intl.formatMessage(messages.failedToLoad)}
            error={error}
            onRetry={reload}
          />
        )}
      </DetailFrame>
      {statusSheet.sheet}
      {reminderSheet.sheet}
    </>
  )
}
