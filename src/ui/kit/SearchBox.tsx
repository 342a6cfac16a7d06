/*
 * A controlled search field: the parent owns the text, and the box itself only remembers whether
 * it is focused, to colour its border. Typing and the clear button both report through
 * `onChangeText`, so the shown text follows the `value` that the parent passes back. The remaining
 * input props are spread first, so the props that the box sets itself win over them.
 */
import { type Ref, useState } from 'react'
import { Pressable, StyleSheet, type TextInput, type TextInputProps, View } from 'react-native'
import { message, useIntl } from '@wisp/intl'
import { wispColor } from '@/design-system/classic/wispColor'
import { CancelIcon, SearchIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import LumoTextInput from './LumoTextInput'

export type SearchBoxProps = Pick<TextInputProps, 'accessibilityLabel' | 'autoCapitalize' | 'inputMode'> & {
  /** A ref to the text input, so that the parent can focus it. */
  ref?: Ref<TextInput>
  /**
   * Doubles as the accessibility label when none is given.
   */
  placeholder?: string
  value: string
  onChangeText: (text: string) => void
  /** Called after `onChangeText('')` when the clear button is pressed. */
  onClear?: () => void
  onFocus?: () => void
  /** Fully rounded ends. */
  isPill?: boolean
}

const clearLabel = message({ id: 'tillbook_app.components.searchBox.clear', defaultMessage: 'Clear search' })

export function SearchBox({
  ref,
  placeholder,
  accessibilityLabel = placeholder,
  value,
  onChangeText,
  onClear,
  onFocus,
  isPill = false,
  ...input
}: SearchBoxProps) {
  const { isDark } = useTheme()
  const intl = useIntl()
  // Follows the input's focus and blur events and not presses on the box, so focus that the parent
  // sets through `ref` colours the border too.
  const [isFocused, setFocused] = useState(false)
  // Only the empty string counts: a value of spaces keeps the clear button visible and enabled.
  const isEmpty = value === ''
  return (
    <View
      style={[
        styles.box,
        isPill && styles.pill,
        {
          borderColor: wispColor(isFocused ? 'color.icon.feedback.info' : 'color.border', isDark),
          backgroundColor: wispColor('color.background.surface', isDark),
        },
      ]}
    >
      <SearchIcon width={20} height={20} fill={wispColor('color.icon', isDark)} />
      <LumoTextInput
        {...input}
        ref={ref}
        testID="search-input"
        accessibilityLabel={accessibilityLabel}
        color="color.text"
        placeholder={placeholder}
        value={value}
        onChangeText={onChangeText}
        onFocus={() => {
          setFocused(true)
          onFocus?.()
        }}
        onBlur={() => setFocused(false)}
        autoCorrect={false}
        returnKeyType="search"
        style={styles.input}
      />
      <Pressable
        testID="search-clear-button"
        accessibilityRole="button"
        accessibilityLabel={intl.formatMessage(clearLabel)}
        disabled={isEmpty}
        hitSlop={15}
        onPress={() => {
          // Both calls run in the same press, before the parent renders again, so an `onClear`
          // that reads the parent's state from its closure still sees the old text.
          onChangeText('')
          onClear?.()
        }}
        // Invisible but still laid out when there is nothing to clear, so that the input keeps its width.
        style={({ pressed }) => (isEmpty ? styles.hidden : pressed && styles.pressed)}
      >
        <CancelIcon width={14} height={14} fill={wispColor('color.icon', isDark)} />
      </Pressable>
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(1),
    paddingHorizontal: spacing(1.5),
    borderWidth: 1,
    borderRadius: spacing(1),
  },
  pill: { borderRadius: spacing(4) },
  input: { flex: 1, minWidth: 0, borderWidth: 0, paddingHorizontal: 0 },
  hidden: { opacity: 0 },
  pressed: { opacity: 0.7 },
})
