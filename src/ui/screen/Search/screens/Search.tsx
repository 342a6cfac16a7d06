import { useFocusEffect, useIsFocused } from 'expo-router'
import { useCallback } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import { getDeepLinkDetailHref } from '@/navigation/deepLinks/getDeepLinkDetailHref'
import { router } from '@/navigation/router'
import { usePendingCustomerNavigation } from '@/navigation/usePendingCustomerNavigation'
import { useRouteParams } from '@/navigation/useRouteParams'
import { AppLogger } from '@/observability/AppLogger'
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
  // Memoized: a new callback would re-run the focus effect.
  const follow = useCallback(() => {
    if (!isEnabled) return
    if (deepLinkDetail) {
      router.setParams<'/search'>({ deepLinkDetail: undefined })
      const href = getDeepLinkDetailHref('search', deepLinkDetail)
      if (href) router.push(href)
      else AppLogger.warn('[Deep Link] Ignoring invalid search detail descriptor')
    } else if (deepLinkTab) {
      router.setParams<'/search'>({ deepLinkTab: undefined })
      router.push(searchResultsHref(deepLinkTab))
    }
  }, [isEnabled, deepLinkDetail, deepLinkTab])
  useFocusEffect(follow)
}
