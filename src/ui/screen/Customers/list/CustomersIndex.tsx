import { useFocusEffect } from 'expo-router'
import { useCallback } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import { getDeepLinkDetailHref } from '@/navigation/deepLinks/getDeepLinkDetailHref'
import { router } from '@/navigation/router'
import { usePendingCustomerNavigation } from '@/navigation/usePendingCustomerNavigation'
import { useRouteParams } from '@/navigation/useRouteParams'
import { AppLogger } from '@/observability/AppLogger'
import { ActivationWrapper } from '@/ui/screen/Activation/ActivationWrapper'
import { CustomersList } from './CustomersList'

/** The customers tab. */
export function CustomersIndex() {
  const { track } = useAnalytics()
  const { deepLinkDetail } = useRouteParams('/customers')
  // Memoized: a new callback would be tracked as another visit.
  useFocusEffect(useCallback(() => void track('customers.viewed'), [track]))
  useFocusEffect(
    useCallback(() => {
      if (!deepLinkDetail) return
      router.setParams<'/customers'>({ deepLinkDetail: undefined })
      const href = getDeepLinkDetailHref('customers', deepLinkDetail)
      if (href) router.push(href)
      else AppLogger.warn('[Deep Link] Ignoring invalid customers detail descriptor')
    }, [deepLinkDetail]),
  )
  usePendingCustomerNavigation('customers')

  return (
    <ActivationWrapper>
      <CustomersList />
    </ActivationWrapper>
  )
}
