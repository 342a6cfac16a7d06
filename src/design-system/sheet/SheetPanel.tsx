import { type ReactNode, type Ref, useEffect, useEffectEvent, useImperativeHandle, useState } from 'react'
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native'
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler'
import { KeyboardEvents, useReanimatedKeyboardAnimation } from 'react-native-keyboard-controller'
import Animated, {
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  type WithTimingConfig,
  withTiming,
} from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { scheduleOnRN } from 'react-native-worklets'
import LumoModal from '../modal/LumoModal'
import { useSemanticColors } from '../theme/useTheme'
import { dsSizes } from '../tokens2026/dsSizes'
import { MOTION } from '../tokens2026/motion'
import type { SheetPanelHandle } from './createSheetController'
import { Grabber } from './Grabber'
import { restAfterDrag } from './restAfterDrag'

export type SheetPanelProps = {
  ref?: Ref<SheetPanelHandle>
  /** Called when the user drags it down, presses back or taps the backdrop. */
  onDismissRequest: () => void
  /** When false, dragging, the back button and the backdrop do nothing. */
  isDismissible: boolean
  /** As tall as its content; otherwise as tall as the screen allows. */
  fitToContents: boolean
  /** Adds a snap position at half height. */
  hasHalfHeight: boolean
  startsExpanded: boolean
  showGrabber: boolean
  backgroundColor?: string
  cornerRadius?: number
  scrimColor?: string
  contentBottomPadding?: number
  children?: ReactNode
}

/** Touches within this distance of the top edge drag the sheet; lower ones go to its content. */
const dragAreaHeight = 64

/** A modal sheet. The app has no native one, so this is used on both phone and web. */
export function SheetPanel({
  ref,
  onDismissRequest,
  isDismissible,
  fitToContents,
  hasHalfHeight,
  startsExpanded,
  showGrabber,
  backgroundColor,
  cornerRadius = 38,
  scrimColor,
  contentBottomPadding = 0,
  children,
}: SheetPanelProps) {
  const { background } = useSemanticColors()
  const window = useWindowDimensions()
  const { top } = useSafeAreaInsets()
  const keyboard = useReanimatedKeyboardAnimation()

  const fullHeight = window.height - top - dsSizes.padding.spacing3
  const half = hasHalfHeight ? fullHeight - window.height / 2 : 0
  const offset = useSharedValue(window.height)
  const dragStart = useSharedValue(0)
  /** Gestures and the keyboard must not interrupt the closing animation: the parent waits for it to finish. */
  const isLeaving = useSharedValue(false)
  /** The height of the part of the sheet that is below the screen's edge; the content stays out of it. */
  const [hiddenHeight, setHiddenHeight] = useState(startsExpanded ? 0 : half)

  const moveTo = (rest: number, motion: WithTimingConfig) => {
    if (isLeaving.get()) return
    // The content grows before the sheet moves up, but shrinks only after it has moved down.
    setHiddenHeight((current) => Math.min(current, rest))
    offset.set(
      withTiming(rest, motion, (finished) => {
        if (finished) scheduleOnRN(setHiddenHeight, rest)
      }),
    )
  }

  useImperativeHandle(ref, () => ({
    expand: () => moveTo(0, MOTION.standard),
    partialExpand: () => moveTo(half, MOTION.standard),
    hide: () =>
      new Promise((resolve) => {
        isLeaving.set(true)
        offset.set(
          withTiming(window.height, MOTION.standard, (finished) => {
            if (finished) scheduleOnRN(resolve)
          }),
        )
      }),
  }))

  // Expand for the keyboard: at half height it would cover nearly all the content.
  const onKeyboard = useEffectEvent(() => moveTo(0, MOTION.standard))
  useEffect(() => {
    if (!hasHalfHeight) return
    const subscription = KeyboardEvents.addListener('keyboardWillShow', () => onKeyboard())
    return () => subscription.remove()
  }, [hasHalfHeight])

  const release = (rest: number | 'hidden') => {
    if (rest === 'hidden') onDismissRequest()
    else moveTo(rest, MOTION.standard)
  }

  const drag = Gesture.Pan()
    .enabled(isDismissible)
    .hitSlop({ top: 0, height: dragAreaHeight })
    .activeOffsetY([-5, 5])
    .onStart(() => dragStart.set(offset.get()))
    .onUpdate(({ translationY }) => {
      if (!isLeaving.get()) offset.set(Math.max(0, dragStart.get() + translationY))
    })
    .onEnd(({ velocityY }) => {
      if (isLeaving.get()) return
      const end = { start: dragStart.get(), offset: offset.get(), speed: velocityY }
      scheduleOnRN(release, restAfterDrag(end, hasHalfHeight ? [0, half] : [0]))
    })

  const leave = () => {
    if (isDismissible) onDismissRequest()
  }

  const scrim = useAnimatedStyle(() => ({
    opacity: interpolate(offset.get(), [half, window.height], [1, 0], 'clamp'),
  }))
  const aboveKeyboard = useAnimatedStyle(() => ({ paddingBottom: Math.abs(keyboard.height.get()) }))
  const place = useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] }))

  return (
    <LumoModal
      visible
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="none"
      showToastHost={false}
      onShow={() => moveTo(startsExpanded ? 0 : half, MOTION.entrance)}
      onRequestClose={leave}
    >
      <GestureHandlerRootView style={styles.fill}>
        <Animated.View
          style={[StyleSheet.absoluteFill, { backgroundColor: scrimColor ?? background.backdrop }, scrim]}
        />
        <Animated.View style={[styles.room, { paddingTop: window.height - fullHeight }, aboveKeyboard]}>
          <Pressable
            testID="sheet-scrim"
            accessible={false}
            tabIndex={-1}
            disabled={!isDismissible}
            onPress={onDismissRequest}
            style={StyleSheet.absoluteFill}
          />
          <GestureDetector gesture={drag}>
            <Animated.View
              accessibilityViewIsModal
              onAccessibilityEscape={leave}
              style={[
                styles.sheet,
                !fitToContents && styles.full,
                {
                  backgroundColor: backgroundColor ?? background.surface,
                  borderTopLeftRadius: cornerRadius,
                  borderTopRightRadius: cornerRadius,
                },
                place,
              ]}
            >
              {showGrabber && <Grabber />}
              <View
                style={[
                  fitToContents ? styles.shrinks : styles.fill,
                  { marginBottom: hiddenHeight, paddingBottom: contentBottomPadding },
                ]}
              >
                {children}
              </View>
            </Animated.View>
          </GestureDetector>
        </Animated.View>
      </GestureHandlerRootView>
    </LumoModal>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  room: { flex: 1, justifyContent: 'flex-end' },
  sheet: { overflow: 'hidden', flexShrink: 1 },
  full: { flex: 1 },
  shrinks: { flexShrink: 1 },
})
