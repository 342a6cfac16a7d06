import { useRef } from 'react'

/** Returns a function that runs the first action it is given, and ignores all later ones. */
export function useOnce(): (action: () => Promise<void>) => Promise<void> {
  const isStarted = useRef(false)
  return async (action) => {
    if (isStarted.current) return
    isStarted.current = true
    await action()
  }
}
