/*
 * Drives a swipe-to-confirm control. The pan gesture moves the thumb in worklets; a release either
 * slides it back or runs it to the end of the track and then calls `commit` on the React Native
 * thread. `commit` reports the confirmation, locks the control and waits for the thumb's return,
 * which comes from a timer or from the end of loading. `activate` enters at `commit` without a
 * swipe.
 */
import { useEffect, useState } from 'react'
import type { LayoutChangeEvent } from 'react-native'
import { Gesture } from 'react-native-gesture-handler'
import { Easing, useSharedValue, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { isConfirmed, endOfTravel, THUMB_MARGIN, thumbUnderFinger } from './swipeGeometry'

type SwipeToConfirmOptions = { disabled: boolean; isLoading: boolean; onSwipeComplete: () => void }

const easing = Easing.out(Easing.cubic)
const toEnd = { duration: 150, easing }
const afterShortSwipe = { duration: 250, easing }
const afterCommit = { duration: 650, easing }

/** The caller has this long to set `isLoading`; otherwise the thumb returns by itself. */
const returnDelay = 350

type CommitOptions = Pick<SwipeToConfirmOptions, 'isLoading' | 'onSwipeComplete'> & {
  /** While locked, until the thumb returns, a second confirmation is impossible. */
  onLock: (isLocked: boolean) => void
  onReturn: () => void
}

/** Fires one confirmation and blocks further ones until the thumb returns. */
function createCommit() {
  let latest: CommitOptions | undefined
  // Guards `commit` on the React Native thread; `isLocked` mirrors it for the gesture's worklets.
  let isAwaitingReturn = false
  let timer: ReturnType<typeof setTimeout> | undefined

  const goBack = () => {
    // Both the timer and the loading effect call this, and the first one clears the flag. If
    // loading ends after 200 ms, the thumb returns then and the timer at 350 ms finds nothing to
    // do.
    if (!latest || !isAwaitingReturn) return
    isAwaitingReturn = false
    latest.onLock(false)
    latest.onReturn()
  }

  return {
    setLatest: (options: CommitOptions) => {
      latest = options
    },
    commit: () => {
      if (!latest || isAwaitingReturn) return
      latest.onSwipeComplete()
      isAwaitingReturn = true
      latest.onLock(true)
      clearTimeout(timer)
      // If loading has begun by now, the thumb stays until `isLoading` turns false and the effect
      // calls `goBack`.
      timer = setTimeout(() => {
        if (!latest?.isLoading) goBack()
      }, returnDelay)
    },
    goBack,
    cancel: () => clearTimeout(timer),
  }
}

export function useSwipeToConfirm({ disabled, isLoading, onSwipeComplete }: SwipeToConfirmOptions) {
  // Zero until the first layout; until then the thumb stays at its start and no swipe can confirm.
  const trackWidth = useSharedValue(0)
  const thumbX = useSharedValue(THUMB_MARGIN)
  const isLocked = useSharedValue(false)
  const isTouchIgnored = useSharedValue(false)
  const [isThumbMoved, setIsThumbMoved] = useState(false)
  const [{ setLatest, commit, goBack, cancel }] = useState(createCommit)

  const settle = (motion: typeof afterCommit) => {
    'worklet'
    thumbX.set(
      withTiming(THUMB_MARGIN, motion, (finished) => {
        // A new drag that interrupts the animation makes `finished` false, so the flag stays set
        // under the finger.
        if (finished) scheduleOnRN(setIsThumbMoved, false)
      }),
    )
  }

  // Runs after each render, and before the `goBack` effect below, so that a return or a delayed
  // confirmation uses the newest callbacks.
  useEffect(() =>
    setLatest({
      isLoading,
      onSwipeComplete,
      onLock: (locked) => isLocked.set(locked),
      onReturn: () => settle(afterCommit),
    }),
  )
  useEffect(() => {
    if (!isLoading) goBack()
  }, [goBack, isLoading])
  useEffect(() => cancel, [cancel])

  const gesture = Gesture.Pan()
    .enabled(!disabled && !isLoading)
    .activeOffsetX([5, 9999])
    .failOffsetY([-10, 10])
    .onBegin(() => {
      // Decided once per touch: a lock released in mid-gesture does not hand the thumb to a finger
      // already down.
      isTouchIgnored.set(isLocked.get())
      if (!isLocked.get()) scheduleOnRN(setIsThumbMoved, true)
    })
    .onUpdate(({ translationX }) => {
      if (!isTouchIgnored.get()) thumbX.set(thumbUnderFinger(translationX, trackWidth.get()))
    })
    .onEnd(({ velocityX }, isReleased) => {
      if (isTouchIgnored.get()) return
      // A gesture cancelled by the system (by an incoming call, say) does not confirm.
      if (!isReleased || !isConfirmed(thumbX.get(), velocityX, trackWidth.get())) {
        settle(afterShortSwipe)
        return
      }
      thumbX.set(
        withTiming(endOfTravel(trackWidth.get()), toEnd, (finished) => {
          // Dragging the thumb away before it arrives interrupts the animation, and with it the
          // confirmation.
          if (finished) scheduleOnRN(commit)
        }),
      )
    })
    .onFinalize(() => {
      // A tap leaves the thumb at its start, so no animation callback will reset this flag.
      if (!isTouchIgnored.get() && thumbX.get() === THUMB_MARGIN) scheduleOnRN(setIsThumbMoved, false)
    })

  return {
    gesture,
    thumbX,
    trackWidth,
    isThumbMoved,
    handleTrackLayout: (event: LayoutChangeEvent) => trackWidth.set(event.nativeEvent.layout.width),
    activate: () => {
      // The gesture's `enabled` check does not cover this path, so it is repeated here.
      if (!disabled && !isLoading) commit()
    },
  }
}
