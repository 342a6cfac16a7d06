/*
 * Turns the route's parameters into an invoice screen, or redirects to the merchant home if they
 * do not parse. An amount and currency in the route only supply a title to show while the invoice
 * loads.
 */
import { z } from 'zod'
import { amountParam } from '@/navigation/amountParam'
import { MERCHANT_HOME_PATH } from '@/navigation/homeHref'
import { RedirectTo } from '@/navigation/RedirectTo'
import { useParsedRouteParams } from '@/navigation/useRouteParams'
import { useIntl } from '@wisp/intl'
import { InvoiceDetailInner } from './InvoiceDetailInner'
import { invoiceDetailMessages as messages } from './invoiceDetailMessages'

const paramsSchema = z.object({
  invoiceId: z.string().min(1),
  amount: amountParam.optional(),
  currency: z.string().optional(),
})

/** The invoice detail screen: what is owed, what has been paid, and the actions to settle or chase it. */
export function InvoiceDetail() {
  const intl = useIntl()
  const params = useParsedRouteParams('*/invoice/[invoiceId]', paramsSchema)
  if (!params) return <RedirectTo path={MERCHANT_HOME_PATH} />
  const { invoiceId, amount, currency } = params
  // An amount of 0 still counts as known; a missing amount or an empty currency does not, and the
  // id then serves as title.
  const isKnown = Number.isFinite(amount) && currency
  // The key remounts the screen for another invoice, so no state of the previous one carries over.
  return (
    <InvoiceDetailInner
      key={invoiceId}
      id={invoiceId}
      knownTitle={
        isKnown
          ? intl.formatMessage(messages.title, { amount: intl.formatCurrency(amount, { currency }) })
          : invoiceId
      }
    />
  )
}
