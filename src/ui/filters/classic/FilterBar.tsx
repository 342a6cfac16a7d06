/*
 * Draws a horizontally scrolling row with a chip for each filter, followed by a button that clears
 * them all. The filters and both actions come from the context, so the bar holds no state and must
 * be rendered inside a FilterBarProvider. The clear button exists only while at least one filter
 * counts as selected, so it disappears once the parent has emptied them.
 */
import { ScrollView, StyleSheet } from 'react-native'
import { Surface } from '@/design-system/classic/Surface'
import { isFilterSelected } from '@/money-management/core/filters/isFilterSelected'
import LumoPressableText from '@/ui/kit/LumoPressableText'
import { message, useIntl } from '@wisp/intl'
import { useFilterBar } from './FilterBarContext'
import { FilterChip } from './FilterChip'

const clear = message({ id: 'tillbook_app.filterBar.clearFilters', defaultMessage: 'Clear filters' })

/** Render it above a list's empty and error states too: the filters may be why the list is empty. */
export function FilterBar() {
  const intl = useIntl()
  // Each chip calls showSheet with its own filter, and the provider decides whether that opens a
  // sheet or toggles a value.
  const { filters, showSheet, clearFilters } = useFilterBar()
  return (
    <Surface>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
        {filters.map((filter) => (
          <FilterChip key={filter.id} filter={filter} onFilterPress={showSheet} />
        ))}
        {filters.some(isFilterSelected) && (
          <LumoPressableText
            typography="label.small.emphasized"
            color="color.text.action.primary"
            colorPressed="color.text.action.primary.pressed"
            onPress={clearFilters}
            style={styles.clear}
          >
            {intl.formatMessage(clear)}
          </LumoPressableText>
        )}
      </ScrollView>
    </Surface>
  )
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', paddingHorizontal: 16, paddingVertical: 8 },
  clear: { paddingVertical: 8, paddingHorizontal: 16 },
})
