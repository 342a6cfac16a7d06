import { useEffect, useRef } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import { useAcfFlowTracking } from './useAcfFlowTracking'

type AcfEventsOptions = {
  action: string
  /** What triggered the challenge. */
  trigger: string
  visible: boolean
  /** Events are dropped while this returns false, that is, after the page's flow has ended. */
  isCurrent?: () => boolean
}

const closingEvents = ['acf.mobile.completed', 'acf.mobile.cancelled', 'acf.mobile.dismissed']

/** Analytics for one presentation of a challenge. Only the first closing event is tracked. */
export function useAcfEvents({ action, trigger, visible, isCurrent = () => true }: AcfEventsOptions) {
  const { track } = useAnalytics()
  const { acfFlowId, elapsedMs, timeBucket } = useAcfFlowTracking()
  const hasClosed = useRef(false)
  const presented = useRef<string>(undefined)

  useEffect(() => {
    const name = `${action}|${trigger}`
    if (!visible || presented.current === name) return
    presented.current = name
    void track('acf.mobile.presented', { acf_flow_id: acfFlowId, action, trigger })
  }, [track, acfFlowId, action, trigger, visible])

  const trackAcf = (eventName: string, fields: Record<string, unknown>) => {
    if (!isCurrent()) return
    if (closingEvents.includes(eventName)) {
      if (hasClosed.current) return
      hasClosed.current = true
    }
    void track(eventName, { acf_flow_id: acfFlowId, action, ...fields })
  }
  return { trackAcf, elapsedMs, timeBucket }
}
