/*
 * Connects the data hooks of a payment to its view. The payment comes first, its result goes into
 * `usePayer`, and both go into `usePaymentActions`, so the order of these calls matters. The
 * screen title and the error toast are set here as well, which leaves the view to draw only the
 * content.
 */
import { useDetailHeader } from '@/navigation/useDetailHeader'
import { useToastOnError } from '@/transport/errors/useToastOnError'
import { useIntl } from '@wisp/intl'
import { PaymentDetailUi } from './PaymentDetailUi'
import { paymentMessages as messages } from './paymentMessages'
import { usePayer } from './usePayer'
import { getPaymentAmount, getPaymentLoadState, usePayment } from './usePayment'
import { usePaymentActions } from './usePaymentActions'

type PaymentDetailInnerProps = {
  id: string
  guestCustomerId?: string
  /** The title until the payment has loaded. */
  knownTitle: string
}

/** Loads a payment and its payer for `PaymentDetailUi`. */
export function PaymentDetailInner({ id, guestCustomerId, knownTitle }: PaymentDetailInnerProps) {
  const intl = useIntl()
  const payment = usePayment(id)
  const payer = usePayer(payment, guestCustomerId)
  const state = getPaymentLoadState(payment)
  // The actions and the view share this context, so their analytics events name the same screen
  // and payment.
  const context = { screen: 'payment_detail', object_id: id }
  const actions = usePaymentActions({ id, payment, payer, context })
  // A loaded amount of 0 still makes a title. Only a missing amount or currency falls back to
  // `knownTitle`.
  const { amount, currency } = getPaymentAmount(payment)
  const title =
    amount !== undefined && currency
      ? intl.formatMessage(messages.title, { amount: intl.formatCurrency(amount, { currency }) })
      : knownTitle
  useDetailHeader(title)
  // Without a payment, the screen shows the error itself, so no toast is needed.
  useToastOnError(payment.loading, state === 'loaded' ? payment.error : undefined)

  return (
    <PaymentDetailUi
      id={id}
      state={state}
      payment={payment}
      payer={payer}
      actions={actions}
      analyticsContext={context}
    />
  )
}
