import { useLayoutEffect, useRef } from 'react'
import type { UseTouchPause } from './touchPause.types'

/** In a browser the click presses a button, whichever view has claimed the touch. */
export const useTouchPause: UseTouchPause = (duration, cause) => {
  const view = useRef<HTMLElement>(null)
  useLayoutEffect(() => {
    const style = view.current?.style
    if (!style) return
    const end = () => {
      style.pointerEvents = ''
    }
    style.pointerEvents = 'none'
    const timer = setTimeout(end, duration)
    return () => {
      clearTimeout(timer)
      end()
    }
  }, [duration, cause])
  return { ref: view }
}
