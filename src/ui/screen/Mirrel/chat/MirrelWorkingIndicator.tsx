/*
 * Shows a label beside a grid of pulsing dots. One shared clock runs from 0 to the cycle's length
 * and repeats; each dot derives its opacity and size from that clock and its own start.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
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
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { useReducedMotion } from '@/platform/accessibility'

const dots = [0, 1, 2, 3, 4, 5, 6, 7, 8]
const rise = 320
const delay = 80
/**
 * The last dot starts after 8 × 80 = 640 ms and needs 2 × 320 ms to rise and fall, so a cycle
 * takes 1280 ms and ends with all dots dim, without a jump.
 */
const cycle = (dots.length - 1) * delay + 2 * rise

/** Nine dots that light up one after the other, beside what the assistant is doing. */
export function MirrelWorkingIndicator({ label }: { label: string }) {
  const time = useSharedValue(0)
  const isStill = useReducedMotion()

  useEffect(() => {
    // With reduced motion the clock is not started, and on a first render all dots stay dim.
    if (isStill) return
    // A cancelled animation leaves the clock where it stopped, and the repetition must begin at 0.
    time.set(0)
    time.set(withRepeat(withTiming(cycle, { duration: cycle, easing: Easing.linear }), -1))
    return () => cancelAnimation(time)
  }, [time, isStill])

  return (
    <View style={styles.row}>
      <View aria-hidden style={styles.dots}>
        {dots.map((dot) => (
          <Dot key={dot} start={dot * delay} time={time} />
        ))}
      </View>
      <LumoText typography="body.medium" color="color.text.subdued" style={styles.label}>
        {label}
      </LumoText>
    </View>
  )
}

function Dot({ start, time }: { start: number; time: SharedValue<number> }) {
  const { isDark } = useTheme()
  const light = useAnimatedStyle(() => {
    // The dot starting at 240 is brightest at 560 and dim again at 880; clamping keeps it at 0.35
    // outside that span.
    const opacity = interpolate(time.get() - start, [0, rise, 2 * rise], [0.35, 1, 0.35], 'clamp')
    return { opacity, transform: [{ scale: interpolate(opacity, [0.35, 1], [0.85, 1.1]) }] }
  })
  return (
    <Animated.View
      style={[styles.dot, { backgroundColor: wispColor('color.icon.action.primary', isDark) }, light]}
    />
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing(1) },
  dots: { width: 24, flexDirection: 'row', flexWrap: 'wrap', gap: 4 },
  dot: { width: 4, height: 4, borderRadius: 2 },
  label: { flexShrink: 1 },
})
