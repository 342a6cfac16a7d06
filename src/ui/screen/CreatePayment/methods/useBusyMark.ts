import { useEffect, useRef, useState } from 'react'
import { useLeaveGuard } from '@/navigation/useLeaveGuard'

/** What to do about the outcome, usually to show another screen. */
export type NextStep = (() => void) | undefined

/**
 * Runs one piece of work at a time, and holds the screen meanwhile. The next step follows once the leave guard is
 * lifted, and only if the screen is still there.
 */
export function useBusyMark() {
  const [isBusy, setIsBusy] = useState(false)
  // A second tap can come before the next render.
  const isTaken = useRef(false)
  const nextStep = useRef<NextStep>(undefined)
  useLeaveGuard(isBusy)

  useEffect(() => {
    if (isBusy || !isTaken.current) return
    isTaken.current = false
    const proceed = nextStep.current
    nextStep.current = undefined
    proceed?.()
  }, [isBusy])

  const run = async (work: () => Promise<NextStep>): Promise<void> => {
    if (isTaken.current) return
    isTaken.current = true
    setIsBusy(true)
    try {
      nextStep.current = await work()
    } finally {
      setIsBusy(false)
    }
  }
  return { isBusy, run }
}
