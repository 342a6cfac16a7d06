/*
 * Draws a menu's add button from two layers that read shared values, so the motion needs no
 * re-render per frame. An effect on `activated` starts both animations on opening and resets both
 * values on closing.
 */
import { useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import { wispColor } from '@/design-system/classic/wispColor'
import { AddIcon } from '@/design-system/icons/icons'
import { useTheme } from '@/design-system/theme/useTheme'
import { addGlyphTiming, openRotation } from './AnimatedAddGlyph'

const grownBy = 0.4

/** A plus on a filled circle. When its menu opens, the circle fades away and the plus turns into a larger cross. */
export function AnimatedAddCircleIcon({ activated }: { activated: boolean }) {
  const { isDark } = useTheme()
  const progress = useSharedValue(activated ? 1 : 0)
  const rotation = useSharedValue(activated ? openRotation : 0)
  // Remembers the last state the effect saw. An icon mounted open already stands at 135 degrees;
  // without this check it would turn on to 270, which looks like a plus again.
  const wasActivated = useRef(activated)

  useEffect(() => {
    if (activated) {
      progress.set(withTiming(1, addGlyphTiming))
      if (!wasActivated.current) rotation.set(withTiming(rotation.get() + openRotation, addGlyphTiming))
    } else {
      // The menu closes without animation, so the icon resets at once too.
      for (const value of [progress, rotation]) {
        cancelAnimation(value)
        value.set(0)
      }
    }
    wasActivated.current = activated
  }, [activated, progress, rotation])

  // While fading, the circle also grows from 30 to 42, in step with the plus.
  const circleStyle = useAnimatedStyle(() => ({
    opacity: 1 - progress.get(),
    transform: [{ scale: 1 + grownBy * progress.get() }],
  }))
  const plusStyle = useAnimatedStyle(() => ({
    transform: [{ scale: 1 + grownBy * progress.get() }, { rotate: `${rotation.get()}deg` }],
  }))

  // Once the circle fades, a plus in the on-action color would lose its background, so the open
  // icon takes over the circle's own color.
  const filled = wispColor('color.icon.action.primary', isDark)
  return (
    <View style={styles.box}>
      <Animated.View style={[styles.circle, { backgroundColor: filled }, circleStyle]} />
      <Animated.View style={plusStyle}>
        <AddIcon width={16} fill={activated ? filled : wispColor('color.icon.onAction.primary', isDark)} />
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  box: { width: 30, height: 30, alignItems: 'center', justifyContent: 'center' },
  circle: { position: 'absolute', width: 30, height: 30, borderRadius: 15 },
})
