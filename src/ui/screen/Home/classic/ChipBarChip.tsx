/*
 * Draws a chip's text and fades its colour between resting and selected. A shared progress value
 * runs from 0 to 1, and the animated style mixes the two theme colours by it.
 */
import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import Animated, {
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated'
import { wispColor } from '@/design-system/classic/wispColor'
import { wispTypography } from '@/design-system/classic/wispTypography'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'

/**
 * Half of the bar's 200 ms glide. A newly selected label waits 100 ms and fades for 100 ms,
 * finishing with the highlight, while the deselected label fades at once.
 */
const DURATION = 100

/** A chip's label. Its colour change is delayed until the bar's highlight has slid under it. */
export function ChipBarChip({ text, isSelected }: { text: string; isSelected: boolean }) {
  const { isDark } = useTheme()
  const [resting, selected] = [
    wispColor('color.text.subdued', isDark),
    wispColor('color.text.onAction.primary', isDark),
  ]
  const progress = useSharedValue(isSelected ? 1 : 0)
  useEffect(() => {
    const change = withTiming(isSelected ? 1 : 0, { duration: DURATION })
    progress.set(isSelected ? withDelay(DURATION, change) : change)
  }, [isSelected, progress])
  const color = useAnimatedStyle(() => ({
    color: interpolateColor(progress.get(), [0, 1], [resting, selected]),
  }))
  return <Animated.Text style={[wispTypography['label.small'], styles.text, color]}>{text}</Animated.Text>
}

const styles = StyleSheet.create({
  text: { paddingVertical: spacing(1), paddingHorizontal: spacing(1.5) },
})
