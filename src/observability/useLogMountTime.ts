import { useEffect, useRef, useState } from 'react'
import { useMetrics } from './useMetrics'

/** Records how long the component took from its first render to its mount. */
export function useLogMountTime(component: string): void {
  const metrics = useMetrics()
  const [firstRender] = useState(() => performance.now())
  const isLogged = useRef(false)
  useEffect(() => {
    if (isLogged.current) return
    isLogged.current = true
    const duration = Math.ceil(performance.now() - firstRender)
    metrics.gauge('frontend.observability.component_mount_time', { duration }, { component })
  }, [component, firstRender, metrics])
}
