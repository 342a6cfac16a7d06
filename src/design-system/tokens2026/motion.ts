import { Easing, ReduceMotion, type WithTimingConfig } from 'react-native-reanimated'

const easing = Easing.bezier(0.2, 0, 0, 1)
const reduceMotion = ReduceMotion.System

/** Animation timings: a fast start and a soft stop. Disabled for users who have turned on reduced motion. */
export const MOTION = {
  /** Colour or opacity feedback on a touch. */
  quick: { duration: 120, easing, reduceMotion },
  /** Movement in place: a selection slides, a value changes. */
  standard: { duration: 200, easing, reduceMotion },
  /** A surface appears. */
  entrance: { duration: 280, easing, reduceMotion },
} as const satisfies Record<string, WithTimingConfig>
