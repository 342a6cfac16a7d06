/*
 * Wraps `Pressable` so that a press is visible on each platform: a ripple on Android, an optional
 * background tint on iOS and an overlay on the web. The ripple's colour follows the theme unless
 * the caller passes a ripple, and the web overlay uses the same colour.
 */
import type { Ref } from 'react'
import {
  type ColorValue,
  Platform,
  Pressable,
  type PressableProps,
  type PressableStateCallbackType,
  StyleSheet,
  View,
} from 'react-native'
import { wispColor, type WispColorToken } from '../classic/wispColor'
import { useTheme } from '../theme/useTheme'

export type LumoPressableProps = PressableProps & {
  ref?: Ref<View>
  /** Keeps the ripple inside rounded corners. */
  clipAndroidRipple?: boolean
  /** The pressed tint for iOS, which has no ripple; ignored on Android. */
  ios_pressedColor?: WispColorToken
}

export function LumoPressable({
  style,
  clipAndroidRipple = false,
  android_ripple,
  ios_pressedColor,
  children,
  ...props
}: LumoPressableProps) {
  const { isDark } = useTheme()
  // `??` also replaces null, so passing null does not turn the ripple off.
  const ripple = android_ripple ?? {
    foreground: true,
    color: isDark ? 'rgba(255, 255, 255, 0.2)' : 'rgba(0, 0, 0, 0.12)',
  }
  // Later styles win: the iOS tint covers the caller's background, and clipping overrides the
  // caller's `overflow`.
  return (
    <Pressable
      {...props}
      android_ripple={ripple}
      style={(state) => [
        typeof style === 'function' ? style(state) : style,
        Platform.OS === 'ios' &&
          state.pressed &&
          ios_pressedColor && { backgroundColor: wispColor(ios_pressedColor, isDark) },
        clipAndroidRipple && styles.clip,
      ]}
    >
      {Platform.OS === 'web'
        ? (state) => <WebRipple state={state} color={ripple?.color} content={children} />
        : children}
    </Pressable>
  )
}

type WebRippleProps = {
  state: PressableStateCallbackType
  color: ColorValue | null | undefined
  content: PressableProps['children']
}

/** Browsers have no ripple, so the whole surface is tinted with the ripple colour while pressed. */
function WebRipple({ state, color, content }: WebRippleProps) {
  // The overlay comes after the content and so lies on top of it. Content given as a function is
  // called here, because the wrapper has taken its place as the child of `Pressable`.
  return (
    <>
      {typeof content === 'function' ? content(state) : content}
      {state.pressed && color ? <View style={[styles.ripple, { backgroundColor: color }]} /> : null}
    </>
  )
}

/**
 * The overlay's opacity multiplies that of the colour: black at 0.12 comes out at 0.06.
 * `pointerEvents: 'none'` lets presses through to what is below.
 */
const styles = StyleSheet.create({
  clip: { overflow: 'hidden' },
  ripple: { ...StyleSheet.absoluteFill, borderRadius: 'inherit', opacity: 0.5, pointerEvents: 'none' },
})
