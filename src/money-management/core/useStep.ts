import { useCallback, useMemo, useRef, useState } from 'react'

export type UseStepOptions<Step> = { initialStep: Step; onTransition?: (from: Step, to: Step) => void }

/** The current step of a dialog with a few named steps. */
export function useStep<Step>({ initialStep, onTransition }: UseStepOptions<Step>) {
  const [currentStep, setCurrentStep] = useState(initialStep)
  // Where the calls so far have led: a second one in the same handler comes before the next render.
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
