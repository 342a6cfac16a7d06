import { type RefObject, useRef } from 'react'
import type { View } from 'react-native'

const testIds = {
  global_search: 'floating-tab-search',
  home_charts: 'spotlight-highlight-home-charts',
} as const

export type SpotlightTargetKey = keyof typeof testIds

type SpotlightTarget = { ref: RefObject<View | null>; testID: string; onLayout: () => void }

/** Placeholder until there is a tour: what the tour will need to find an element on the screen. */
export function useSpotlightTarget(key: SpotlightTargetKey): SpotlightTarget {
  // A separate statement: inside the object literal, React Compiler would skip the hook on later renders.
  const ref = useRef<View>(null)
  return { ref, testID: testIds[key], onLayout: () => undefined }
}
