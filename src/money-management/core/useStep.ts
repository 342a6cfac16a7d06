import { useCallback, useMemo, useRef, useState } from 'react'

export type UseStepOptions<Step> = { initialStep: Step; onTransition?: (from: Step, to: Step) => void }

/** The current step of a dialog with a few named steps. */
export function useStep<Step>({ initialStep, onTransition }: UseStepOptions<Step>) {
  const [currentStep, setCurrentStep] = useState(initialStep)
  // The latest requested step. State would be stale for a second `goTo` in the same handler.
  const reached = useRef(initialStep)
  const goTo = useCallback(
    (step: Step) => {
      const from = reached.current
      if (Object.is(from, step)) return
      reached.current = step
      setCurrentStep(() => step)
      onTransition?.(from, step)
    },
    [onTransition],
  )
  return useMemo(() => ({ currentStep, goTo }), [currentStep, goTo])
}
