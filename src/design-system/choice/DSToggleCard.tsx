/*
 * Wraps its children in a pressable card that is announced as a radio option. The parent owns
 * `selected`: a press only calls `onPress`, also on a card that is already selected, so keeping
 * one card of a group selected is the parent's work.
 */
import type { ReactNode } from 'react'
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { rowLabelProps } from '@/platform/accessibilityProps'
import { useSemanticColors } from '../theme/useTheme'
import { dsSizes } from '../tokens2026/dsSizes'

export type DSToggleCardProps = {
  selected?: boolean
  onPress?: () => void
  disabled?: boolean
  children?: ReactNode
  style?: StyleProp<ViewStyle>
  accessibilityLabel?: string
  testID?: string
}

export function DSToggleCard({
  selected = false,
  onPress,
  disabled = false,
  children,
  style,
  accessibilityLabel,
  testID = 'ds-toggle-card',
}: DSToggleCardProps) {
  const { background, stroke } = useSemanticColors()
  // A card without a callback is announced as disabled but keeps its full opacity.
  const isInteractive = !disabled && onPress !== undefined
  return (
    <Pressable
      accessibilityRole="radio"
      {...rowLabelProps(accessibilityLabel)}
      aria-checked={selected}
      aria-disabled={!isInteractive}
      disabled={!isInteractive}
      testID={testID}
      onPress={() => onPress?.()}
      style={[styles.card, { backgroundColor: background.surface }, disabled && styles.disabled, style]}
    >
      <View
        style={[
          styles.border,
          selected
            ? { borderWidth: 2, borderColor: stroke.default.active }
            : { borderWidth: 1, borderColor: stroke.default.primary },
        ]}
      />
      {children}
    </Pressable>
  )
}

const { padding, borderRadius } = dsSizes

/**
 * The border is a layer of its own, placed absolutely, so its change from 1 to 2 on selection does
 * not move the children.
 */
const styles = StyleSheet.create({
  card: {
    borderRadius: borderRadius.large,
    paddingHorizontal: padding.spacing6,
    paddingVertical: padding.spacing2,
  },
  border: { ...StyleSheet.absoluteFill, borderRadius: borderRadius.large, pointerEvents: 'none' },
  disabled: { opacity: 0.4 },
})
