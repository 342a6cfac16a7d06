/*
 * Ties home's focus to a local flag, a view event and the route key given to the spotlight tour.
 * The flag drops on any blur, even for a screen pushed within the same tab, while `endHomeVisit`
 * is left to `useTabReturn`.
 */
import { useFocusEffect, useNavigation } from 'expo-router'
import type { NavigationProp, ParamListBase } from 'expo-router/react-navigation'
import { useCallback, useState } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import { useTabReturn } from '@/navigation/tabs/useTabReturn'
import { useSpotlightTourActions } from '@/ui/screen/SpotlightTour/useSpotlightTour'

/** A visit starts when home gains focus, and ends when another tab is selected. */
export function useHomeVisit() {
  const navigation = useNavigation<NavigationProp<ParamListBase>>()
  const { track } = useAnalytics()
  const { endHomeVisit, observeHomeRouteKey } = useSpotlightTourActions()
  const [isScreenFocused, setScreenFocused] = useState(false)

  // Memoized, or the render caused by `setScreenFocused` would re-run the effect and track another
  // view.
  useFocusEffect(
    useCallback(() => {
      const { routes, index } = navigation.getState() ?? { routes: [], index: 0 }
      const key = routes[index]?.key
      if (key) observeHomeRouteKey(key)
      setScreenFocused(true)
      void track('home.viewed')
      return () => setScreenFocused(false)
    }, [navigation, observeHomeRouteKey, track]),
  )

  const takeReturn = useTabReturn('home', endHomeVisit)
  return { isScreenFocused, takeReturn }
}
