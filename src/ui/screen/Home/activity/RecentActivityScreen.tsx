import { useFocusEffect } from 'expo-router'
import { useCallback } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import { MERCHANT_HOME_PATH } from '@/navigation/homeHref'
import { router } from '@/navigation/router'
import { useKnownLook } from '@/session/access/useNewUI'
import { RecentActivityList } from './RecentActivityList'

/** The classic look's place for the list, within the home tab. The 2026 look has a stack of its own for it. */
export function RecentActivityScreen() {
  const look = useKnownLook()
  const { track } = useAnalytics()
  useFocusEffect(
    useCallback(() => {
      if (look === '2026') {
        // In place of this screen, not of all tabs.
        router.dismissTo(MERCHANT_HOME_PATH)
        router.push('/(signedIn)/(merchant_root)/recentActivity')
      }
      if (look === 'classic') void track('recent_activity.viewed', { source: 'full_list' })
    }, [look, track]),
  )
  return look === 'classic' ? <RecentActivityList /> : null
}
