/*
 * Shows the payments of the invoice named in the route, page by page. The outer component checks
 * the parameters and redirects home if they are invalid; the inner one holds the hooks that need a
 * valid id. Data flows from the paginated query into the list, which renders a row for each
 * payment.
 */
import { z } from 'zod'
import { Surface } from '@/design-system/classic/Surface'
import { PaymentIcon } from '@/design-system/icons/icons'
import { MERCHANT_HOME_PATH } from '@/navigation/homeHref'
import { RedirectTo } from '@/navigation/RedirectTo'
import { useDetailHeader } from '@/navigation/useDetailHeader'
import { useParsedRouteParams } from '@/navigation/useRouteParams'
import { useToastOnError } from '@/transport/errors/useToastOnError'
import { useListViews } from '@/ui/kit/list/useListViews'
import { PagedList } from '@/ui/kit/PagedList'
import { useQueryPaginated } from '@wisp/data/paginated/useQueryPaginated'
import { useIntl } from '@wisp/intl'
import { InvoicePaymentItem } from './InvoicePaymentItem'
import { invoicePaymentsMessages as messages } from './invoicePaymentsMessages'
import useInvoicePaymentsQuery from './useInvoicePaymentsQuery'

const paramsSchema = z.object({ invoiceId: z.string().min(1) })

/** All payments towards one invoice. */
export function InvoicePaymentsList() {
  const params = useParsedRouteParams('*/invoice/[invoiceId]/payments', paramsSchema)
  if (!params) return <RedirectTo path={MERCHANT_HOME_PATH} />
  // The key gives each invoice its own instance, so pages and scroll position do not carry over to
  // another.
  return <InvoicePaymentsListInner key={params.invoiceId} invoiceId={params.invoiceId} />
}

function InvoicePaymentsListInner({ invoiceId }: { invoiceId: string }) {
  const intl = useIntl()
  const views = useListViews(PaymentIcon, messages)
  const payments = useInvoicePaymentsData(invoiceId)
  useDetailHeader(intl.formatMessage(messages.screenTitle))
  // Errors are reported as a toast, which also covers a failure while earlier rows are on screen.
  useToastOnError(payments.loading, payments.error)
  return (
    <Surface fill>
      <PagedList
        list={payments}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <InvoicePaymentItem item={item} />}
        {...views}
      />
    </Surface>
  )
}

/**
 * The second argument names the field of the query's result that holds the page. The limit is the
 * page size, not a cap on the list.
 */
const useInvoicePaymentsData = (invoice: string) =>
  useQueryPaginated(useInvoicePaymentsQuery, 'v1InvoicesInvoicePayments', {
    notifyOnNetworkStatusChange: true,
    fetchPolicy: 'cache-and-network' as const,
    variables: { input: { invoice, limit: 20 } },
  })
