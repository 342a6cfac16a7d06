/*
 * Draws a bordered text field whose border takes the focus colour while the field has the focus.
 * The focus is tracked in local state by handlers that then call the caller's own. Props spread
 * from the caller can replace the placeholder and selection colours, but not the handlers or the
 * accessibility hint computed after them.
 */
import { useState } from 'react'
import { StyleSheet, TextInput, type TextInputProps } from 'react-native'
import { type WispColorToken, wispColor } from '@/design-system/classic/wispColor'
import { wispTypography } from '@/design-system/classic/wispTypography'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { getFieldHint } from '@/platform/accessibilityProps'

export type LumoTextInputProps = TextInputProps & {
  ref?: React.Ref<TextInput>
  color: WispColorToken
  size?: 'small' | 'medium' | 'large'
}

/**
 * `medium` is a copy with its own line height, so the shared typography token stays unchanged.
 */
const typography = {
  small: wispTypography['body.small'],
  medium: { ...wispTypography['body.medium'], lineHeight: 20 },
  large: wispTypography['display.large'],
}

export default function LumoTextInput({
  color,
  size = 'medium',
  style,
  onFocus,
  onBlur,
  ...props
}: LumoTextInputProps) {
  const { isDark } = useTheme()
  const [isFocused, setIsFocused] = useState(false)
  const focusColor = wispColor('color.icon.feedback.info', isDark)
  return (
    <TextInput
      placeholderTextColor={wispColor('color.text.form.placeholder', isDark)}
      selectionColor={focusColor}
      {...props}
      accessibilityHint={getFieldHint(props.accessibilityLabel, props.value, props.accessibilityHint)}
      onFocus={(event) => {
        setIsFocused(true)
        // `onFocus` was taken out of `props`, so without this call the caller would not hear of
        // the focus; `onBlur` works the same way.
        onFocus?.(event)
      }}
      onBlur={(event) => {
        setIsFocused(false)
        onBlur?.(event)
      }}
      style={[
        styles.box,
        { borderColor: isFocused ? focusColor : wispColor('color.border', isDark) },
        { color: wispColor(color, isDark) },
        typography[size],
        props.multiline && styles.multiline,
        style,
      ]}
    />
  )
}

/**
 * Equal minimum and maximum heights keep a multiline field at one height, however much text it
 * holds.
 */
const styles = StyleSheet.create({
  box: {
    borderWidth: 1,
    borderRadius: spacing(1),
    paddingHorizontal: spacing(1.5),
    paddingVertical: spacing(1),
  },
  multiline: { minHeight: spacing(12), maxHeight: spacing(12) },
})
