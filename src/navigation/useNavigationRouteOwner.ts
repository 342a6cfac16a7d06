import { useSegments } from 'expo-router'
import { getRouteOwner, type RouteOwner } from './routeOwner'

/** The stack that the calling screen stands in; details that it opens belong there too. */
export function useNavigationRouteOwner(): RouteOwner | null {
  return getRouteOwner(useSegments())
}
