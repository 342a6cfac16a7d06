/*
 * Reads the active ids from context, then either shows the fallback or wraps the children in a
 * debug boundary named after the switch.
 */
import { type ReactNode, useContext, useEffect } from 'react'
import { DebugBoundary } from '@/observability/DebugBoundary'
import { useMetrics } from '@/observability/useMetrics'
import { KillSwitchContext } from './KillSwitchProvider'

export type KillSwitchProps = { id: string; children?: ReactNode; fallback?: ReactNode }

/** Renders `fallback` instead of its children while the kill switch `id` is active. */
export function KillSwitch({ id, children, fallback = null }: KillSwitchProps) {
  const [active] = useContext(KillSwitchContext)
  const metrics = useMetrics()
  const isActive = active.has(id)
  // Counting in an effect records an activation once, not on every render.
  useEffect(() => {
    if (isActive) metrics.increment('frontend.data.killswitch.activated', { killswitch_id: id })
  }, [isActive, id, metrics])
  // Returns only after the hooks, whose order must not depend on the switch.
  if (isActive) return fallback
  return (
    <DebugBoundary category="KillSwitch" name={id} color="#B91C1C">
      {children}
    </DebugBoundary>
  )
}
