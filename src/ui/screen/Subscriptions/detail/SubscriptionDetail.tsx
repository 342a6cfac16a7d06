import { z } from 'zod'
import { MERCHANT_HOME_PATH } from '@/navigation/homeHref'
import { RedirectTo } from '@/navigation/RedirectTo'
import { useParsedRouteParams } from '@/navigation/useRouteParams'
import { SubscriptionDetailInner } from './SubscriptionDetailInner'

const paramsSchema = z.object({ subscriptionId: z.string().min(1) })

/** The subscription detail screen: what it charges and when, and the way to end it. */
export function SubscriptionDetail() {
  const params = useParsedRouteParams('*/subscription/[subscriptionId]', paramsSchema)
  if (!params) return <RedirectTo path={MERCHANT_HOME_PATH} />
  return <SubscriptionDetailInner key={params.subscriptionId} id={params.subscriptionId} />
}
