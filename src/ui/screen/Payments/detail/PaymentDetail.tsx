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

/** One payment: what became of it, who paid, and what can be done about it. */
export function PaymentDetail() {
  const intl = useIntl()
  const params = useParsedRouteParams('*/payment/[paymentId]', paramsSchema)
  if (!params) return <RedirectTo path={MERCHANT_HOME_PATH} />

  const { paymentId, amount, currency, formattedAmount, guestCustomerId } = params
  const known =
    formattedAmount ||
    (amount !== undefined && currency ? intl.formatCurrency(amount, { currency }) : undefined)
  return (
    <PaymentDetailInner
      // Another payment is another screen, also when a link replaces the address.
      key={paymentId}
      id={paymentId}
      guestCustomerId={guestCustomerId}
      knownTitle={known ? intl.formatMessage(paymentMessages.title, { amount: known }) : paymentId}
    />
  )
}
