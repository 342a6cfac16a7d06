import { useFocusEffect, useIsFocused } from 'expo-router'
import { useCallback } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import { useDeepLinkDetail } from '@/navigation/deepLinks/useDeepLinkDetail'
import { router } from '@/navigation/router'
import { usePendingCustomerNavigation } from '@/navigation/usePendingCustomerNavigation'
import { useRouteParams } from '@/navigation/useRouteParams'
import { useNewUI } from '@/session/access/useNewUI'
import { ActivationWrapper } from '@/ui/screen/Activation/ActivationWrapper'
import { searchResultsHref } from '../searchResultsRoute'
import { ClassicSearch } from './ClassicSearch'
import { Search2026 } from './Search2026'

/** The search tab's first screen. */
export function Search() {
  const newUI = useNewUI()
  const isFocused = useIsFocused()
  const { track } = useAnalytics()
  // Memoized: a new callback would be tracked as another visit.
  useFocusEffect(useCallback(() => void track('search.viewed'), [track]))
  usePendingCustomerNavigation('search')
  useSearchDeepLink(newUI)
  return (
    <ActivationWrapper>
      {newUI ? (
        <Search2026 scope={{ kind: 'root' }} showFeedbackPrompt isScreenFocused={isFocused} />
      ) : (
        <ClassicSearch />
      )}
    </ActivationWrapper>
  )
}

/** Follows a link to a detail or a category. Only once: on return, the tab is as the user left it. */
function useSearchDeepLink(isEnabled: boolean): void {
  const { deepLinkDetail, deepLinkTab } = useRouteParams('/search')
  useDeepLinkDetail('search', isEnabled ? deepLinkDetail : undefined)
  // Memoized: a new callback would re-run the focus effect.
  const openCategory = useCallback(() => {
    if (!isEnabled || deepLinkDetail || !deepLinkTab) return
    router.setParams<'/search'>({ deepLinkTab: undefined })
    router.push(searchResultsHref(deepLinkTab))
  }, [isEnabled, deepLinkDetail, deepLinkTab])
  useFocusEffect(openCategory)
}
