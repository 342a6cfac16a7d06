import { useNavigation } from 'expo-router'
import type { NavigationProp, NavigationState, ParamListBase } from 'expo-router/react-navigation'
import { type RefObject, useEffect, useState } from 'react'
import { Platform } from 'react-native'

type StackEvents = { transitionEnd: { data: { closing: boolean } } }
type StackNavigation = NavigationProp<ParamListBase, string, undefined, NavigationState, object, StackEvents>

/**
 * True once the screen's opening transition has ended; `ref` is focused at that moment. Opening the keyboard earlier
 * makes the transition stutter.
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
      // The web stack emits no `transitionEnd`; the screen is in place on the next frame.
      const frame = requestAnimationFrame(arrive)
      return () => cancelAnimationFrame(frame)
    }
    return navigation.addListener('transitionEnd', ({ data }) => {
      if (!data?.closing) arrive()
    })
  }, [navigation, ref])

  return hasArrived
}
