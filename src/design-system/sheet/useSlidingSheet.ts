import { useEffect, useRef, useState } from 'react'
import { Gesture } from 'react-native-gesture-handler'
import { useReanimatedKeyboardAnimation } from 'react-native-keyboard-controller'
import {
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { useLatest } from '@/utils/useLatest'
import { useBeforeRemove } from '../modal/useBeforeRemove'

type SlidingSheetOptions = {
  /** How far the sheet slides: the height of the window. */
  height: number
  onPresent?: (() => void) | undefined
  onDismiss?: (() => void) | undefined
}

export type SheetMotion = {
  height: number
  /** The sheet's downward offset: at `height` it is off screen. */
  translateY: SharedValue<number>
  backdropOpacity: SharedValue<number>
}

const slideDuration = 300
/** The modal must be mounted before the sheet can slide in. */
const presentDelay = 50
const DISMISS_THRESHOLD = 100
const greatestLift = 0.4

const easing = Easing.out(Easing.cubic)
const slide = { duration: slideDuration }
const rise = { duration: slideDuration, easing }
const backDuration = 200

/**
 * The state of a sheet that is opened and closed through its ref. `onDismiss` is called once per dismissal, even for a
 * hidden sheet, but not when the screen is removed or the sheet is presented again while closing.
 */
export function useSlidingSheet({ height, ...callbacks }: SlidingSheetOptions) {
  const [isVisible, setVisible] = useState(false)
  const translateY = useSharedValue(height)
  const backdropOpacity = useSharedValue(0)
  const latest = useLatest(callbacks)
  /** One shared timer, so that presenting and dismissing cancel each other. */
  const next = useRef<ReturnType<typeof setTimeout>>(undefined)

  const schedule = (delay: number, action: () => void) => {
    clearTimeout(next.current)
    next.current = setTimeout(action, delay)
  }

  const reportPresented = () => latest.current.onPresent?.()

  const present = () => {
    // The window may have grown since, as a split screen does.
    if (!isVisible) translateY.set(height)
    setVisible(true)
    schedule(presentDelay, () => {
      translateY.set(
        withTiming(0, rise, (finished) => {
          if (finished) scheduleOnRN(reportPresented)
        }),
      )
      backdropOpacity.set(withTiming(1, slide))
    })
  }

  const dismiss = () => {
    translateY.set(withTiming(height, slide))
    backdropOpacity.set(withTiming(0, slide))
    schedule(slideDuration, () => {
      setVisible(false)
      latest.current.onDismiss?.()
    })
  }

  useBeforeRemove(() => {
    clearTimeout(next.current)
    setVisible(false)
    // The removal may be prevented, and the sheet presented again.
    translateY.set(height)
    backdropOpacity.set(0)
  })
  useEffect(() => () => clearTimeout(next.current), [])

  const motion: SheetMotion = { height, translateY, backdropOpacity }
  return { isVisible, present, dismiss, motion }
}

/** Moves an open sheet: with its keyboard, and with the finger that drags its handle down. Use it inside the modal. */
export function useSheetMotion({ height, translateY, backdropOpacity }: SheetMotion, dismiss: () => void) {
  const keyboard = useReanimatedKeyboardAnimation()
  const drag = Gesture.Pan()
    .minDistance(0)
    .activeOffsetY(5)
    .failOffsetY(-5)
    .onUpdate(({ translationY }) => {
      if (translationY <= 0) return
      translateY.set(translationY)
      backdropOpacity.set(Math.max(0, 1 - translationY / height))
    })
    .onEnd(({ translationY }) => {
      if (translationY > DISMISS_THRESHOLD) {
        scheduleOnRN(dismiss)
        return
      }
      translateY.set(withTiming(0, { duration: backDuration, easing }))
      backdropOpacity.set(withTiming(1, { duration: backDuration }))
    })

  const maxKeyboardOffset = greatestLift * height
  const sheetStyle = useAnimatedStyle(() => {
    const lift = Math.min(Math.abs(keyboard.height.get()), maxKeyboardOffset)
    return { transform: [{ translateY: translateY.get() - lift }] }
  })
  const backdropStyle = useAnimatedStyle(() => ({ opacity: backdropOpacity.get() }))
  return { drag, sheetStyle, backdropStyle }
}
