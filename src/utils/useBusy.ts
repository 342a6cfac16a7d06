import { useRef, useState } from 'react'

type Run = (action: () => Promise<boolean | void>) => Promise<void>

/**
 * Runs one action at a time: `run` ignores a call while an earlier one runs, even before the next render. After an
 * action that resolved to true it ignores all calls, for a form that closes once it is saved.
 */
export function useBusy(): { isBusy: boolean; run: Run } {
  const isTaken = useRef(false)
  const [isBusy, setIsBusy] = useState(false)
  const run: Run = async (action) => {
    if (isTaken.current) return
    isTaken.current = true
    setIsBusy(true)
    let isDone = false
    try {
      isDone = (await action()) === true
    } finally {
      isTaken.current = isDone
      setIsBusy(false)
    }
  }
  return { isBusy, run }
}
