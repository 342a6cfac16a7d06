import { useEffect } from 'react'
import type { TransitioningPhase } from '../phase/AppPhase'
import { useAppDispatch } from '../phase/AppStateContext'

/** Milliseconds of each step of a switch, in the order in which they follow one another. */
export const TRANSITION = {
  appear: 150,
  turn: 500,
  beforeCheckMark: 100,
  checkMark: 250,
  beforeDisappearing: 600,
  disappear: 200,
} as const

const celebration = TRANSITION.turn + TRANSITION.beforeCheckMark + TRANSITION.checkMark
const farewell = TRANSITION.beforeDisappearing + TRANSITION.disappear

/**
 * Advances a completed switch to its end. Uses timers, not animation callbacks: animations can be cancelled, skipped
 * for reduced motion, or paused in the background, which would leave the overlay up.
 */
export function useTransitionSteps({ animationPhase, transitionKind }: TransitioningPhase): void {
  const dispatch = useAppDispatch()
  const isToggle = transitionKind === 'test_mode_toggle'

  useEffect(() => {
    if (animationPhase === 'switching') return
    const next = animationPhase === 'success' ? 'hiding' : 'done'
    const advance = () => dispatch({ type: 'TRANSITION_ANIMATION_PHASE', phase: next })
    if (next === 'hiding' && isToggle) return advance()
    const timer = setTimeout(advance, next === 'hiding' ? celebration : farewell)
    return () => clearTimeout(timer)
  }, [animationPhase, isToggle, dispatch])
}
