/*
 * Renders the related lists of a customer page: payments, invoices, subscriptions and cards. The
 * query sections fetch nothing themselves: they receive a result of `useCustomerDetail` and hand
 * it to `RelatedList` together with the rows built from its data. Payments, invoices and
 * subscriptions can continue in a full list, pushed under the current route owner and filtered by
 * the customer's id. Both card sections draw through `CardRow`, one from a query and one from a
 * card that the caller already has.
 */
import { formatCard, formatCardExpiry, isCardExpired } from '@/intl/displayFormatters'
import { openDetail } from '@/navigation/openDetail'
import { pathToList } from '@/navigation/paths'
import { router } from '@/navigation/router'
import { useNavigationRouteOwner } from '@/navigation/useNavigationRouteOwner'
import { useNow } from '@/platform/useNow'
import { RelatedList } from '@/ui/detail/RelatedList'
import { Sublist } from '@/ui/detail/Sublist'
import { ListItem } from '@/ui/kit/ListItem'
import { isGuestCustomerId } from '@/ui/records/customer/isGuestCustomerId'
import { InvoiceItem } from '@/ui/records/invoice/InvoiceItem'
import { PaymentItem } from '@/ui/records/payment/PaymentItem'
import { SubscriptionItem } from '@/ui/records/subscription/SubscriptionItem'
import { useIntl } from '@wisp/intl'
import { customerMessages as messages } from './customerMessages'
import type { CustomerDetailData } from './useCustomerDetail'

/**
 * Indexing by `Name` ties the prop to the matching field of `useCustomerDetail`, so a change of
 * that query's type reaches the section without a second declaration.
 */
type SectionProps<Name extends keyof CustomerDetailData> = { id: string; query: CustomerDetailData[Name] }

export function PaymentsSection({ id, query }: SectionProps<'payments'>) {
  const intl = useIntl()
  const owner = useNavigationRouteOwner()
  const page = query.data?.ajaxPaymentIntentsWithLegacyCharges
  // Guests and customers are told apart by the id alone. The full list must filter by the same
  // kind of id as the query in `useCustomerDetail`, so the id goes under one of two keys.
  const params = isGuestCustomerId(id) ? { guestCustomerId: id } : { customerId: id }
  return (
    <RelatedList
      title={intl.formatMessage(messages.payments)}
      emptyMessage={intl.formatMessage(messages.noPayments)}
      query={query}
      hasMore={page?.hasMore}
      onViewAll={() => router.push({ pathname: pathToList(owner, 'payments'), params })}
    >
      {page?.data.map((payment) => (
        <PaymentItem key={payment.id} item={payment} />
      ))}
    </RelatedList>
  )
}

export function InvoicesSection({ id, query }: SectionProps<'invoices'>) {
  const intl = useIntl()
  const owner = useNavigationRouteOwner()
  const page = query.data?.v1Invoices
  // The count travels in the route as text, so 12 becomes "12". Until the page has loaded it stays
  // undefined, since the optional chain stops before `toString`.
  const params = { customerId: id, totalCount: page?.totalCount?.toString() }
  return (
    <RelatedList
      title={intl.formatMessage(messages.invoices)}
      emptyMessage={intl.formatMessage(messages.noInvoices)}
      query={query}
      hasMore={page?.hasMore}
      totalCount={page?.totalCount}
      onViewAll={() => router.push({ pathname: pathToList(owner, 'invoices'), params })}
    >
      {page?.data.map((invoice) => (
        <InvoiceItem key={invoice.id} item={invoice} />
      ))}
    </RelatedList>
  )
}

export function SubscriptionsSection({ id, query }: SectionProps<'subscriptions'>) {
  const intl = useIntl()
  const owner = useNavigationRouteOwner()
  const page = query.data?.v1Subscriptions
  return (
    <RelatedList
      title={intl.formatMessage(messages.subscriptions)}
      emptyMessage={intl.formatMessage(messages.noSubscriptions)}
      query={query}
      hasMore={page?.hasMore}
      onViewAll={() =>
        router.push({ pathname: pathToList(owner, 'subscriptions'), params: { customerId: id } })
      }
    >
      {page?.data.map((subscription) => (
        <SubscriptionItem key={subscription.id} item={subscription} />
      ))}
    </RelatedList>
  )
}

/**
 * There is no `onViewAll` here, as the query already asks for up to 100 cards at once. A payment
 * method without a `card` gives no row, because React renders nothing for null or undefined.
 */
export function CardsSection({ query }: { query: CustomerDetailData['cards'] }) {
  const intl = useIntl()
  return (
    <RelatedList
      title={intl.formatMessage(messages.cards)}
      emptyMessage={intl.formatMessage(messages.noCards)}
      query={query}
    >
      {query.data?.v1PaymentMethods?.data.map(
        ({ id, card }) => card && <CardRow key={id} card={card} paymentMethodId={id} />,
      )}
    </RelatedList>
  )
}

type Card = { brand: string | null; last4: string | null; expMonth: number | null; expYear: number | null }

type GuestCustomerCardSectionProps = {
  card?: Card | null
  paymentMethodId?: string
  title: string
  emptyMessage: string
}

/**
 * The card arrives with the guest's data, so there is no query to follow and `loading` is fixed at
 * false. `texts` collects the title and the empty message.
 */
export function GuestCustomerCardSection({ card, paymentMethodId, ...texts }: GuestCustomerCardSectionProps) {
  return (
    <Sublist {...texts} result={{ loading: false }}>
      {card && <CardRow card={card} paymentMethodId={paymentMethodId} />}
    </Sublist>
  )
}

/**
 * Without a payment method id the row gets no press handler, as there is no detail to open.
 */
function CardRow({ card, paymentMethodId }: { card: Card; paymentMethodId?: string }) {
  const intl = useIntl()
  const { brand, last4, expMonth, expYear } = card
  // An empty result also drops the secondary text through the `&&` below, so "Expires" is not
  // shown without a date.
  const expiry = formatCardExpiry(expMonth, expYear)
  const isExpired = useNow((now) => isCardExpired(expMonth, expYear, new Date(now)))
  const expired = { type: 'negative', label: intl.formatMessage(messages.cardExpired) } as const
  return (
    <ListItem
      primaryText={formatCard({ brand: brand ?? '', last4: last4 ?? '' })}
      secondaryText={expiry && intl.formatMessage(messages.cardExpires, { expiry })}
      badge={isExpired ? expired : null}
      onPress={paymentMethodId ? () => openDetail('paymentMethod', { paymentMethodId }) : undefined}
    />
  )
}
