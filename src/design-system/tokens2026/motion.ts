import { Easing, ReduceMotion, type WithTimingConfig } from 'react-native-reanimated'

const easing = Easing.bezier(0.2, 0, 0, 1)
const reduceMotion = ReduceMotion.System

/** How things move here: soon under way, softly at rest, and not at all for people who asked for less motion. */
export const MOTION = {
  /** A colour or an opacity answers a touch. */
  quick: { duration: 120, easing, reduceMotion },
  /** Something moves within its place: a selection glides, a value changes. */
  standard: { duration: 200, easing, reduceMotion },
  /** A surface arrives. */
  entrance: { duration: 280, easing, reduceMotion },
} as const satisfies Record<string, WithTimingConfig>
