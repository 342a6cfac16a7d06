import { useNavigation } from 'expo-router'
import type { NavigationProp, ParamListBase } from 'expo-router/react-navigation'
import { useCallback, useEffect, useRef } from 'react'

/** For a tab's root screen. Returns a stable function that is true once for each return from another tab. */
export function useTabReturn(tabName: string, onLeave?: () => void): () => boolean {
  const navigation = useNavigation<NavigationProp<ParamListBase>>()
  const hasLeft = useRef(false)

  useEffect(
    () =>
      navigation.getParent()?.addListener('state', ({ data: { state } }) => {
        if (state.routes[state.index]?.name === tabName) return
        hasLeft.current = true
        onLeave?.()
      }),
    [navigation, tabName, onLeave],
  )

  return useCallback(() => {
    const isReturn = hasLeft.current
    hasLeft.current = false
    return isReturn
  }, [])
}
