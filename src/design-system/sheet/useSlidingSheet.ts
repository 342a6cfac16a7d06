import { NavigationContext } from 'expo-router/react-navigation'
import { useContext, useEffect, useState } from 'react'
import { useWindowDimensions } from 'react-native'
import { Gesture } from 'react-native-gesture-handler'
import { useReanimatedKeyboardAnimation } from 'react-native-keyboard-controller'
import { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'

type SlidingSheetOptions = { onPresent?: () => void; onDismiss?: () => void }

const slideDuration = 300
/** The modal must be mounted before the sheet can slide in. */
const presentDelay = 50
const DISMISS_THRESHOLD = 100
const greatestLift = 0.4

const slide = { duration: slideDuration }
const easing = Easing.out(Easing.cubic)
const arrive = { duration: slideDuration, easing }
const snapBack = { duration: 200, easing }

/** One shared timer, so that presenting and dismissing cancel each other. */
function createSchedule() {
  let timer: ReturnType<typeof setTimeout> | undefined
  let owner: SlidingSheetOptions = {}
  return {
    setOwner: (latest: SlidingSheetOptions) => {
      owner = latest
    },
    run: (step: () => void, delay: number) => {
      clearTimeout(timer)
      timer = setTimeout(step, delay)
    },
    cancel: () => clearTimeout(timer),
    reportPresented: () => owner.onPresent?.(),
    reportDismissed: () => owner.onDismiss?.(),
  }
}

/** Visibility and animation for a sheet that owns its state: sliding in and out, dragging, and keyboard avoidance. */
export function useSlidingSheet({ onPresent, onDismiss }: SlidingSheetOptions) {
  const { height } = useWindowDimensions()
  const navigation = useContext(NavigationContext)
  const keyboard = useReanimatedKeyboardAnimation()
  const [visible, setVisible] = useState(false)
  const translateY = useSharedValue(height)
  const backdropOpacity = useSharedValue(0)

  const [schedule] = useState(createSchedule)
  useEffect(() => schedule.setOwner({ onPresent, onDismiss }))

  const { reportPresented } = schedule
  const slideIn = () => {
    translateY.set(
      withTiming(0, arrive, (finished) => {
        if (finished) scheduleOnRN(reportPresented)
      }),
    )
    backdropOpacity.set(withTiming(1, slide))
  }

  const present = () => {
    setVisible(true)
    schedule.run(slideIn, presentDelay)
  }

  const dismiss = () => {
    translateY.set(withTiming(height, slide))
    backdropOpacity.set(withTiming(0, slide))
    schedule.run(() => {
      setVisible(false)
      schedule.reportDismissed()
    }, slideDuration)
  }

  useEffect(() => schedule.cancel, [schedule])

  useEffect(
    () =>
      navigation?.addListener('beforeRemove', () => {
        schedule.cancel()
        setVisible(false)
        // Reset the position: the removal may be prevented, and the sheet presented again.
        translateY.set(height)
        backdropOpacity.set(0)
      }),
    [navigation, schedule, translateY, backdropOpacity, height],
  )

  const drag = Gesture.Pan()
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
      translateY.set(withTiming(0, snapBack))
      backdropOpacity.set(withTiming(1, snapBack))
    })

  const maxKeyboardOffset = greatestLift * height
  const sheetStyle = useAnimatedStyle(() => ({
    transform: [
      { translateY: translateY.get() - Math.min(Math.abs(keyboard.height.get()), maxKeyboardOffset) },
    ],
  }))
  const backdropStyle = useAnimatedStyle(() => ({ opacity: backdropOpacity.get() }))

  return { visible, present, dismiss, drag, sheetStyle, backdropStyle }
}
