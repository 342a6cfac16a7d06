import { useEffect, useRef } from 'react'
import { useLatest } from '@/utils/useLatest'

/** Calls `callback` the first time the condition is truthy, and never again while mounted. */
export function useTrackOnce(condition: unknown, callback: () => void): void {
  const latest = useLatest(callback)
  const isDone = useRef(false)
  const holds = Boolean(condition)
  useEffect(() => {
    if (!holds || isDone.current) return
    isDone.current = true
    latest.current()
  }, [holds, latest])
}
