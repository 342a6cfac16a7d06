import { useFocusEffect } from 'expo-router'
import { useCallback } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import { MERCHANT_HOME_PATH } from '@/navigation/homeHref'
import { router } from '@/navigation/router'
import { useKnownLook } from '@/session/access/useNewUI'
import { RecentActivityList } from './RecentActivityList'

/** The classic look's route for the list, inside the home tab. The 2026 look redirects to a separate stack. */
export function RecentActivityScreen() {
  const look = useKnownLook()
  const { track } = useAnalytics()
  useFocusEffect(
    useCallback(() => {
      if (look === '2026') {
        // Replaces only this screen, not the whole tab navigator.
        router.dismissTo(MERCHANT_HOME_PATH)
        router.push('/(signedIn)/(merchant_root)/recentActivity')
      }
      if (look === 'classic') void track('recent_activity.viewed', { source: 'full_list' })
    }, [look, track]),
  )
  return look === 'classic' ? <RecentActivityList /> : null
}
