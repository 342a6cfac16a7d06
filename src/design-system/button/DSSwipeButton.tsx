/*
 * Draws a track with a thumb that is dragged along it to confirm, and lets screen readers and the
 * keyboard confirm as well. useSwipeToConfirm supplies the gesture, the thumb position, the track
 * width and the `activate` function; the code here draws from them and connects `activate` to the
 * accessibility and key handlers. Position and width are Reanimated shared values, so the thumb
 * and its lights can move without a React render for each frame.
 */
import { useEffect, useId } from 'react'
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { GestureDetector } from 'react-native-gesture-handler'
import Animated, {
  cancelAnimation,
  Easing,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated'
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg'
import { getActivateAction } from '@/platform/accessibilityProps'
import { onActivationKey } from '@/platform/activationKey'
import { FullChevron } from '../icons/FullChevron'
import { useSemanticColors } from '../theme/useTheme'
import { TYPOGRAPHY } from '../tokens2026/constants'
import { dsSemanticColors } from '../tokens2026/dsSemanticColors'
import { dsSizes } from '../tokens2026/dsSizes'
import { Spinner2026 } from './Spinner2026'
import { THUMB_MARGIN, THUMB_SIZE, TRACK_HEIGHT } from './swipeGeometry'
import { useSwipeToConfirm } from './useSwipeToConfirm'

export type DSSwipeButtonProps = {
  label: string
  /**
   * Also called when a screen reader or a key activates the button, so it must not assume a drag.
   */
  onSwipeComplete: () => void
  disabled?: boolean
  /** If set within 350 ms of `onSwipeComplete`, the thumb stays at the end until it turns false. */
  isLoading?: boolean
  style?: StyleProp<ViewStyle>
  testID?: string
}

const { padding } = dsSizes
const SHIMMER_WIDTH = padding.spacing10 + padding.spacing9 + padding.spacing3
/**
 * The glow is centred on the thumb, so twice the width makes it reach SHIMMER_WIDTH to each side
 * of the thumb's centre.
 */
const THUMB_GLOW_WIDTH = 2 * SHIMMER_WIDTH
const chevronSize = padding.spacing3 + padding.spacing2 + padding.spacing1
/** White in both themes: the dark theme's token of this name is black. */
const { white } = dsSemanticColors.light.systemUi
/**
 * Each sweep takes two seconds, at constant speed.
 */
const sweep = { duration: 2000, easing: Easing.linear }

export function DSSwipeButton({
  label,
  onSwipeComplete,
  disabled = false,
  isLoading = false,
  style,
  testID = 'ds-swipe-button',
}: DSSwipeButtonProps) {
  // The thumb is filled with the text colour and its icon with the background colour, the reverse
  // of the track and its label.
  const { background, text } = useSemanticColors().button.primary
  const { gesture, thumbX, trackWidth, isThumbMoved, handleTrackLayout, activate } = useSwipeToConfirm({
    disabled,
    isLoading,
    onSwipeComplete,
  })
  // The thumb's style has `left: 0`, so `thumbX` is the full distance from the left edge of the
  // track, margin included.
  const thumb = useAnimatedStyle(() => ({ transform: [{ translateX: thumbX.get() }] }))
  // Loading counts as disabled for assistive technology too and removes both lights, but only a
  // button that is disabled and not loading is dimmed.
  const isInviting = !disabled && !isLoading

  // On the web, `pan-y` leaves vertical scrolling to the browser when a touch starts on the
  // button. `collapsable={false}` keeps Android from flattening away the view that the gesture is
  // attached to. The width is measured on the inner track, so the padding of the touch area does
  // not count towards it. VoiceOver's double tap arrives through `onAccessibilityTap`, because no
  // action is listed on iOS.
  return (
    <GestureDetector gesture={gesture} touchAction="pan-y">
      <View
        accessible
        accessibilityRole="button"
        accessibilityLabel={label}
        aria-disabled={!isInviting}
        aria-busy={isLoading}
        accessibilityActions={getActivateAction()}
        onAccessibilityTap={activate}
        onAccessibilityAction={({ nativeEvent }) => nativeEvent.actionName === 'activate' && activate()}
        {...onActivationKey(activate)}
        collapsable={false}
        testID={testID}
        style={[styles.touchArea, style]}
      >
        <View
          onLayout={handleTrackLayout}
          style={[
            styles.track,
            { backgroundColor: background.default },
            disabled && !isLoading && styles.disabled,
          ]}
        >
          <Text
            numberOfLines={1}
            adjustsFontSizeToFit
            style={[TYPOGRAPHY.labelMediumEmphasized, styles.label, { color: text.default }]}
          >
            {label}
          </Text>
          {isInviting && (
            <>
              <Shimmer trackWidth={trackWidth} isRunning={!isThumbMoved} />
              <ThumbGlow thumbX={thumbX} />
            </>
          )}
          <Animated.View style={[styles.thumb, { backgroundColor: text.default }, thumb]}>
            {isLoading ? (
              <Spinner2026 size={padding.spacing6} color={background.default} />
            ) : (
              <FullChevron size={chevronSize} fill={background.default} />
            )}
          </Animated.View>
        </View>
      </View>
    </GestureDetector>
  )
}

/** Sweeps over the track as a hint to swipe. When idle it sits outside the track, on the left. */
function Shimmer({ trackWidth, isRunning }: { trackWidth: SharedValue<number>; isRunning: boolean }) {
  const progress = useSharedValue(0)

  // The cleanup runs when the thumb starts to move and on unmounting. It ends the endless
  // animation and sets the progress back to 0, without which the light would stop halfway along
  // the track.
  useEffect(() => {
    if (!isRunning) return
    // -1 repeats without end, and false starts each sweep from the left again instead of running
    // back.
    progress.set(withRepeat(withTiming(1, sweep), -1, false))
    return () => {
      cancelAnimation(progress)
      progress.set(0)
    }
  }, [progress, isRunning])

  // Progress 0 puts the light one width to the left of the track, and 1 puts it one width past the
  // right end. On a track of 343, its left edge is at 171.5 when the progress is 0.5. The track
  // width is read here and not in the effect, so a new layout applies to a sweep that is already
  // running.
  const position = useAnimatedStyle(() => ({
    transform: [
      { translateX: interpolate(progress.get(), [0, 1], [-SHIMMER_WIDTH, trackWidth.get() + SHIMMER_WIDTH]) },
    ],
  }))
  return (
    <Animated.View style={[styles.light, position]}>
      <Light width={SHIMMER_WIDTH} />
    </Animated.View>
  )
}

function ThumbGlow({ thumbX }: { thumbX: SharedValue<number> }) {
  // Half the thumb leads to its centre, and half the glow back to the glow's left edge. With
  // `thumbX` at 104, both centres are at 104 + THUMB_SIZE / 2.
  const position = useAnimatedStyle(() => ({
    transform: [{ translateX: thumbX.get() + THUMB_SIZE / 2 - THUMB_GLOW_WIDTH / 2 }],
  }))
  return (
    <Animated.View style={[styles.light, position]}>
      <Light width={THUMB_GLOW_WIDTH} />
    </Animated.View>
  )
}

/**
 * A band that is brightest in the middle and fades to nothing at both ends, so it shows no hard
 * edge.
 */
function Light({ width }: { width: number }) {
  // The shimmer and the glow are mounted together, so each needs a gradient id of its own for its
  // fill to refer to.
  const gradient = useId()
  return (
    <Svg width={width} height={TRACK_HEIGHT} aria-hidden>
      <Defs>
        <LinearGradient id={gradient}>
          <Stop offset={0} stopColor={white} stopOpacity={0} />
          <Stop offset={0.5} stopColor={white} stopOpacity={0.18} />
          <Stop offset={1} stopColor={white} stopOpacity={0} />
        </LinearGradient>
      </Defs>
      <Rect width={width} height={TRACK_HEIGHT} fill={`url(#${gradient})`} />
    </Svg>
  )
}

/**
 * `overflow: 'hidden'` on the track hides the shimmer while it waits outside and cuts the glow off
 * at the rounded ends. The lights ignore pointer events because they lie over the track that is
 * being swiped.
 */
const styles = StyleSheet.create({
  // Extends the touch area above and below the track without affecting the layout.
  touchArea: {
    paddingHorizontal: padding.spacing5,
    paddingVertical: padding.spacing3,
    marginVertical: -padding.spacing3,
  },
  track: {
    height: TRACK_HEIGHT,
    borderRadius: TRACK_HEIGHT / 2,
    justifyContent: 'center',
    overflow: 'hidden',
  },
  disabled: { opacity: 0.4 },
  // Padded to clear the thumb, on both sides so that it stays centred.
  label: { paddingHorizontal: THUMB_SIZE + 2 * THUMB_MARGIN, textAlign: 'center', pointerEvents: 'none' },
  light: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' },
  thumb: {
    position: 'absolute',
    top: THUMB_MARGIN,
    left: 0,
    width: THUMB_SIZE,
    height: THUMB_SIZE,
    borderRadius: THUMB_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
