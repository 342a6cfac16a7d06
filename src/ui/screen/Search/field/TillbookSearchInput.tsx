/*
 * Shows the classic search box, with a filter button beside it on request. The text lives in
 * `searchQueryStore` alone: typing writes to it and the box reads it back, so a change made
 * elsewhere shows here too. The props of the button pass through untouched.
 */
import { useRef } from 'react'
import { StyleSheet, type TextInput, View } from 'react-native'
import { wispColor } from '@/design-system/classic/wispColor'
import { FilterIcon } from '@/design-system/icons/icons'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { SearchBox } from '@/ui/kit/SearchBox'
import { useIntl } from '@wisp/intl'
import { searchFilterMessages } from '../filters/searchFilterMessages'
import { messages } from '../searchMessages'
import { searchQueryStore } from '../searchStores'
import { useSearchInputFocus } from './searchFocus'

/**
 * All are optional: without `onFilterPress` a press does nothing, and `hasActiveFilters` only
 * decides whether the dot is drawn.
 */
type FilterButtonProps = { filterDisabled?: boolean; hasActiveFilters?: boolean; onFilterPress?: () => void }

/** The search field of the classic look. */
export function TillbookSearchInput({
  showFilterButton = false,
  ...button
}: FilterButtonProps & { showFilterButton?: boolean }) {
  const intl = useIntl()
  // Shared by the box and the focus hook, which can focus the field only through this ref.
  const input = useRef<TextInput>(null)
  const text = searchQueryStore.useSelector((typed) => typed)
  // Automatic focus is left on, so an empty field takes the focus on the first visit, and one that
  // already holds a query does not.
  useSearchInputFocus(input, text)
  return (
    <View style={styles.row}>
      <View style={styles.field}>
        <SearchBox
          ref={input}
          value={text}
          onChangeText={searchQueryStore.set}
          placeholder={intl.formatMessage(messages.searchBoxPlaceholder)}
        />
      </View>
      {showFilterButton && <FilterButton {...button} />}
    </View>
  )
}

/**
 * The button is 40 points square, and the hit slop of 2 on each side makes the touch area 44.
 * Disabling it fades it but does not remove the dot, so active filters remain visible.
 */
function FilterButton({ filterDisabled = false, hasActiveFilters, onFilterPress }: FilterButtonProps) {
  const intl = useIntl()
  // The style sheet below is built once, when the module loads, so colours that depend on dark
  // mode are added at render time.
  const { isDark } = useTheme()
  return (
    <LumoPressable
      testID="search-filter-button"
      accessibilityRole="button"
      accessibilityLabel={intl.formatMessage(searchFilterMessages.filterButton)}
      clipAndroidRipple
      disabled={filterDisabled}
      hitSlop={2}
      onPress={() => onFilterPress?.()}
      style={[
        styles.button,
        { borderColor: wispColor('color.border', isDark) },
        filterDisabled && styles.disabled,
      ]}
    >
      <FilterIcon width={20} fill={wispColor('color.icon', isDark)} />
      {hasActiveFilters && (
        <View
          style={[styles.dot, { backgroundColor: wispColor('color.background.action.primary', isDark) }]}
        />
      )}
    </LumoPressable>
  )
}

/**
 * `field` takes whatever width the button leaves, or the full row without it. The dot is
 * positioned absolutely, so it lies over the corner of the button without moving the icon.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(1.5),
    paddingHorizontal: spacing(2),
    paddingVertical: spacing(1),
  },
  field: { flex: 1 },
  button: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: spacing(1),
  },
  disabled: { opacity: 0.4 },
  dot: { position: 'absolute', top: 6, right: 6, width: 8, height: 8, borderRadius: 4 },
})
