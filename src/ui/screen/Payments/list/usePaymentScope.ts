import { z } from 'zod'
import { useListHeader } from '@/navigation/useListHeader'
import { useParsedRouteParams } from '@/navigation/useRouteParams'
import type { PaymentScope } from '@/ui/records/payment/usePaymentData'
import { useIntl } from '@wisp/intl'
import { paymentsListMessages } from './paymentsListMessages'

const paramsSchema = z.object({ customerId: z.string().optional(), guestCustomerId: z.string().optional() })

/** The customer scope from the route params. Also sets the screen's title, unless the list is a page of a tab. */
export function usePaymentScope(): PaymentScope {
  const title = useIntl().formatMessage(paymentsListMessages.paymentsScreenTitle)
  const { customerId, guestCustomerId } = useParsedRouteParams('*/payments', paramsSchema) ?? {}
  useListHeader(title, { isScoped: Boolean(customerId || guestCustomerId) })
  if (guestCustomerId) return { guest_customer: guestCustomerId }
  return customerId ? { customer: customerId } : {}
}
