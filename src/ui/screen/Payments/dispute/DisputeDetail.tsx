/*
 * Reads the dispute id and an optional amount from the route and hands them to the inner screen.
 * Parameters that fail the schema, such as an empty id, lead back to the home screen.
 */
import { z } from 'zod'
import { amountParam } from '@/navigation/amountParam'
import { MERCHANT_HOME_PATH } from '@/navigation/homeHref'
import { RedirectTo } from '@/navigation/RedirectTo'
import { useParsedRouteParams } from '@/navigation/useRouteParams'
import { DisputeDetailInner } from './DisputeDetailInner'

const paramsSchema = z.object({
  disputeId: z.string().min(1),
  amount: amountParam.optional(),
  currency: z.string().optional(),
})

/** The dispute detail screen: why the payment is disputed, and the deadline to respond. */
export function DisputeDetail() {
  const params = useParsedRouteParams('*/dispute/[disputeId]', paramsSchema)
  if (!params) return <RedirectTo path={MERCHANT_HOME_PATH} />
  const { disputeId, amount, currency } = params
  // The key makes React mount a fresh inner screen when the id changes. An amount is passed on
  // only together with its currency.
  return (
    <DisputeDetailInner
      key={disputeId}
      id={disputeId}
      known={amount !== undefined && currency ? { amount, currency } : undefined}
    />
  )
}
