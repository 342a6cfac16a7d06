/*
 * Validates the route's parameters and hands them to `PaymentDetailInner`. Only `paymentId` is
 * required, and parameters that don't parse lead to the home screen. The amount fields merely
 * supply a title to show until the payment has loaded.
 */
import { z } from 'zod'
import { amountParam } from '@/navigation/amountParam'
import { MERCHANT_HOME_PATH } from '@/navigation/homeHref'
import { RedirectTo } from '@/navigation/RedirectTo'
import { useParsedRouteParams } from '@/navigation/useRouteParams'
import { useIntl } from '@wisp/intl'
import { PaymentDetailInner } from './PaymentDetailInner'
import { paymentMessages } from './paymentMessages'

const paramsSchema = z.object({
  paymentId: z.string().min(1),
  amount: amountParam.optional(),
  currency: z.string().optional(),
  formattedAmount: z.string().optional(),
  guestCustomerId: z.string().optional(),
})

/** The payment detail screen: its status, its payer and its actions. */
export function PaymentDetail() {
  const intl = useIntl()
  const params = useParsedRouteParams('*/payment/[paymentId]', paramsSchema)
  if (!params) return <RedirectTo path={MERCHANT_HOME_PATH} />

  const { paymentId, amount, currency, formattedAmount, guestCustomerId } = params
  // A ready-made text wins; otherwise amount and currency are both needed. Comparing with
  // `undefined` keeps an amount of 0, which a plain truth test would drop. With neither, the title
  // is the payment's id.
  const known =
    formattedAmount ||
    (amount !== undefined && currency ? intl.formatCurrency(amount, { currency }) : undefined)
  return (
    <PaymentDetailInner
      // Remounts for another payment, even when a link only replaces the URL.
      key={paymentId}
      id={paymentId}
      guestCustomerId={guestCustomerId}
      knownTitle={known ? intl.formatMessage(paymentMessages.title, { amount: known }) : paymentId}
    />
  )
}
