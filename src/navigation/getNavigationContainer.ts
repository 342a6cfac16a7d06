import { useNavigationContainerRef } from 'expo-router'
import type { NavigationContainerRef, ParamListBase } from 'expo-router/react-navigation'

// Despite its name, this only returns the app's single container ref, so it can be called anywhere.
const getContainer = useNavigationContainerRef as () => NavigationContainerRef<ParamListBase> | undefined

/** The root navigation container; null until the router has mounted it. */
export function getNavigationContainer(): NavigationContainerRef<ParamListBase> | null {
  const container = getContainer()
  return container?.isReady() ? container : null
}
