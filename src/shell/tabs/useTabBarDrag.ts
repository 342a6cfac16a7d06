import { selectionAsync } from 'expo-haptics'
import { useEffect } from 'react'
import { Gesture } from 'react-native-gesture-handler'
import { cancelAnimation, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { MOTION } from '@/design-system/tokens2026/motion'
import { useIsScreenReaderOn } from '@/platform/accessibility'
import { getGestureX, getIndicatorOffset, indexFromX, type TabBarLayout } from './tabBarGeometry'

const PRESS_IN_TIMING = MOTION.quick
const PRESS_OUT_TIMING = MOTION.standard
const grownBy = 0.06
const noFinger = -1

/** Longer distances animate slightly longer. */
const getIndicatorDuration = (distance: number) => {
  'worklet'
  return MOTION.standard.duration + 30 * Math.max(0, distance - 1)
}

const getIndicatorTiming = (distance: number) => {
  'worklet'
  return { ...MOTION.standard, duration: getIndicatorDuration(distance) }
}

const triggerHaptic = () => void selectionAsync().catch(() => undefined)

type TabBarDrag = {
  layout: TabBarLayout
  windowWidth: number
  tabCount: number
  /** The selected tab's index in the pill; -1 if the selected tab is outside the pill. */
  selectedIndex: number
  navigateToIndex: (index: number) => void
}

/**
 * Animates the indicator behind the selected tab and lets the user drag it. The gesture runs on the UI thread, and
 * calls into the JS thread only when the tab changes or the drag ends.
 */
export function useTabBarDrag({ layout, windowWidth, tabCount, selectedIndex, navigateToIndex }: TabBarDrag) {
  const { tabWidth } = layout
  const isScreenReaderOn = useIsScreenReaderOn()
  const pressedSV = useSharedValue(0)
  const translateXSV = useSharedValue(getIndicatorOffset(Math.max(0, selectedIndex), tabWidth))
  const opacitySV = useSharedValue(selectedIndex < 0 ? 0 : 1)
  const gestureIndexSV = useSharedValue(noFinger)
  const confirmedIndexSV = useSharedValue(selectedIndex)
  const isDraggedSV = useSharedValue(false)

  useEffect(() => {
    const previous = confirmedIndexSV.get()
    confirmedIndexSV.set(selectedIndex)
    opacitySV.set(withTiming(selectedIndex < 0 ? 0 : 1, MOTION.quick))
    // During a drag the gesture positions the indicator, ahead of the navigation state.
    if (selectedIndex < 0 || gestureIndexSV.get() !== noFinger) return
    const offset = getIndicatorOffset(selectedIndex, tabWidth)
    const isAlreadyThere = previous < 0 || previous === selectedIndex
    const timing = getIndicatorTiming(Math.abs(selectedIndex - previous))
    translateXSV.set(isAlreadyThere ? offset : withTiming(offset, timing))
  }, [selectedIndex, tabWidth, confirmedIndexSV, gestureIndexSV, opacitySV, translateXSV])

  const press = (isDown: boolean) => {
    'worklet'
    cancelAnimation(pressedSV)
    pressedSV.set(withTiming(isDown ? 1 : 0, isDown ? PRESS_IN_TIMING : PRESS_OUT_TIMING))
  }

  /** Moves the indicator to the tab under the finger. Returns true if that tab changed. */
  const follow = (absoluteX: number) => {
    'worklet'
    const index = indexFromX(getGestureX(absoluteX, windowWidth, layout), tabWidth, tabCount)
    if (index === gestureIndexSV.get()) return false
    gestureIndexSV.set(index)
    translateXSV.set(getIndicatorOffset(index, tabWidth))
    scheduleOnRN(triggerHaptic)
    return true
  }

  // Deferred: a browser ends a drag with a click on the tab where it began, and that click must still be ignored.
  const forgetDrag = () => void setTimeout(() => isDraggedSV.set(false))

  const gesture = Gesture.Pan()
    .enabled(!isScreenReaderOn)
    .activeOffsetX([-8, 8])
    .failOffsetY([-10, 10])
    .onStart(({ absoluteX }) => {
      isDraggedSV.set(true)
      press(true)
      cancelAnimation(translateXSV)
      opacitySV.set(1)
      follow(absoluteX)
    })
    .onUpdate(({ absoluteX }) => {
      if (follow(absoluteX)) scheduleOnRN(navigateToIndex, gestureIndexSV.get())
    })
    .onEnd((_event, isReleased) => {
      if (!isReleased) return
      const index = gestureIndexSV.get()
      const distance = Math.abs(index - confirmedIndexSV.get())
      translateXSV.set(withTiming(getIndicatorOffset(index, tabWidth), getIndicatorTiming(distance)))
      scheduleOnRN(navigateToIndex, index)
    })
    .onFinalize((_event, isReleased) => {
      press(false)
      if (gestureIndexSV.get() === noFinger) return
      scheduleOnRN(forgetDrag)
      gestureIndexSV.set(noFinger)
      if (isReleased) return
      // The gesture was cancelled: move back to the selected tab.
      const index = confirmedIndexSV.get()
      if (index < 0) opacitySV.set(withTiming(0, MOTION.quick))
      else translateXSV.set(withTiming(getIndicatorOffset(index, tabWidth), MOTION.standard))
    })

  const indicatorStyle = useAnimatedStyle(() => ({
    opacity: opacitySV.get(),
    transform: [{ translateX: translateXSV.get() }, { scale: 1 + grownBy * pressedSV.get() }],
  }))

  return {
    gesture,
    indicatorStyle,
    press,
    isDragged: () => isDraggedSV.get(),
  }
}
