import { useEffect, useRef, useState } from 'react'
import type { AppPhaseKind } from '../phase/AppPhase'

/**
 * Queues switches: a second one (from a link, say) waits until the first has finished and its transition overlay has
 * closed.
 */
export function useTurns(phase: AppPhaseKind | undefined) {
  const current = useRef(phase)
  const waiting = useRef(new Set<() => void>())
  const last = useRef<Promise<unknown>>(Promise.resolve())
  useEffect(() => {
    current.current = phase
    if (phase === 'transitioning') return
    // A switch that hangs on the network must not block the next user who signs in.
    if (phase === 'signed_out') last.current = Promise.resolve()
    for (const proceed of waiting.current) proceed()
    waiting.current.clear()
  }, [phase])

  const [takeTurn] = useState(() => {
    const settled = () =>
      current.current === 'transitioning'
        ? new Promise<void>((proceed) => void waiting.current.add(proceed))
        : Promise.resolve()
    return <Result>(run: () => Promise<Result>): Promise<Result> => {
      const turn = last.current.then(settled).then(run)
      last.current = turn.catch(() => undefined)
      return turn
    }
  })
  return takeTurn
}
