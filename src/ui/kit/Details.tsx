/*
 * Toggles a section of content under a labelled header. One boolean decides whether the content is
 * mounted, and an effect carries it over to a shared value that cross-fades the two chevrons. The
 * content fades in and out through the animated layout wrapper.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { ChevronDownIcon, ChevronUpIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { MOTION } from '@/design-system/tokens2026/motion'
import { AnimatedLayout } from './AnimatedLayout'

export type DetailsProps = { label: string; children?: ReactNode; onToggle?: (open: boolean) => void }

const color = 'color.text.action.primary'

/** A collapsible section, closed at first. */
export function Details({ label, children, onToggle }: DetailsProps) {
  const { isDark } = useTheme()
  const [isOpen, setOpen] = useState(false)
  // Runs from 0, closed, to 1, open. It starts at 0 to match the initial state, so the first run
  // of the effect shows no movement.
  const openness = useSharedValue(0)

  useEffect(() => {
    openness.set(withTiming(isOpen ? 1 : 0, MOTION.standard))
  }, [openness, isOpen])

  // The two opacities add up to 1: at an openness of 0.25 the up chevron has 0.25 and the down
  // chevron 0.75. Both fill the same 16 by 16 box, so the header does not shift.
  const up = useAnimatedStyle(() => ({ opacity: openness.get() }))
  const down = useAnimatedStyle(() => ({ opacity: 1 - openness.get() }))
  const fill = wispColor(color, isDark)

  // The callback receives the new state, not the old one. Closing unmounts the children, so any
  // state they hold is lost.
  const toggle = () => {
    setOpen(!isOpen)
    onToggle?.(!isOpen)
  }

  return (
    <View style={styles.section}>
      <Pressable
        accessibilityRole="button"
        aria-expanded={isOpen}
        hitSlop={12}
        onPress={toggle}
        style={({ pressed }) => [styles.header, pressed && styles.pressed]}
      >
        <LumoText typography="body.small.emphasized" color={color}>
          {label}
        </LumoText>
        <View style={styles.chevrons}>
          <Animated.View style={[StyleSheet.absoluteFill, up]}>
            <ChevronUpIcon width={16} height={16} fill={fill} />
          </Animated.View>
          <Animated.View style={[StyleSheet.absoluteFill, down]}>
            <ChevronDownIcon width={16} height={16} fill={fill} />
          </Animated.View>
        </View>
      </Pressable>
      {isOpen && <AnimatedLayout fade>{children}</AnimatedLayout>}
    </View>
  )
}

const styles = StyleSheet.create({
  section: { gap: spacing(2) },
  header: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: spacing(0.5) },
  chevrons: { width: 16, height: 16 },
  pressed: { opacity: 0.7 },
})
