/*
 * Writes the pan's distance straight into the two shared values, so the sheet follows the finger
 * without a React render. On release it either starts its own return animation or leaves both
 * values where they are for `dismiss` to animate on from there.
 */
import { Gesture } from 'react-native-gesture-handler'
import { Easing, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { screenHeight, type SheetMotion } from './useSheetPresentation'

const dismissDistance = 100
const back = { duration: 200, easing: Easing.out(Easing.cubic) }
const backdropBack = { duration: 200 }

/** Drags the sheet down by its handle: past the threshold it is dismissed, otherwise it snaps back. */
export function useSheetDrag({ offset, backdrop }: SheetMotion, dismiss: () => void) {
  return Gesture.Pan()
    .minDistance(0)
    .activeOffsetY(5)
    .failOffsetY(-5)
    .onUpdate(({ translationY }) => {
      if (translationY <= 0) return
      offset.set(translationY)
      // On a screen 800 high, a drag of 200 gives 0.75.
      backdrop.set(Math.max(0, 1 - translationY / screenHeight))
    })
    .onEnd(({ translationY }) => {
      if (translationY > dismissDistance) {
        // Gesture callbacks run on the UI thread, while `dismiss` sets React state and timers, so
        // it has to be scheduled on the RN thread.
        scheduleOnRN(dismiss)
        return
      }
      offset.set(withTiming(0, back))
      backdrop.set(withTiming(1, backdropBack))
    })
}
