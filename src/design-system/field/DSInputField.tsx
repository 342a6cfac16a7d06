/*
 * Draws a labelled single-line text input with an optional error line below it. The text is
 * controlled: typing calls `onChangeText`, and the parent must pass the new `value` back for it to
 * stay. Focus is the only state kept here, and it only drives the ring.
 */
import { useState } from 'react'
import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native'
import { getFieldHint } from '@/platform/accessibilityProps'
import { useSemanticColors } from '../theme/useTheme'
import { TYPOGRAPHY } from '../tokens2026/constants'
import { dsSizes } from '../tokens2026/dsSizes'
import { focusRing } from '../tokens2026/focusRing'
import { DSFieldHeader } from './DSFieldHeader'
import { DSInlineMessage } from './DSInlineMessage'

export type DSInputFieldProps = {
  label?: string
  description?: string
  placeholder?: string
  value: string
  onChangeText?: (text: string) => void
  keyboardType?: TextInputProps['keyboardType']
  disabled?: boolean
  /**
   * The error state alone turns the border to the critical colour; the line below also needs a
   * non-empty `message`.
   */
  status?: 'default' | 'error'
  /** The error message; shown when `status` is "error". */
  message?: string
  style?: StyleProp<ViewStyle>
  testID?: string
}

export function DSInputField({
  label,
  description,
  placeholder,
  value,
  onChangeText,
  keyboardType,
  disabled = false,
  status = 'default',
  message,
  style,
  testID = 'ds-input-field',
}: DSInputFieldProps) {
  const { background, stroke, text } = useSemanticColors()
  const [isFocused, setFocused] = useState(false)
  const hasError = status === 'error'
  // The placeholder names the input only when `label` is undefined. An empty label is kept by
  // `??`, so it would leave the input with an empty name.
  const name = label ?? placeholder
  // The focus ring also checks `disabled`, so a field that is disabled while `isFocused` is still
  // true shows no ring.
  return (
    <View testID={testID} style={[styles.container, style]}>
      <DSFieldHeader label={label} description={description} />
      <TextInput
        accessibilityLabel={name}
        accessibilityHint={getFieldHint(name, value, description)}
        aria-disabled={disabled}
        testID={`${testID}-input`}
        editable={!disabled}
        value={value}
        onChangeText={onChangeText}
        keyboardType={keyboardType}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        placeholder={placeholder}
        placeholderTextColor={disabled ? text.disabled : text.secondary}
        selectionColor={text.active}
        style={[
          styles.input,
          {
            color: disabled ? text.disabled : text.primary,
            backgroundColor: disabled ? background.fill : background.surface,
            borderColor: hasError ? text.critical : stroke.default.primary,
          },
          isFocused && !disabled && focusRing(stroke.default.focus),
        ]}
      />
      {hasError && message ? <DSInlineMessage type="error" message={message} /> : null}
    </View>
  )
}

const { padding, borderRadius } = dsSizes
/**
 * The line height is split off from the text style but kept as a number, because the minimum
 * height below still needs it.
 */
const { lineHeight, ...inputType } = TYPOGRAPHY.bodyMedium

/**
 * The minimum height restores the room the omitted line height would have given: one line, both
 * vertical paddings, and 2 for the top and bottom borders of 1 each. With a line height of 24 and
 * a padding of 16 that makes 24 + 32 + 2 = 58. A change to the border width must change the 2 as
 * well.
 */
const styles = StyleSheet.create({
  container: { width: '100%', gap: padding.spacing2 },
  input: {
    // No line height: it would push the text of a single-line input off centre.
    ...inputType,
    minHeight: lineHeight + 2 * padding.spacing4 + 2,
    paddingHorizontal: padding.spacing5,
    paddingVertical: padding.spacing4,
    borderWidth: 1,
    borderRadius: borderRadius.medium,
    includeFontPadding: false,
  },
})
