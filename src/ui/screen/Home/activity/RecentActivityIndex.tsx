/*
 * Shows the recent activity list inside the activation wrapper and tracks a view whenever the
 * screen gains focus with an activated account.
 */
import { useFocusEffect } from 'expo-router'
import { useCallback } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import { usePendingCustomerNavigation } from '@/navigation/usePendingCustomerNavigation'
import { useIsAccountActivated } from '@/session/access/accountPredicates'
import { ActivationWrapper } from '@/ui/screen/Activation/ActivationWrapper'
import { RecentActivityList } from './RecentActivityList'

export function RecentActivityIndex() {
  const isActivated = useIsAccountActivated()
  const { track } = useAnalytics()
  usePendingCustomerNavigation('recentActivity')
  useFocusEffect(
    useCallback(() => {
      // The effect also runs again if activation changes while the screen has focus, so the view
      // is then counted without leaving and returning.
      if (isActivated) void track('recent_activity.viewed', { source: 'full_list' })
    }, [isActivated, track]),
  )
  return (
    <ActivationWrapper>
      <RecentActivityList />
    </ActivationWrapper>
  )
}
