import { type RefObject, useEffect, useRef } from 'react'
import type { View } from 'react-native'
import { SPOTLIGHT_TARGET_REGISTRATIONS, spotlightSteps, type SpotlightTargetKey } from './spotlightSteps'
import type { MeasuredTarget } from './SpotlightTourController'
import { useSpotlightTourActions } from './useSpotlightTour'

type SpotlightTarget = { ref: RefObject<View | null>; testID: string; onLayout: () => void }

/** Props for a view that the tour points at. `reveal` must be stable, and scrolls the view into sight. */
export function useSpotlightTarget(
  key: SpotlightTargetKey,
  reveal?: (view: View) => Promise<void>,
): SpotlightTarget {
  const { registerTarget, registerReturnFocusTarget, notifyTargetGeometryChanged } = useSpotlightTourActions()
  // A separate statement: inside the object literal, React Compiler would skip the hook on later renders.
  const ref = useRef<View>(null)
  useEffect(() => {
    const measureRevealed = async () => {
      if (ref.current) await reveal?.(ref.current)
      return measure(ref.current)
    }
    return registerTarget(key, { measure: measureRevealed })
  }, [registerTarget, key, reveal])
  // Focus returns to where the tour ends.
  const isLast = key === spotlightSteps.at(-1)?.targetKey
  useEffect(() => (isLast ? registerReturnFocusTarget(ref) : undefined), [registerReturnFocusTarget, isLast])
  return {
    ref,
    testID: SPOTLIGHT_TARGET_REGISTRATIONS[key].accessibilityId,
    onLayout: () => notifyTargetGeometryChanged(key),
  }
}

function measure(view: View | null): Promise<MeasuredTarget | null> {
  return new Promise((resolve) => {
    if (!view) return resolve(null)
    view.measureInWindow((x, y, width, height) =>
      resolve(width > 0 && height > 0 ? { highlightRect: { x, y, width, height } } : null),
    )
  })
}
