import { useEffect, useRef } from 'react'
import { useReauthContext } from './ReauthContext'

/** Fails the flow if the screen unmounts without a result; otherwise the waiting requests would hang forever. */
export function useFailOnLeaving(flowId: number): void {
  const { completeReauth } = useReauthContext()
  const hasLeft = useRef(false)
  useEffect(() => {
    hasLeft.current = false
    return () => {
      hasLeft.current = true
      // Deferred: React may clean up an effect and run it again at once (Strict Mode).
      queueMicrotask(() => {
        if (hasLeft.current) completeReauth(false, undefined, flowId)
      })
    }
  }, [completeReauth, flowId])
}
