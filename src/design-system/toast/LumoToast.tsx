/*
 * Draws a toast at the bottom of its layer, kept in local state that the parent sets through a ref
 * handle. A new toast replaces the current one. When the parent hides a toast, it simply
 * disappears; when the user swipes it, its `onHide` is called as well, so that the owner learns of
 * it. The card takes care of the position, the colours, the announcement and the gesture.
 */
import { type Ref, useImperativeHandle, useState } from 'react'
import { Dimensions, PanResponder, Pressable, StyleSheet, View } from 'react-native'
import { useReanimatedKeyboardAnimation } from 'react-native-keyboard-controller'
import Animated, { FadeInDown, FadeOutDown, useAnimatedStyle } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useLiveText } from '@/platform/liveRegion'
import LumoText from '../classic/LumoText'
import { type WispColorToken, wispColor } from '../classic/wispColor'
import { wispBorderRadius, wispBorderWidth, wispShadow } from '../classic/wispTokens'
import { CancelIcon } from '../icons/icons'
import { spacing } from '../theme/spacing'
import { useTheme } from '../theme/useTheme'
import { MOTION } from '../tokens2026/motion'
import type { ToastParams, ToastType } from './toastStore'

type ShownToast = ToastParams & { id: number; onHide: () => void }

export type ToastPlace = {
  /** Whether the keyboard already moves the layer that contains the toast. */
  isAboveKeyboard?: boolean
}

export type LumoToastHandle = { show: (toast: ShownToast) => void; hide: () => void }

type ToastColors = Record<'background' | 'border' | 'text', WispColorToken>

/**
 * `satisfies` makes the compiler demand an entry for each `ToastType` and check the token names.
 */
const colorsOf = {
  success: {
    background: 'color.background.feedback.success',
    border: 'color.border.feedback.success',
    text: 'color.text.onFeedback.success',
  },
  error: {
    background: 'color.background.feedback.critical',
    border: 'color.border.feedback.critical',
    text: 'color.text.onFeedback.critical',
  },
  info: {
    background: 'color.background.feedback.info',
    border: 'color.border.feedback.info',
    text: 'color.text.onFeedback.info',
  },
  neutral: {
    background: 'color.background.feedback.neutral',
    border: 'color.border.feedback.neutral',
    text: 'color.text.onFeedback.neutral',
  },
} satisfies Record<ToastType, ToastColors>

/**
 * Rises from 16 points below its final place, instead of the preset's own offset.
 */
const enter = FadeInDown.duration(MOTION.entrance.duration).withInitialValues({
  transform: [{ translateY: spacing(2) }],
})
const leave = FadeOutDown.duration(MOTION.quick.duration)

/**
 * In points, and exclusive: a downward drag of 12 is still a tap, 13 is a swipe.
 */
const swipeDistance = 12

/** Shows one toast at a time, until the parent hides it or the user swipes it away. */
export default function LumoToast({ ref, ...place }: ToastPlace & { ref?: Ref<LumoToastHandle> }) {
  const [toast, setToast] = useState<ShownToast>()
  // `setToast` can serve as `show` because a toast is an object; React would call a function as an
  // updater. Both callbacks are stable, so the handle never needs rebuilding.
  useImperativeHandle(ref, () => ({ show: setToast, hide: () => setToast(undefined) }), [])
  if (!toast) return null
  // For swipes only. If the owner responds by calling `hide` on the handle, that just clears a
  // state that is already empty.
  const hide = () => {
    setToast(undefined)
    toast.onHide()
  }
  // The key remounts the card for each new id, which replays the entrance and rebuilds the swipe
  // handler. Without it, swiping a second toast would still call the first one's `onHide`.
  return <ToastCard {...place} key={toast.id} toast={toast} onSwipe={hide} />
}

type ToastCardProps = ToastPlace & { toast: ShownToast; onSwipe: () => void }

function ToastCard({ toast, onSwipe, isAboveKeyboard = false }: ToastCardProps) {
  const { isDark } = useTheme()
  const { bottom } = useSafeAreaInsets()
  const keyboard = useReanimatedKeyboardAnimation()
  const gap = spacing(3)
  const place = useAnimatedStyle(() => {
    // The height is negative while the keyboard is open, hence `Math.abs`. The larger of inset and
    // keyboard counts, not their sum: with an inset of 34 the toast sits at 24 + 34 = 58, and at
    // 24 + 300 = 324 once a 300-point keyboard opens.
    const covered = isAboveKeyboard ? 0 : Math.abs(keyboard.height.get())
    return { bottom: gap + Math.max(bottom, covered) }
  })
  // A 400-point window gives 384, which leaves 8 points on either side of the centred box.
  const [width] = useState(() => Dimensions.get('window').width - spacing(2))
  // Created once per card, so it keeps the `onSwipe` of the first render; the key in `LumoToast`
  // makes that the right one.
  const [swipe] = useState(() =>
    PanResponder.create({
      // The capture phase asks this view before the `Pressable` inside it, so a downward drag
      // becomes a swipe and not a press. Upward drags have a negative `dy` and never qualify.
      onMoveShouldSetPanResponderCapture: (_, { dy }) => dy > swipeDistance,
      onPanResponderGrant: onSwipe,
    }),
  )
  // Only one text is shown: `text2` appears when `text1` is missing or empty.
  const text = toast.text1 || toast.text2 || ''
  // A toast that moves to another layer, as when its sheet closes, has been spoken already.
  const isMoved = toast.skipEnterAnimation === true
  // The hook has to run on every render, so a moved toast passes undefined instead of skipping the
  // call.
  useLiveText(isMoved ? undefined : text)
  const colors = colorsOf[toast.type] ?? colorsOf.neutral
  const color = wispColor(colors.text, isDark)
  return (
    <Animated.View
      testID="toast"
      {...swipe.panHandlers}
      entering={isMoved ? undefined : enter}
      exiting={leave}
      accessibilityLiveRegion={isMoved ? 'none' : 'polite'}
      style={[styles.place, place]}
    >
      <Pressable
        accessibilityRole={toast.onPress ? 'button' : 'alert'}
        tabIndex={toast.onPress ? 0 : -1}
        onPress={toast.onPress}
        style={[
          styles.box,
          {
            width,
            backgroundColor: wispColor(colors.background, isDark),
            borderColor: wispColor(colors.border, isDark),
          },
        ]}
      >
        <LumoText typography="body.small" style={[styles.text, { color }]}>
          {text}
        </LumoText>
        {toast.props?.persistent && (
          <View style={styles.cancel}>
            <CancelIcon width={16} fill={color} />
          </View>
        )}
      </Pressable>
    </Animated.View>
  )
}

const line = wispBorderWidth('border.width.small')

/**
 * `place` spans the full width of the layer; `box-none` lets touches beside the box reach what
 * lies underneath.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, right: 0, alignItems: 'center', pointerEvents: 'box-none' },
  box: {
    flexDirection: 'row',
    borderTopWidth: line,
    borderRightWidth: line,
    borderBottomWidth: line,
    borderLeftWidth: 0,
    borderRadius: wispBorderRadius('border.radius.medium'),
    boxShadow: wispShadow('shadow.medium'),
  },
  text: { flex: 1, padding: spacing(2) },
  cancel: { alignSelf: 'flex-start', marginTop: spacing(2), marginRight: spacing(1) },
})
