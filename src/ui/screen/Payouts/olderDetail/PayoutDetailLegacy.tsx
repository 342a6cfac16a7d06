/*
 * Turns the route's params into a header title and the older payout detail. Params that do not
 * parse send the user to the merchant home instead.
 */
import { z } from 'zod'
import { amountParam } from '@/navigation/amountParam'
import { MERCHANT_HOME_PATH } from '@/navigation/homeHref'
import { RedirectTo } from '@/navigation/RedirectTo'
import { useDetailHeader } from '@/navigation/useDetailHeader'
import { useParsedRouteParams } from '@/navigation/useRouteParams'
import { type IntlObject, useIntl } from '@wisp/intl'
import { payoutMessages as messages } from '../payoutMessages'
import { PayoutDetailInner } from './PayoutDetailInner'

/**
 * The text 'false' would be truthy, so automatic is turned into a real boolean. Any other text
 * fails the parse, while a missing value stays undefined.
 */
const paramsSchema = z.object({
  payoutId: z.string().min(1),
  amount: amountParam.optional(),
  currency: z.string().optional(),
  formattedAmount: z.string().optional(),
  automatic: z
    .enum(['true', 'false'])
    .transform((text) => text === 'true')
    .optional(),
})

/** The payout detail of an account that does not have the sectioned one. */
export function PayoutDetailLegacy() {
  const intl = useIntl()
  const params = useParsedRouteParams('*/payout/[payoutId]', paramsSchema)
  // Runs before the early return because hooks must be called on every render.
  useDetailHeader(params && getTitle(intl, params))
  if (!params) return <RedirectTo path={MERCHANT_HOME_PATH} />
  return (
    <PayoutDetailInner key={params.payoutId} id={params.payoutId} automaticFromParams={params.automatic} />
  )
}

function getTitle(
  intl: IntlObject,
  { payoutId, amount = NaN, currency, formattedAmount }: z.output<typeof paramsSchema>,
): string {
  // Text that is already formatted wins. Otherwise both currency and amount are needed, and the
  // NaN default marks a missing amount so that 0 still gets formatted.
  const text =
    formattedAmount || (currency && !Number.isNaN(amount) && intl.formatCurrency(amount, { currency }))
  return text ? intl.formatMessage(messages.title, { amount: text }) : payoutId
}
