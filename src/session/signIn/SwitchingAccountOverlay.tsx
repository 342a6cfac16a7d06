import { useEffect } from 'react'
import { useAppState } from '@/shell/phases/useAppState'

// Placeholder: ends the transition at once, without its animation.
export function SwitchingAccountOverlay() {
  const { phase, dispatch } = useAppState()
  const isComplete = phase.kind === 'transitioning' && phase.animationPhase === 'success'
  useEffect(() => {
    if (isComplete) dispatch({ type: 'TRANSITION_ANIMATION_PHASE', phase: 'done' })
  }, [isComplete, dispatch])
  return null
}
