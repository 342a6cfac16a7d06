import type { ReactNode } from 'react'
import { type PressableProps, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { rowLabelProps } from '@/platform/accessibilityProps'

type Props = Pick<PressableProps, 'accessibilityLabel' | 'testID' | 'onPress' | 'onPressIn'> & {
  children: ReactNode
  /** Hides the press feedback while the touch is used for something else, such as scrubbing. */
  isStill?: boolean
  style?: StyleProp<ViewStyle>
}

/** One of the cards within the summary. */
export function SummaryCard({ accessibilityLabel, children, isStill = false, style, ...props }: Props) {
  const { background, button } = useSemanticColors()
  return (
    <LumoPressable
      {...props}
      {...rowLabelProps(accessibilityLabel)}
      accessibilityRole="button"
      clipAndroidRipple
      android_ripple={isStill ? noRipple : undefined}
      style={({ pressed }) => [
        styles.card,
        { backgroundColor: pressed && !isStill ? button.tertiary.background.pressed : background.cardFill },
        style,
      ]}
    >
      {children}
    </LumoPressable>
  )
}

const noRipple = { color: 'transparent' }
const { padding, borderRadius } = dsSizes

/** The gap between the cards, and between the cards and the summary's edge. */
export const SUMMARY_GAP = padding.spacing3

const styles = StyleSheet.create({
  card: {
    minHeight: 96,
    padding: padding.spacing4,
    // Concentric with the corners of the surrounding summary.
    borderRadius: borderRadius.large - SUMMARY_GAP,
    borderCurve: 'continuous',
  },
})
