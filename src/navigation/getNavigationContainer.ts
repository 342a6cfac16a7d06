import { useNavigationContainerRef } from 'expo-router'
import type { NavigationContainerRef, ParamListBase } from 'expo-router/react-navigation'

// It has a hook's name but only hands out the app's one container, so it may be asked from anywhere.
const getContainer = useNavigationContainerRef as () => NavigationContainerRef<ParamListBase> | undefined

/** The state of the whole tree of screens; null until the router has mounted it. */
export function getNavigationContainer(): NavigationContainerRef<ParamListBase> | null {
  const container = getContainer()
  return container?.isReady() ? container : null
}
