/*
 * Draws a pill for each filter of a search tab and turns a press into a call with the full filter
 * definition. It holds no selection of its own: labels and active states are worked out from the
 * props at each render.
 */
import { StyleSheet } from 'react-native'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { useNow } from '@/platform/useNow'
import { DSFilterPills } from '@/ui/filters/look2026/DSFilterPills'
import { formatFilterPillLabel, isFilterPillActive } from '@/ui/filters/look2026/formatFilterPillLabel'
import { useIntl } from '@wisp/intl'
import { searchPillMessages } from './searchFilterMessages'
import { getFilterSelection, type SearchFilterDefinition, type SearchFilterSelections } from './searchFilters'

type SearchFilterPills2026Props = {
  filters: readonly SearchFilterDefinition[]
  selections: SearchFilterSelections
  onFilterPress: (filter: SearchFilterDefinition) => void
}

export function SearchFilterPills2026({ filters, selections, onFilterPress }: SearchFilterPills2026Props) {
  const intl = useIntl()
  const now = useNow()
  // Without filters the whole row goes, padding included. The return has to stay below the hooks,
  // which must run on every render.
  if (filters.length === 0) return null
  return (
    <DSFilterPills
      testIDPrefix="search-filter"
      variant="homeDatePill"
      style={styles.pills}
      pills={filters.map((filter) => {
        // Read once for both the label and the active state, so the two cannot disagree.
        const selection = getFilterSelection(filter, selections)
        return {
          id: filter.id,
          label: formatFilterPillLabel(filter.heading, selection, intl, now, searchPillMessages),
          active: isFilterPillActive(selection),
        }
      })}
      onPillPress={(pillId) => {
        // The pill row hands back only an id. It is looked up in the current filters, and a press
        // on one that is no longer there is ignored.
        const filter = filters.find(({ id }) => id === pillId)
        if (filter) onFilterPress(filter)
      }}
    />
  )
}

const { spacing3, spacing4, spacing6 } = dsSizes.padding

const styles = StyleSheet.create({
  pills: { paddingHorizontal: spacing6, paddingTop: spacing4, paddingBottom: spacing3 },
})
