/*
 * Lays out a paged list of rows of any type beneath a filter control, in one of two looks. The
 * caller owns the data and the filter state. `ActivityList` picks the empty texts, decides whether
 * an error may show and restarts the list when the filters change, while `Filters` draws the
 * control and passes changes up to the caller, whose new `filters` then come back down as props.
 */
import { type MessageDescriptor, useIntl } from '@wisp/intl'
import type { ReactElement, ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Surface } from '@/design-system/classic/Surface'
import { PayoutIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { isFilterSelected } from '@/money-management/core/filters/isFilterSelected'
import type { FilterChange, ListFilter } from '@/money-management/core/filters/ListFilter'
import { FilterBar, FilterBarProvider } from '@/ui/filters'
import { DSActivityFilters } from '@/ui/filters/look2026/DSActivityFilters'
import { EmptyComponent } from '@/ui/kit/EmptyComponent'
import type { PagedRows } from '@/ui/kit/list/getListState'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { PagedList } from '@/ui/kit/PagedList'

type Filtering = {
  variant: 'classic' | '2026'
  filters: readonly ListFilter[]
  onFilterChange: (change: FilterChange) => void
  onClearFilters: () => void
}

/**
 * `isLast` means last among the rows loaded so far, so it moves on as pages arrive. The message
 * keys expand to `errorTitle`, `emptyTitle`, `emptySubtitle`, `emptyTitleNoFilters` and
 * `emptySubtitleNoFilters`, and a caller that leaves one out does not compile.
 */
type ActivityListProps<Row> = Filtering & {
  list: PagedRows<Row>
  keyExtractor: (row: Row) => string
  renderRow: (row: Row, isLast: boolean) => ReactElement
  messages: Record<'errorTitle' | `empty${'Title' | 'Subtitle'}${'' | 'NoFilters'}`, MessageDescriptor>
  testIDs: Record<'spinner' | 'list' | 'footer', string>
}

/** A full-screen list of account activity under its filters. Rows that are loaded stay when a later request fails. */
export function ActivityList<Row>({
  list,
  keyExtractor,
  renderRow,
  messages,
  testIDs,
  ...filtering
}: ActivityListProps<Row>) {
  const intl = useIntl()
  // Zero while there is no data. Above zero, the error is withheld from the list, which would
  // otherwise have a failure to show despite its rows. It is also the `extraData`: when it grows
  // from 10 to 20, the row at index 9 has to render again, as it is no longer the last.
  const count = list.data?.length ?? 0
  // With a filter selected the text is `emptyTitle`, without one `emptyTitleNoFilters`, so
  // "nothing matches" and "nothing yet" can read differently.
  const suffix = filtering.filters.some(isFilterSelected) ? '' : 'NoFilters'
  // The key is the filters' JSON, not the array's identity: a new array with equal content keeps
  // the list and its scroll position, and a changed value mounts a new list.
  return (
    <Filters {...filtering}>
      <PagedList
        // New results start at the top.
        key={JSON.stringify(filtering.filters)}
        list={{ ...list, error: count > 0 ? undefined : list.error }}
        testID={testIDs.list}
        footerTestID={testIDs.footer}
        keyExtractor={keyExtractor}
        renderItem={({ item, index }) => renderRow(item, index === count - 1)}
        extraData={count}
        onEndReachedThreshold={0.5}
        contentContainerStyle={styles[filtering.variant]}
        loadingView={
          <View style={styles.centred}>
            <LumoSpinner testID={testIDs.spinner} />
          </View>
        }
        emptyView={
          <EmptyComponent
            icon={PayoutIcon}
            title={intl.formatMessage(messages[`emptyTitle${suffix}`])}
            subtitle={intl.formatMessage(messages[`emptySubtitle${suffix}`])}
          />
        }
        failed={{ title: intl.formatMessage(messages.errorTitle) }}
      />
    </Filters>
  )
}

function Filters({
  variant,
  filters,
  onFilterChange,
  onClearFilters,
  children,
}: Filtering & { children: ReactNode }) {
  const { background } = useSemanticColors()
  // The activity filters have no boolean kind, and throw on one.
  const handleChange = (change: FilterChange) => {
    // A boolean change ends here and does not reach the caller.
    if (change.type !== 'boolean') onFilterChange(change)
  }
  // This look passes `onClearFilters` to nothing. Only the classic provider below takes it.
  if (variant === '2026') {
    return (
      <View style={[styles.fill, { backgroundColor: background.surface }]}>
        <View style={styles.pills}>
          <DSActivityFilters filters={filters} onFilterChange={handleChange} />
        </View>
        {children}
      </View>
    )
  }
  return (
    <FilterBarProvider filters={filters} onFilterChange={handleChange} onClearFilters={onClearFilters}>
      <Surface fill>
        <FilterBar />
        {children}
      </Surface>
    </FilterBarProvider>
  )
}

const { padding } = dsSizes

/**
 * `classic` and `2026` are looked up by `variant`, so these names must match that type.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  centred: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  pills: { paddingHorizontal: padding.spacing6, paddingTop: padding.spacing3 },
  classic: { paddingHorizontal: spacing(2) },
  2026: { paddingHorizontal: padding.spacing6 },
})
