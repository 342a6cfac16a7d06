/*
 * Connects the 2026 search bar to the shared query and loading stores, or to the props that stand
 * in for them, and attaches the focus behaviour to its input.
 */
import { useRef } from 'react'
import type { TextInput } from 'react-native'
import { SearchBar2026 } from '@/design-system/field/SearchBar2026'
import { useIntl } from '@wisp/intl'
import { messages } from '../searchMessages'
import { searchLoadingStore, searchQueryStore } from '../searchStores'
import { useFocusSearchOnTabReselect, useSearchInputFocus } from './searchFocus'

type SearchBarControllerProps = {
  /** Each of these three defaults to the shared stores. */
  value?: string
  /**
   * Pass this together with `value`: otherwise typing goes to the shared store while the field
   * goes on showing `value`.
   */
  onChange?: (text: string) => void
  isLoading?: boolean
  focusOnTabReselect?: boolean
}

/** The search field of the 2026 look. */
export function SearchBarController({
  value,
  onChange = searchQueryStore.set,
  isLoading,
  focusOnTabReselect = false,
}: SearchBarControllerProps) {
  const intl = useIntl()
  const input = useRef<TextInput>(null)
  // An empty string counts as a given value; only null or undefined falls back to the store.
  const text = searchQueryStore.useSelector((typed) => value ?? typed)
  // An explicit false hides the spinner even while the shared store is loading.
  const showsSpinner = searchLoadingStore.useSelector((loading) => isLoading ?? loading)
  // With false the first visit does not open the keyboard, but a field that had the focus when the
  // user left still gets it back.
  useSearchInputFocus(input, text, false)
  useFocusSearchOnTabReselect(input, focusOnTabReselect)
  return (
    <SearchBar2026
      inputRef={input}
      value={text}
      onChangeText={onChange}
      onClear={() => onChange('')}
      isLoading={showsSpinner}
      placeholder={intl.formatMessage(messages.searchBoxPlaceholder2026)}
      clearAccessibilityLabel={intl.formatMessage(messages.clearSearch)}
      testID="search-bar-2026-input"
      clearTestID="search-bar-2026-clear"
    />
  )
}
