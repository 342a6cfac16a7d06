import { useEffect, useRef } from 'react'
import { useReauthContext } from './ReauthContext'

/** A screen that goes without an answer fails its flow, or all requests that wait for it would wait for ever. */
export function useFailOnLeaving(flowId: number): void {
  const { completeReauth } = useReauthContext()
  const hasLeft = useRef(false)
  useEffect(() => {
    hasLeft.current = false
    return () => {
      hasLeft.current = true
      // React may end an effect only to run it again at once.
      queueMicrotask(() => {
        if (hasLeft.current) completeReauth(false, undefined, flowId)
      })
    }
  }, [completeReauth, flowId])
}
