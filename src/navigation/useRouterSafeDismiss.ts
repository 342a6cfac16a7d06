import { useEffect, useRef, useState } from 'react'
import { dismissOrGoHome } from './dismissOrGoHome'

/**
 * Returns a function that closes the current screen once, after the next render. If `guard` returns false at that
 * point, the screen stays and later calls do nothing.
 */
export function useRouterSafeDismiss(guard?: () => boolean): () => void {
  const [isRequested, setIsRequested] = useState(false)
  const isDone = useRef(false)

  useEffect(() => {
    if (!isRequested || isDone.current) return
    isDone.current = true
    if (!guard || guard()) dismissOrGoHome()
  }, [isRequested, guard])

  // Stable for the screen's lifetime, because callers pass it to effects and listeners.
  const [trigger] = useState(() => () => setIsRequested(true))
  return trigger
}
