import { useNavigation } from 'expo-router'
import type { NavigationProp, NavigationState, ParamListBase } from 'expo-router/react-navigation'
import { type RefObject, useEffect, useState } from 'react'
import { Platform } from 'react-native'

type StackEvents = { transitionEnd: { data: { closing: boolean } } }
type StackNavigation = NavigationProp<ParamListBase, string, undefined, NavigationState, object, StackEvents>

/**
 * True once the screen has arrived. A keyboard that opens earlier makes the arrival stumble. The element of `ref` gets the
 * focus at that moment.
 */
export function useFocusOnTransitionEnd(ref?: RefObject<{ focus: () => void } | null>): boolean {
  const navigation = useNavigation<StackNavigation>()
  const [hasArrived, setHasArrived] = useState(false)

  useEffect(() => {
    const arrive = () => {
      setHasArrived(true)
      ref?.current?.focus()
    }
    if (Platform.OS === 'web') {
      // A browser's stack never tells: there, a screen is in its place with the next frame.
      const frame = requestAnimationFrame(arrive)
      return () => cancelAnimationFrame(frame)
    }
    return navigation.addListener('transitionEnd', ({ data }) => {
      if (!data?.closing) arrive()
    })
  }, [navigation, ref])

  return hasArrived
}
