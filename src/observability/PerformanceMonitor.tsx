import { Profiler, type ReactNode, useContext, useInsertionEffect, useState } from 'react'
import { DEFAULT_TRACK_CHILD_VALUE, Monitor } from './performance/Monitor'
import { PerformanceMonitorContext } from './performance/PerformanceMonitorContext'
import { useAnalytics } from './useAnalytics'

export type PerformanceMonitorProps = {
  /** Names the screen or region in the event, the console and the developer tools. */
  id: string
  /** Prints every measurement to the console. */
  debug?: boolean
  /** Whether a parent monitor includes this one in its measurement. */
  trackChild?: boolean
  children?: ReactNode
}

/**
 * Measures how long its subtree takes to render all the data it waits for. Props are read only on the first render.
 * React reports renders only in development and profiling builds.
 */
export function PerformanceMonitor({
  id,
  debug = false,
  trackChild = DEFAULT_TRACK_CHILD_VALUE,
  children,
}: PerformanceMonitorProps) {
  const parent = useContext(PerformanceMonitorContext)
  const analytics = useAnalytics()
  const [monitor] = useState(() => new Monitor({ id, debug, trackChild, parent, analytics }))
  // Runs before the subtree's layout effects, which may already start tracks.
  useInsertionEffect(() => {
    monitor.mount()
    return () => monitor.unmount()
  }, [monitor])

  return (
    <PerformanceMonitorContext value={monitor}>
      <Profiler
        id={id}
        onRender={(_id, phase, duration, _base, start, end) => monitor.render(phase, duration, start, end)}
      >
        {children}
      </Profiler>
    </PerformanceMonitorContext>
  )
}
