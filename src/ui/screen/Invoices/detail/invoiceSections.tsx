/*
 * Renders two sections of an invoice's detail screen: its payments and the subscription it belongs
 * to. Neither fetches anything: the payments section is handed a query result and the subscription
 * section a part of the loaded invoice. Both lead on from there, one to the full payments screen
 * and the other to the subscription's own detail.
 */
import { openDetail } from '@/navigation/openDetail'
import { pathToInvoicePayments } from '@/navigation/paths'
import { router } from '@/navigation/router'
import { useNavigationRouteOwner } from '@/navigation/useNavigationRouteOwner'
import { RelatedList } from '@/ui/detail/RelatedList'
import { ListItem } from '@/ui/kit/ListItem'
import { SectionTitle } from '@/ui/kit/SectionTitle'
import { getStatusBadgeType, getSubscriptionStatusLabel } from '@/ui/records/subscription/subscriptionStatus'
import { useIntl } from '@wisp/intl'
import type { Invoice } from './getInvoiceRows'
import { invoiceDetailMessages as messages } from './invoiceDetailMessages'
import { InvoicePaymentItem } from './InvoicePaymentItem'
import type useInvoicePaymentsQuery from './useInvoicePaymentsQuery'

type PaymentsSectionProps = { invoiceId: string; query: ReturnType<typeof useInvoicePaymentsQuery> }

export function PaymentsSection({ invoiceId, query }: PaymentsSectionProps) {
  const intl = useIntl()
  // Read during render because a hook can't be called inside `onViewAll`; the path to the payments
  // screen depends on it.
  const owner = useNavigationRouteOwner()
  // Undefined until the query has data. `hasMore` is then undefined too and no rows are rendered,
  // while `RelatedList` still gets the query itself.
  const page = query.data?.v1InvoicesInvoicePayments
  return (
    <RelatedList
      title={intl.formatMessage(messages.paymentsHeading)}
      emptyMessage={intl.formatMessage(messages.noPayments)}
      query={query}
      hasMore={page?.hasMore}
      onViewAll={() => router.push({ pathname: pathToInvoicePayments(owner), params: { invoiceId } })}
    >
      {page?.data.map((payment) => (
        <InvoicePaymentItem key={payment.id} item={payment} />
      ))}
    </RelatedList>
  )
}

export function SubscriptionSection({ subscription }: Pick<Invoice, 'subscription'>) {
  const intl = useIntl()
  // Without a subscription even the heading is left out. `useIntl` stays above this return because
  // hooks must run in the same order on every render.
  if (!subscription) return null
  // `id` stands in for a null or undefined description and is the copied value in either case. A
  // missing status gives no badge.
  const { id, status, description } = subscription
  return (
    <>
      <SectionTitle title={intl.formatMessage(messages.subscriptionHeading)} />
      <ListItem
        primaryText={description ?? id}
        badge={
          status
            ? { type: getStatusBadgeType(status), label: getSubscriptionStatusLabel(status, intl) }
            : null
        }
        copyValue={id}
        onPress={() => openDetail('subscription', { subscriptionId: id })}
      />
    </>
  )
}
