/*
 * Draws a button that looks like a form field and shows a date, or a placeholder while there is
 * none. It holds no state and opens no picker itself: a press goes to the parent through
 * `onPress`, and the parent sends back the formatted date and whether its picker is open. Header,
 * accessible name and focus ring come from the helpers the other fields use.
 */
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native'
import { labelAndValueProps, selectedButtonProps } from '@/platform/accessibilityProps'
import { CalendarIcon } from '../icons/icons'
import { useSemanticColors } from '../theme/useTheme'
import { TYPOGRAPHY } from '../tokens2026/constants'
import { dsSizes } from '../tokens2026/dsSizes'
import { focusRing } from '../tokens2026/focusRing'
import { DSFieldHeader } from './DSFieldHeader'
import { fieldLabel } from './fieldLabel'

export type DSDatePickerProps = {
  label?: string
  description?: string
  /** The date, already formatted for the user's locale. */
  value?: string
  placeholder?: string
  onPress?: PressableProps['onPress']
  disabled?: boolean
  /** True while the parent's picker is open. */
  active?: boolean
  style?: StyleProp<ViewStyle>
  testID?: string
}

export function DSDatePicker({
  label,
  description,
  value,
  placeholder,
  onPress,
  disabled = false,
  active = false,
  style,
  testID = 'ds-date-picker',
}: DSDatePickerProps) {
  const { background, icons, stroke, text } = useSemanticColors()
  // Without `onPress` the field cannot be pressed and is announced as disabled, yet it keeps its
  // normal colours, because those depend on `disabled` alone.
  const isInteractive = !disabled && Boolean(onPress)
  // The placeholder is part of the name only when nothing else is. With label "Due" and no value,
  // the name is "Due" and "Pick a date" is passed separately; without a label, "Pick a date"
  // becomes the name itself.
  return (
    <View testID={testID} style={[styles.container, style]}>
      <DSFieldHeader label={label} description={description} />
      <Pressable
        accessibilityRole="button"
        {...labelAndValueProps(
          fieldLabel([label, value], placeholder),
          label && !value ? placeholder : undefined,
        )}
        aria-disabled={!isInteractive}
        {...selectedButtonProps(active || undefined)}
        disabled={!isInteractive}
        testID={`${testID}-input`}
        onPress={onPress}
        style={[
          styles.field,
          {
            backgroundColor: disabled ? background.fill : background.surface,
            borderColor: stroke.default.primary,
          },
          active && !disabled && focusRing(stroke.default.focus),
        ]}
      >
        <Text numberOfLines={1} style={[styles.value, { color: disabled ? text.disabled : text.primary }]}>
          {value || placeholder}
        </Text>
        <CalendarIcon width={iconSize} height={iconSize} fill={disabled ? text.disabled : icons.primary} />
      </Pressable>
    </View>
  )
}

const { padding, borderRadius } = dsSizes
const iconSize = padding.spacing6

const styles = StyleSheet.create({
  container: { width: '100%', gap: padding.spacing2 },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: padding.spacing3,
    paddingHorizontal: padding.spacing5,
    paddingVertical: padding.spacing4,
    borderWidth: 1,
    borderRadius: borderRadius.medium,
  },
  value: { ...TYPOGRAPHY.bodyMediumEmphasized, flex: 1 },
})
