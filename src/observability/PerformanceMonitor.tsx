import { Profiler, type ReactNode, useContext, useInsertionEffect, useState } from 'react'
import { DEFAULT_TRACK_CHILD_VALUE, Monitor } from './performance/Monitor'
import { PerformanceMonitorContext } from './performance/PerformanceMonitorContext'
import { useAnalytics } from './useAnalytics'

export type PerformanceMonitorProps = {
  /** Names the screen or region in the event, the console and the developer tools. */
  id: string
  /** Prints every measurement to the console. */
  debug?: boolean
  /** Whether a monitor further out counts this one in. */
  trackChild?: boolean
  children?: ReactNode
}

/**
 * Measures how long its subtree takes until it has drawn everything that it waited for. What the props say at the
 * first render holds for its life. React reports renders in development and profiling builds only.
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
  // Before any layout effect of the subtree, which may already wait for something.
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
