/*
 * Lays out a pressable row with an optional leading element, a label with an optional description,
 * and a mark at the end. It holds no state: the caller passes `selected` and builds the mark from
 * the same value, while the row announces role, name and state. The mark is hidden behind
 * `decorativeProps`, so that the row stands as one control.
 */
import type { ReactNode } from 'react'
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { decorativeProps, rowLabelProps } from '@/platform/accessibilityProps'
import { useSemanticColors } from '../theme/useTheme'
import { TYPOGRAPHY } from '../tokens2026/constants'
import { dsSizes } from '../tokens2026/dsSizes'

/** What a checkbox row and a radio row share. */
export type ChoiceCellProps = {
  label: string
  /**
   * Shown under the label and also given as the accessibility hint.
   */
  description?: string
  /**
   * Changes only what is announced; the visible state comes from `mark`.
   */
  selected?: boolean
  disabled?: boolean
  /**
   * On unless switched off, so a last row that should have no line must pass false.
   */
  showDivider?: boolean
  style?: StyleProp<ViewStyle>
  /**
   * Comes after the typography and the colour, so it can override both; the description is not
   * affected.
   */
  labelStyle?: StyleProp<TextStyle>
  testID?: string
}

type CellProps = ChoiceCellProps & {
  role: 'checkbox' | 'radio'
  /**
   * May be undefined, but must be passed. The row then ignores presses, yet is announced as
   * disabled only if `disabled` is set.
   */
  onPress: PressableProps['onPress']
  leading?: ReactNode
  mark: ReactNode
}

/** The whole row is the control; its mark only shows the state. */
export function ChoiceCell({
  label,
  description,
  selected = false,
  disabled = false,
  showDivider = true,
  style,
  labelStyle,
  testID,
  role,
  onPress,
  leading,
  mark,
}: CellProps) {
  const { text, stroke } = useSemanticColors()
  return (
    <Pressable
      accessibilityRole={role}
      {...rowLabelProps(label)}
      accessibilityHint={description}
      aria-checked={selected}
      aria-disabled={disabled}
      // A row that only shows its state is not announced as disabled.
      disabled={disabled}
      testID={testID}
      onPress={onPress}
      style={[
        styles.row,
        showDivider && {
          borderBottomWidth: StyleSheet.hairlineWidth,
          borderBottomColor: stroke.default.secondary,
        },
        style,
      ]}
    >
      <View style={styles.content}>
        {leading && <View style={styles.leading}>{leading}</View>}
        <View style={styles.texts}>
          <Text style={[TYPOGRAPHY.rowPrimaryLabel, { color: text.primary }, labelStyle]}>{label}</Text>
          {description && (
            <Text style={[TYPOGRAPHY.labelMedium, { color: text.secondary }]}>{description}</Text>
          )}
        </View>
      </View>
      <View style={styles.mark} {...decorativeProps}>
        {mark}
      </View>
    </Pressable>
  )
}

const { padding } = dsSizes
/**
 * A square of fixed size, so that labels line up whatever the size of their leading elements.
 */
const leadingSize = padding.spacing8 + padding.spacing2

const styles = StyleSheet.create({
  row: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: padding.spacing5,
    paddingVertical: padding.spacing5,
  },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: padding.spacing4 },
  leading: { width: leadingSize, height: leadingSize, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, gap: padding.spacing1 },
  mark: { pointerEvents: 'none' },
})
