/*
 * Shows a label, an optional description and a switch as one pressable row. The row carries the
 * role, the state and the callback, while the DSSwitch inside gets no callback and only pictures
 * `value`. A press reports the opposite value, and nothing moves until the parent passes it back.
 */
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { decorativeProps, rowLabelProps } from '@/platform/accessibilityProps'
import { useSemanticColors } from '../theme/useTheme'
import { TYPOGRAPHY } from '../tokens2026/constants'
import { dsSizes } from '../tokens2026/dsSizes'
import { DSSwitch } from './DSSwitch'

export type DSSwitchCellProps = {
  label: string
  description?: string
  value: boolean
  /**
   * Without it a press does nothing, yet the row is not announced as disabled: that follows
   * `disabled` alone, unlike in DSSwitch.
   */
  onValueChange?: (value: boolean) => void
  disabled?: boolean
  showDivider?: boolean
  style?: StyleProp<ViewStyle>
  testID?: string
}

export function DSSwitchCell({
  label,
  description,
  value,
  onValueChange,
  disabled = false,
  showDivider = true,
  style,
  testID = 'ds-switch-cell',
}: DSSwitchCellProps) {
  const { text, stroke } = useSemanticColors()
  return (
    <Pressable
      accessibilityRole="switch"
      {...rowLabelProps(description ? `${label}, ${description}` : label)}
      aria-checked={value}
      aria-disabled={disabled}
      disabled={disabled}
      testID={testID}
      onPress={onValueChange && (() => onValueChange(!value))}
      style={[
        styles.row,
        showDivider && {
          borderBottomWidth: StyleSheet.hairlineWidth,
          borderBottomColor: stroke.default.secondary,
        },
        style,
      ]}
    >
      <View style={styles.texts}>
        <Text style={[TYPOGRAPHY.rowPrimaryLabel, { color: text.primary }]}>{label}</Text>
        {description && (
          <Text style={[TYPOGRAPHY.labelMedium, { color: text.secondary }]}>{description}</Text>
        )}
      </View>
      <View style={styles.switch} {...decorativeProps}>
        <DSSwitch value={value} disabled={disabled} />
      </View>
    </Pressable>
  )
}

const { padding } = dsSizes

/**
 * The inner switch takes no touches, so a tap on it counts as a tap on the row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: padding.spacing5,
    paddingVertical: padding.spacing4,
  },
  texts: { flex: 1, gap: padding.spacing1 },
  switch: { pointerEvents: 'none' },
})
