import type { AppPhaseKind } from '../phase/AppPhase'

/**
 * Queues switches: a second one (from a link, say) waits until the first has finished and its transition overlay has
 * closed.
 */
export function createTurns() {
  let phase: AppPhaseKind | undefined
  let last: Promise<unknown> = Promise.resolve()
  const waiting = new Set<() => void>()

  const settled = () =>
    phase === 'transitioning' ? new Promise<void>((proceed) => void waiting.add(proceed)) : Promise.resolve()

  const takeTurn = <Result>(run: () => Promise<Result>): Promise<Result> => {
    const turn = last.then(settled).then(run)
    last = turn.catch(() => undefined)
    return turn
  }

  const followPhase = (next: AppPhaseKind | undefined) => {
    phase = next
    if (phase === 'transitioning') return
    // A switch that hangs on the network must not block the next user who signs in.
    if (phase === 'signed_out') last = Promise.resolve()
    for (const proceed of waiting) proceed()
    waiting.clear()
  }

  return { takeTurn, followPhase }
}
