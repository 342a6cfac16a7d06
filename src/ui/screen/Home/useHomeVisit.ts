import { useFocusEffect, useNavigation } from 'expo-router'
import type { NavigationProp, ParamListBase } from 'expo-router/react-navigation'
import { useCallback, useEffect, useRef, useState } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import { useSpotlightTour } from '@/ui/screen/SpotlightTour/useSpotlightTour'

/** A visit starts when home gains focus, and ends when another tab is selected. */
export function useHomeVisit() {
  const navigation = useNavigation<NavigationProp<ParamListBase>>()
  const { track } = useAnalytics()
  const { endHomeVisit, observeHomeRouteKey } = useSpotlightTour()
  const [isScreenFocused, setScreenFocused] = useState(false)
  const hasLeftHome = useRef(false)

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

  useEffect(() => {
    const tabs = navigation.getParent()
    return tabs?.addListener('state', ({ data: { state } }) => {
      if (state.routes[state.index]?.name === 'home') return
      hasLeftHome.current = true
      endHomeVisit()
    })
  }, [navigation, endHomeVisit])

  /** True once for each return from another tab. */
  const takeReturn = useCallback(() => {
    const isReturn = hasLeftHome.current
    hasLeftHome.current = false
    return isReturn
  }, [])
  return { isScreenFocused, takeReturn }
}
