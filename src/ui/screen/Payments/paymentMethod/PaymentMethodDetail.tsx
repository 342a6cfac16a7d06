/*
 * Reads the payment method's id from the route, sets the header and hands the id to the inner
 * screen, or redirects home when the params don't parse.
 */
import { z } from 'zod'
import { MERCHANT_HOME_PATH } from '@/navigation/homeHref'
import { RedirectTo } from '@/navigation/RedirectTo'
import { useDetailHeader } from '@/navigation/useDetailHeader'
import { useParsedRouteParams } from '@/navigation/useRouteParams'
import { useIntl } from '@wisp/intl'
import { PaymentMethodDetailInner } from './PaymentMethodDetailInner'
import { paymentMethodMessages } from './paymentMethodMessages'

const paramsSchema = z.object({ paymentMethodId: z.string() })

/** The detail screen of a saved card: its owner, its expiry and its payments. */
export function PaymentMethodDetail() {
  const intl = useIntl()
  const params = useParsedRouteParams('*/paymentMethod/[paymentMethodId]', paramsSchema)
  // Called before the early return, since hooks have to run on each render.
  useDetailHeader(params && intl.formatMessage(paymentMethodMessages.cardDetails))
  if (!params) return <RedirectTo path={MERCHANT_HOME_PATH} />
  // The key remounts the screen for another id, so no state carries over between cards.
  return <PaymentMethodDetailInner key={params.paymentMethodId} id={params.paymentMethodId} />
}
