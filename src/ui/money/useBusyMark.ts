import { useEffect, useRef, useState } from 'react'
import { useLeaveGuard } from '@/navigation/useLeaveGuard'

/** What to do about the outcome, usually to show another screen. */
export type NextStep = (() => void) | undefined

/**
 * Runs one piece of work at a time, and holds the screen meanwhile. The next step follows once the leave guard is
 * lifted, and only if the screen is still there.
 */
export function useBusyMark() {
  // A record, because work that ends before the next render must still cause one.
  const [mark, setMark] = useState({ isBusy: false })
  // A second tap can come before the next render.
  const isTaken = useRef(false)
  const nextStep = useRef<NextStep>(undefined)
  useLeaveGuard(mark.isBusy)

  useEffect(() => {
    if (mark.isBusy || !isTaken.current) return
    isTaken.current = false
    const proceed = nextStep.current
    nextStep.current = undefined
    proceed?.()
  }, [mark])

  const run = async (work: () => Promise<NextStep>): Promise<void> => {
    if (isTaken.current) return
    isTaken.current = true
    setMark({ isBusy: true })
    try {
      nextStep.current = await work()
    } finally {
      setMark({ isBusy: false })
    }
  }
  return { isBusy: mark.isBusy, run }
}
