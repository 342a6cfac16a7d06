import { z } from 'zod'
import { MERCHANT_HOME_PATH } from '@/navigation/homeHref'
import { RedirectTo } from '@/navigation/RedirectTo'
import { useParsedRouteParams } from '@/navigation/useRouteParams'
import { PaymentLinkDetailInner } from './PaymentLinkDetailInner'

const paramsSchema = z.object({ paymentLinkId: z.string().min(1) })

/** The payment link detail screen: what it sells, its settings, and who has paid through it. */
export function PaymentLinkDetail() {
  const params = useParsedRouteParams('*/paymentLink/[paymentLinkId]', paramsSchema)
  if (!params) return <RedirectTo path={MERCHANT_HOME_PATH} />
  return <PaymentLinkDetailInner key={params.paymentLinkId} id={params.paymentLinkId} />
}
