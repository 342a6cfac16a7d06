import type { ReactNode } from 'react'
import { type PressableProps, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { rowLabelProps } from '@/platform/accessibilityProps'

type Props = Pick<PressableProps, 'accessibilityLabel' | 'testID' | 'onPress' | 'onPressIn'> & {
  children: ReactNode
  /** What the finger does means something else: the card shows no press. */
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

/** Between the cards, and between them and the summary's edge. */
export const SUMMARY_GAP = padding.spacing3

const styles = StyleSheet.create({
  card: {
    minHeight: 96,
    padding: padding.spacing4,
    // Runs parallel to the corners of the summary around it.
    borderRadius: borderRadius.large - SUMMARY_GAP,
    borderCurve: 'continuous',
  },
})
