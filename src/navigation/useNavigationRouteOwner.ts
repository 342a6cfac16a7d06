import { useFocusEffect } from 'expo-router'
import { useCallback, useState } from 'react'
import { getFocusedSegments } from './getFocusedSegments'
import { getRouteOwner, type RouteOwner } from './routeOwner'

const getFocusedOwner = () => getRouteOwner(getFocusedSegments())

/**
 * The stack that the calling screen stands in; details that it opens belong there too. Looked up when the screen comes to
 * the front: rows of the other tabs would all be drawn again at every move otherwise.
 */
export function useNavigationRouteOwner(): RouteOwner | null {
  const [owner, setOwner] = useState(getFocusedOwner)
  useFocusEffect(useCallback(() => setOwner(getFocusedOwner()), []))
  return owner
}
