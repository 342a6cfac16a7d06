import { useLayoutEffect, useRef } from 'react'
import type { UseTouchPause } from './touchPause.types'

export const useTouchPause: UseTouchPause = (duration, cause) => {
  // A time, and no state that a timer ends: a lost timer or render cannot leave the view without touches.
  const start = useRef(-Infinity)
  useLayoutEffect(() => {
    start.current = performance.now()
  }, [cause])
  return { onStartShouldSetResponderCapture: () => performance.now() - start.current < duration }
}
