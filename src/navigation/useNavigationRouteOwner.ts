import { useFocusEffect } from 'expo-router'
import { useCallback, useState } from 'react'
import { getFocusedSegments } from './getFocusedSegments'
import { getRouteOwner, type RouteOwner } from './routeOwner'

const getFocusedOwner = () => getRouteOwner(getFocusedSegments())

/**
 * The stack that contains the calling screen, and in which its details open. Updated only when the screen gains focus;
 * otherwise rows in the other tabs would re-render on every navigation.
 */
export function useNavigationRouteOwner(): RouteOwner | null {
  const [owner, setOwner] = useState(getFocusedOwner)
  useFocusEffect(useCallback(() => setOwner(getFocusedOwner()), []))
  return owner
}
