import { useNavigation } from 'expo-router'
import { useRoute } from 'expo-router/react-navigation'
import { useLayoutEffect } from 'react'
import { z } from 'zod'
import { useDetailHeader } from '@/navigation/useDetailHeader'
import { useParsedRouteParams } from '@/navigation/useRouteParams'
import { useIntl } from '@wisp/intl'
import { paymentsListMessages } from './paymentsListMessages'
import type { PaymentScope } from './usePaymentData'

const paramsSchema = z.object({ customerId: z.string().optional(), guestCustomerId: z.string().optional() })

/** The customer scope from the route params. Also sets the screen's title, unless the list is a page of a tab. */
export function usePaymentScope(): PaymentScope {
  const navigation = useNavigation()
  const isPage = useRoute().name === 'index'
  const title = useIntl().formatMessage(paymentsListMessages.paymentsScreenTitle)
  const { customerId, guestCustomerId } = useParsedRouteParams('*/payments', paramsSchema) ?? {}
  const isScoped = Boolean(customerId || guestCustomerId)
  useLayoutEffect(() => {
    if (!isPage) navigation.setOptions({ title })
  }, [navigation, isPage, title])
  // A customer's payments use the detail header, which has no create button.
  useDetailHeader(isScoped ? title : undefined)
  if (guestCustomerId) return { guest_customer: guestCustomerId }
  return customerId ? { customer: customerId } : {}
}
