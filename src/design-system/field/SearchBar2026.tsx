/*
 * Draws a rounded search input with an icon in front and, at its end, either a spinner or a clear
 * button. The text belongs to the parent: typing calls `onChangeText`, clearing calls `onClear`,
 * and the bar changes only when a new `value` arrives. Focus is the only local state and affects
 * just the colour of the search icon. The sizes come from `searchBarSizes`.
 */
import { type Ref, useState } from 'react'
import { Pressable, StyleSheet, TextInput, View } from 'react-native'
import { Spinner2026 } from '../button/Spinner2026'
import { CancelCircleFilledIcon, SearchIcon } from '../icons/icons'
import { useSemanticColors } from '../theme/useTheme'
import { TYPOGRAPHY } from '../tokens2026/constants'
import { dsSizes } from '../tokens2026/dsSizes'
import { SEARCH_BAR_HEIGHT, SEARCH_ICON_SIZE, SEARCH_TRAILING_SLOT } from './searchBarSizes'

export type SearchBar2026Props = {
  value: string
  onChangeText?: (text: string) => void
  /** Without it there is no clear button. The parent must reset `value`. */
  onClear?: () => void
  /**
   * Puts the spinner in the place of the clear button, so the text cannot be cleared with the
   * button while loading.
   */
  isLoading?: boolean
  placeholder?: string
  clearAccessibilityLabel?: string
  /**
   * Gives the parent the input itself, for example to focus it.
   */
  inputRef?: Ref<TextInput>
  testID?: string
  clearTestID?: string
}

export function SearchBar2026({
  value,
  onChangeText,
  onClear,
  isLoading = false,
  placeholder,
  clearAccessibilityLabel,
  inputRef,
  testID,
  clearTestID,
}: SearchBar2026Props) {
  const { background, icons, text } = useSemanticColors()
  const [isFocused, setFocused] = useState(false)
  // The text is not trimmed, so a single space already counts and brings up the clear button.
  const hasText = value !== ''
  // An empty bar shows nothing at its end, even while loading. With text, either reason is enough:
  // "coffee" with `isLoading` but no `onClear` still gets the slot, for the spinner.
  const hasTrailing = hasText && (isLoading || onClear !== undefined)

  // The trailing slot has the same size for spinner and button, so the input keeps its width when
  // loading starts or ends. The button fills the slot, and `hitSlop` extends its touch area beyond
  // it.
  return (
    <View
      testID="search-bar-2026"
      style={[styles.bar, { backgroundColor: background.fill }, hasTrailing && styles.withTrailing]}
    >
      <View testID="search-bar-2026-leading-content" style={styles.leading}>
        <SearchIcon
          testID="search-bar-2026-search-icon"
          width={SEARCH_ICON_SIZE}
          height={SEARCH_ICON_SIZE}
          fill={isFocused || hasText ? icons.primary : icons.secondary}
        />
        <TextInput
          ref={inputRef}
          accessibilityRole="search"
          accessibilityLabel={placeholder}
          testID={testID}
          value={value}
          onChangeText={onChangeText}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          placeholder={placeholder}
          placeholderTextColor={text.secondary}
          selectionColor={text.primary}
          returnKeyType="search"
          autoCorrect={false}
          style={[styles.input, { color: text.primary }]}
        />
      </View>
      {hasTrailing && (
        <View testID="search-bar-2026-trailing" style={styles.trailing}>
          {isLoading ? (
            <Spinner2026 color={icons.primary} size={SEARCH_ICON_SIZE} testID="search-bar-2026-spinner" />
          ) : (
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={clearAccessibilityLabel}
              hitSlop={dsSizes.padding.spacing3}
              testID={clearTestID}
              onPress={() => onClear?.()}
              style={styles.clear}
            >
              <CancelCircleFilledIcon
                width={SEARCH_ICON_SIZE}
                height={SEARCH_ICON_SIZE}
                fill={icons.primary}
              />
            </Pressable>
          )}
        </View>
      )}
    </View>
  )
}

const { padding, borderRadius } = dsSizes
/**
 * Takes the line height out of the text style; `_` only receives the value that is left out.
 */
const { lineHeight: _, ...inputType } = TYPOGRAPHY.headingSubdued

/**
 * The `minWidth` of 0 on the leading group and the input lets them become narrower than their
 * content in a browser, so that long text does not push the trailing slot out of the bar.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: SEARCH_BAR_HEIGHT,
    paddingLeft: padding.spacing6,
    paddingRight: padding.spacing3,
    paddingVertical: padding.spacing4,
    borderRadius: borderRadius.rounded,
    overflow: 'hidden',
  },
  withTrailing: { gap: padding.spacing5 },
  leading: {
    flex: 1,
    minWidth: 0,
    flexDirection: 'row',
    alignItems: 'center',
    height: padding.spacing7,
    gap: padding.spacing3,
  },
  input: {
    // No line height: it would push the text of a single-line input off centre.
    ...inputType,
    flex: 1,
    minWidth: 0,
    height: SEARCH_BAR_HEIGHT,
    padding: 0,
    includeFontPadding: false,
    textAlignVertical: 'center',
  },
  trailing: {
    width: SEARCH_TRAILING_SLOT,
    height: SEARCH_TRAILING_SLOT,
    alignItems: 'center',
    justifyContent: 'center',
  },
  clear: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
})
