import { NavigationRouteContext } from 'expo-router/react-navigation'
import { use } from 'react'
import { closeRoute } from './useFlow'
import { useOnceAfterRender } from './useOnceAfterRender'

/**
 * Returns a function that closes the calling screen once, after the next render; with a flow's first screen the flow
 * closes. If `guard` returns false at that point, the screen stays and later calls do nothing.
 */
export function useRouterSafeDismiss(guard?: () => boolean): () => void {
  const routeKey = use(NavigationRouteContext)?.key ?? ''
  return useOnceAfterRender(() => {
    if (!guard || guard()) closeRoute(routeKey)
  })
}
