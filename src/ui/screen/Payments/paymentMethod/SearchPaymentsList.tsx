/*
 * Turns the `query` segment of the route into a payment search and passes it to the results
 * component with the chosen variant, under a header titled with the payments message.
 */
import { z } from 'zod'
import { pathToList } from '@/navigation/paths'
import { RedirectTo } from '@/navigation/RedirectTo'
import { useDetailHeader } from '@/navigation/useDetailHeader'
import { useNavigationRouteOwner } from '@/navigation/useNavigationRouteOwner'
import { useParsedRouteParams } from '@/navigation/useRouteParams'
import { useIntl } from '@wisp/intl'
import { paymentMethodMessages } from './paymentMethodMessages'
import { PaymentSearchResults } from './PaymentSearchResults'

const paramsSchema = z.object({ query: z.string() })

/** All payments with one card. */
export function SearchPaymentsList({ variant = 'classic' }: { variant?: 'classic' | '2026' }) {
  const intl = useIntl()
  const owner = useNavigationRouteOwner()
  const params = useParsedRouteParams('*/paymentMethod/searchPayments/[query]', paramsSchema)
  useDetailHeader(intl.formatMessage(paymentMethodMessages.payments))
  // This comes after the hooks, so their order stays the same whether or not the params parse.
  // Without an owner, the payments list under `home` is used.
  if (!params) return <RedirectTo path={pathToList(owner ?? 'home', 'payments')} />
  return <PaymentSearchResults query={params.query} variant={variant} />
}
