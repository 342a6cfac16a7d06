import { DetailActionBar2026 } from '@/design-system/actions/DetailActionBar2026'
import { Surface } from '@/design-system/classic/Surface'
import { useDetailHeader } from '@/navigation/useDetailHeader'
import { useNewUI } from '@/session/access/useNewUI'
import { extractErrorCode } from '@/transport/errors/apiErrors'
import { useToastOnError } from '@/transport/errors/useToastOnError'
import { ActionButton } from '@/ui/detail/ActionButton'
import { ActionButtonSpacer } from '@/ui/detail/ActionButtonSpacer'
import { CardDetails } from '@/ui/detail/CardDetails'
import { ContextualActionsViewed } from '@/ui/detail/ContextualActionsViewed'
import { MetadataSection } from '@/ui/detail/MetadataSection'
import { useRefetching } from '@/ui/detail/useRefetching'
import { LoadingScreen } from '@/ui/kit/LoadingScreen'
import LumoScrollView from '@/ui/kit/LumoScrollView'
import { MessageScreen } from '@/ui/kit/MessageScreen'
import { useIntl } from '@wisp/intl'
import { getSummaryRows } from './getSummaryRows'
import { PaymentCustomerSection } from './PaymentCustomerSection'
import { paymentMessages as messages } from './paymentMessages'
import { isExpandedInvoice } from './paymentRules'
import { getPaymentAmount } from './usePayment'
import { CardSection, DisputeSection, InvoiceSection } from './PaymentSections'
import { type Payer, usePayer } from './usePayer'
import { type Payment, usePayment } from './usePayment'
import { usePaymentActions } from './usePaymentActions'

type PaymentDetailInnerProps = {
  id: string
  guestCustomerId?: string
  /** Until the payment is there. */
  knownTitle: string
}

export function PaymentDetailInner({ id, guestCustomerId, knownTitle }: PaymentDetailInnerProps) {
  const intl = useIntl()
  const payment = usePayment(id)
  const payer = usePayer(payment, guestCustomerId)
  const { loading, error } = payment
  const hasPayment = Boolean(payment.paymentIntent ?? payment.charge ?? payment.paymentRecord)
  const { amount, currency } = getPaymentAmount(payment)
  const title =
    amount !== undefined && currency
      ? intl.formatMessage(messages.title, { amount: intl.formatCurrency(amount, { currency }) })
      : knownTitle
  useDetailHeader(title)
  // Without a payment, the screen itself says what went wrong.
  useToastOnError(loading, hasPayment ? error : undefined)

  if (hasPayment) return <PaymentContent id={id} payment={payment} payer={payer} />
  if (loading) return <LoadingScreen />
  const isMissing = !payment.isKnownKind || !error || extractErrorCode(error) === 'resource_missing'
  return isMissing ? (
    <MessageScreen type="error" title={intl.formatMessage(messages.paymentNotFound)} />
  ) : (
    <MessageScreen
      type="error"
      title={intl.formatMessage(messages.errorTitle)}
      onActionPressed={payment.refetch}
    />
  )
}

type PaymentContentProps = { id: string; payment: Payment; payer: Payer }

function PaymentContent({ id, payment, payer }: PaymentContentProps) {
  const intl = useIntl()
  const newUI = useNewUI()
  const [refreshing, refresh] = useRefetching(payment.loading, payment.refetch)
  const context = { screen: 'payment_detail', object_id: id }
  const actions = usePaymentActions({ id, payment, payer, context })
  const { paymentIntent, charge, paymentRecord, invoice } = payment
  const { metadata } = paymentIntent ?? charge ?? paymentRecord ?? {}

  return (
    <Surface fill>
      <ContextualActionsViewed
        condition={!refreshing && !payment.loading}
        context={context}
        actions={actions}
      />
      <LumoScrollView refreshing={refreshing} onRefresh={refresh}>
        {newUI && <DetailActionBar2026 actions={actions} analyticsContext={context} />}
        <CardDetails rows={getSummaryRows(intl, { id, ...payment, ...payer })} />
        {charge?.dispute && <DisputeSection dispute={charge.dispute} />}
        <PaymentCustomerSection payment={payment} payer={payer} />
        {invoice && isExpandedInvoice(invoice) && payer.customer && <InvoiceSection invoice={invoice} />}
        {charge && <CardSection charge={charge} />}
        <MetadataSection metadata={metadata as Record<string, unknown> | null | undefined} />
        <ActionButtonSpacer />
      </LumoScrollView>
      <ActionButton actions={actions} />
    </Surface>
  )
}
