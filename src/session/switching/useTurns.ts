import { useEffect, useRef, useState } from 'react'
import type { AppPhaseKind } from '@/shell/phases/AppPhase'

/**
 * Switches take turns: a second one (from a link, say) waits until the first has ended and its transition has left
 * the screen.
 */
export function useTurns(phase: AppPhaseKind | undefined) {
  const current = useRef(phase)
  const waiting = useRef(new Set<() => void>())
  useEffect(() => {
    current.current = phase
    if (phase === 'transitioning') return
    for (const proceed of waiting.current) proceed()
    waiting.current.clear()
  }, [phase])

  const [takeTurn] = useState(() => {
    let last: Promise<unknown> = Promise.resolve()
    const settled = () =>
      current.current === 'transitioning'
        ? new Promise<void>((proceed) => void waiting.current.add(proceed))
        : Promise.resolve()
    return <Result>(run: () => Promise<Result>): Promise<Result> => {
      const turn = last.then(settled).then(run)
      last = turn.catch(() => undefined)
      return turn
    }
  })
  return takeTurn
}
