import { useEffect, useRef, useState } from 'react'
import { dismissOrGoHome } from './dismissOrGoHome'

/**
 * Returns a trigger that closes the current screen once, after the next render. When the guard then refuses, the request
 * is spent all the same.
 */
export function useRouterSafeDismiss(guard?: () => boolean): () => void {
  const [isRequested, setIsRequested] = useState(false)
  const isDone = useRef(false)

  useEffect(() => {
    if (!isRequested || isDone.current) return
    isDone.current = true
    if (!guard || guard()) dismissOrGoHome()
  }, [isRequested, guard])

  // Callers hand it to effects and listeners: it stays the same function for the life of the screen.
  const [trigger] = useState(() => () => setIsRequested(true))
  return trigger
}
