/*
 * Puts the customers list behind `ActivationWrapper` and connects the tab to navigation. Each
 * focus is tracked as a visit, including a return from a detail screen, and the `deepLinkDetail`
 * route parameter is passed on to the hook that opens the linked detail.
 */
import { useFocusEffect } from 'expo-router'
import { useCallback } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import { useDeepLinkDetail } from '@/navigation/deepLinks/useDeepLinkDetail'
import { usePendingCustomerNavigation } from '@/navigation/usePendingCustomerNavigation'
import { useRouteParams } from '@/navigation/useRouteParams'
import { ActivationWrapper } from '@/ui/screen/Activation/ActivationWrapper'
import { CustomersList } from './CustomersList'

/** The customers tab. */
export function CustomersIndex() {
  const { track } = useAnalytics()
  const { deepLinkDetail } = useRouteParams('/customers')
  // Memoized: a new callback would be tracked as another visit.
  useFocusEffect(useCallback(() => void track('customers.viewed'), [track]))
  useDeepLinkDetail('customers', deepLinkDetail)
  usePendingCustomerNavigation('customers')

  return (
    <ActivationWrapper>
      <CustomersList />
    </ActivationWrapper>
  )
}
