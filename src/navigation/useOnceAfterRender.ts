import { useEffect, useEffectEvent, useRef, useState } from 'react'

/** Returns a trigger that calls the action after the next render, and only once in the component's lifetime. */
export function useOnceAfterRender(action: () => void): () => void {
  const [isRequested, setIsRequested] = useState(false)
  const isDone = useRef(false)
  const act = useEffectEvent(action)

  useEffect(() => {
    if (!isRequested || isDone.current) return
    isDone.current = true
    act()
  }, [isRequested])

  // Stable for the screen's lifetime, because callers pass it to effects and listeners.
  const [trigger] = useState(() => () => setIsRequested(true))
  return trigger
}
