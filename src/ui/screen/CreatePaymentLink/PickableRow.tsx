/*
 * Draws a card whose picked look and control fade in and out together. The row holds no selection
 * of its own: the parent passes `isPicked` and changes it in `onPress`, and the row animates
 * towards the new value. Three layers lie on each other: the picked look, a pressable over the
 * whole card, and the content with the control on top, so that the control gets its own touches
 * first.
 */
import { type ReactNode, useEffect } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { wispColor } from '@/design-system/classic/wispColor'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { useRowStacking } from '@/design-system/row/rowLayout'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { MOTION } from '@/design-system/tokens2026/motion'
import { decorativeProps, selectedButtonProps } from '@/platform/accessibilityProps'

type PickableRowProps = {
  isPicked: boolean
  /**
   * Called for a press on a picked row as well, so the parent decides whether that unpicks it.
   */
  onPress: () => void
  /** Shown on the right while the row is picked. */
  control: ReactNode
  children: ReactNode
}

/** A card that can be picked. All of it can be pressed, except the control. */
export function PickableRow({ isPicked, onPress, control, children }: PickableRowProps) {
  const { isDark } = useTheme()
  // With large text the control has its own line.
  const isStacked = useRowStacking().stackAccessories
  // Starts at the end value, so a row that mounts already picked appears at once, without a fade.
  const picked = useSharedValue(isPicked ? 1 : 0)
  useEffect(() => {
    picked.set(withTiming(isPicked ? 1 : 0, MOTION.standard))
  }, [picked, isPicked])
  // Shared by the picked look and the control, which keeps the two in step.
  const fade = useAnimatedStyle(() => ({ opacity: picked.get() }))

  // Beside the texts, the control stays mounted while unpicked, so it can fade out; it then takes
  // no touches and is hidden from screen readers. On its own line it is removed at once, as it
  // would hold an empty line open. The pressable behind the content is hidden from screen readers
  // too, or the row would be announced twice.
  return (
    <View style={[styles.card, { borderColor: wispColor('color.border', isDark) }]}>
      <Animated.View
        style={[
          styles.pickedLook,
          {
            borderColor: wispColor('color.border.action.primary', isDark),
            backgroundColor: wispColor('color.background.offset', isDark),
          },
          fade,
        ]}
      />
      {/* Takes the taps beside the texts, also where the hidden control is. */}
      <Pressable
        {...decorativeProps}
        accessible={false}
        focusable={false}
        onPress={() => onPress()}
        style={StyleSheet.absoluteFill}
      />
      <View style={isStacked ? undefined : styles.line}>
        <LumoPressable
          accessibilityRole="button"
          {...selectedButtonProps(isPicked)}
          ios_pressedColor="color.background.form.pressed"
          onPress={() => onPress()}
          style={[styles.content, !isStacked && styles.fill]}
        >
          {children}
        </LumoPressable>
        {(!isStacked || isPicked) && (
          <Animated.View
            {...(!isPicked && decorativeProps)}
            style={[isStacked ? styles.below : styles.beside, !isPicked && styles.hidden, fade]}
          >
            {control}
          </Animated.View>
        )}
      </View>
    </View>
  )
}

/**
 * `pickedLook` is laid out inside the card's border, so its margin of -1 moves it out by the
 * border's width of 1. Its own border then covers the card's instead of drawing a second line
 * within it.
 */
const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: spacing(1) },
  pickedLook: {
    ...StyleSheet.absoluteFill,
    margin: -1,
    borderWidth: 1,
    borderRadius: spacing(1),
    pointerEvents: 'none',
  },
  line: { flexDirection: 'row', alignItems: 'center' },
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(1.5),
    minHeight: 56,
    padding: spacing(1.5),
  },
  fill: { flex: 1 },
  beside: { paddingEnd: spacing(1.5) },
  below: { alignItems: 'flex-start', paddingHorizontal: spacing(1.5), paddingBottom: spacing(1.5) },
  // Out of the layout, so that the texts have the whole width.
  hidden: { position: 'absolute', end: 0, pointerEvents: 'none' },
})
