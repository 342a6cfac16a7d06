/*
 * Checks the route parameters and opens the detail screen, or redirects to the merchant home when
 * they do not parse, as with an empty `customerId`.
 */
import { z } from 'zod'
import { MERCHANT_HOME_PATH } from '@/navigation/homeHref'
import { RedirectTo } from '@/navigation/RedirectTo'
import { useParsedRouteParams } from '@/navigation/useRouteParams'
import { CustomerDetailInner } from './CustomerDetailInner'

const paramsSchema = z.object({
  customerId: z.string().min(1),
  name: z.string().nullish(),
  email: z.string().nullish(),
})

/** The detail screen of a customer or a guest. */
export function CustomerDetail() {
  const params = useParsedRouteParams('*/customer/[customerId]', paramsSchema)
  if (!params) return <RedirectTo path={MERCHANT_HOME_PATH} />
  // The key remounts the screen for another customer, so an open dialog is not carried over.
  return (
    <CustomerDetailInner key={params.customerId} id={params.customerId} title={params.name || params.email} />
  )
}
