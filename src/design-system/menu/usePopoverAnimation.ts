/*
 * Animates a card through three shared values: opacity, vertical scale and offset. The caller
 * first squeezes the card without animation, then lets it enter, and later lets it exit. `reset`
 * returns to the hidden starting values.
 */
import { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import type { MenuPlacement } from './placeMenu'

const ENTRANCE_SCALE = 0.8
const ENTRANCE_DURATION = 200
const ENTRANCE_FADE_DURATION = 200
const EXIT_DURATION = 150

const arriving = { duration: ENTRANCE_DURATION, easing: Easing.out(Easing.quad) }
const leaving = { duration: EXIT_DURATION, easing: Easing.in(Easing.quad) }

/** The card grows out of its trigger and shrinks back towards it. */
export function usePopoverAnimation(placement: MenuPlacement, height: number) {
  const opacity = useSharedValue(0)
  const scale = useSharedValue(ENTRANCE_SCALE)
  const offset = useSharedValue(0)

  const style = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ translateY: offset.get() }, { scaleY: scale.get() }],
  }))

  // Scaling works from the centre, so a card 200 high at scale 0.8 loses 20 at each end. Moving it
  // by -20 when it opens down, or 20 when up, keeps the edge near the trigger in place.
  const towardsTrigger = (at: MenuPlacement) => ((at === 'down' ? -1 : 1) * height * (1 - ENTRANCE_SCALE)) / 2

  return {
    style,
    // Takes the placement as an argument, so it can be called before a render has passed the new
    // one to the hook.
    squeeze: (at: MenuPlacement) => {
      scale.set(ENTRANCE_SCALE)
      offset.set(towardsTrigger(at))
    },
    enter: () => {
      opacity.set(withTiming(1, { duration: ENTRANCE_FADE_DURATION }))
      scale.set(withTiming(1, arriving))
      offset.set(withTiming(0, arriving))
    },
    exit: (onGone: () => void) => {
      scale.set(withTiming(ENTRANCE_SCALE, leaving))
      offset.set(withTiming(towardsTrigger(placement), leaving))
      opacity.set(
        withTiming(0, { duration: EXIT_DURATION }, (finished) => {
          // An interrupted fade reports `finished` as false, so a card that enters again during
          // its exit does not trigger `onGone`.
          if (finished) scheduleOnRN(onGone)
        }),
      )
    },
    reset: () => {
      opacity.set(0)
      scale.set(ENTRANCE_SCALE)
      offset.set(0)
    },
  }
}
