/*
 * Puts together a payment list with filters, a choice of look and a choice of response. The chosen
 * response and the current filters go into the sample hook, whose result drives the paged list.
 * Filter changes come back through one handler, whichever filter bar is on screen, so the filters
 * survive a switch of look. The look is passed to both the list and its rows to keep them matched.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { PaymentIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { applyFilterChange } from '@/money-management/core/filters/filterChanges'
import type { FilterChange } from '@/money-management/core/filters/ListFilter'
import { FilterBar, FilterBarProvider } from '@/ui/filters'
import { DSActivityFilters } from '@/ui/filters/look2026/DSActivityFilters'
import { EmptyComponent } from '@/ui/kit/EmptyComponent'
import { ListItem } from '@/ui/kit/ListItem'
import { PagedList } from '@/ui/kit/PagedList'
import { SegmentedControl } from '@/ui/kit/SegmentedControl'
import { sampleFilters, useSamplePayments } from './useSamplePayments'

/**
 * The keys are what the sample hook receives as the wanted response, so they must match the values
 * it accepts; the labels are only for display.
 */
const answers = [
  { key: 'rows', label: 'Filled' },
  { key: 'none', label: 'Empty' },
  { key: 'failure', label: 'Failed' },
] as const
const looks = [
  { key: 'classic', label: 'Classic' },
  { key: '2026', label: '2026' },
] as const

/** A complete list screen, in both looks and for each kind of response: rows, empty and error. */
export function KitList() {
  const [answer, setAnswer] = useState<(typeof answers)[number]['key']>('rows')
  const [variant, setVariant] = useState<(typeof looks)[number]['key']>('classic')
  // sampleFilters is both the starting value and what clearing returns to, so a clear restores the
  // sample set rather than leaving no filters at all.
  const [filters, setFilters] = useState(sampleFilters)
  const payments = useSamplePayments(answer, filters)
  // The updater form works from the latest filters. Two changes made before the next render
  // therefore both take effect, where reading filters directly would let the second overwrite the
  // first.
  const changeFilter = (change: FilterChange) => setFilters((held) => applyFilterChange(held, change))
  // FilterBar gets no props and relies on the provider around it, while DSActivityFilters is
  // handed the same filters and handler directly. Keep both routes on changeFilter, or the two
  // looks will drift apart.
  return (
    <FilterBarProvider
      filters={filters}
      onFilterChange={changeFilter}
      onClearFilters={() => setFilters(sampleFilters)}
    >
      <View style={styles.choices}>
        <SegmentedControl options={answers} selectedKey={answer} onSelect={setAnswer} />
        <SegmentedControl options={looks} selectedKey={variant} onSelect={setVariant} />
      </View>
      {variant === 'classic' ? (
        <FilterBar />
      ) : (
        <View style={styles.pills}>
          <DSActivityFilters filters={filters} onFilterChange={changeFilter} />
        </View>
      )}
      <PagedList
        list={payments}
        variant={variant}
        renderItem={({ item }) => (
          <ListItem
            variant={variant}
            primaryText={item.amount}
            secondaryText={item.customer}
            tertiaryText={item.date}
            badge={item.badge}
            truncateText={variant === '2026'}
            onPress={() => undefined}
          />
        )}
        emptyView={
          <EmptyComponent
            icon={PaymentIcon}
            title="No payments found"
            subtitle="Try updating the selected filters."
          />
        }
        failed={{
          title: 'Something went wrong',
          subtitle: 'An error occurred while loading payments.',
        }}
      />
    </FilterBarProvider>
  )
}

const styles = StyleSheet.create({
  choices: { padding: spacing(2), gap: spacing(1) },
  pills: { paddingHorizontal: 20 },
})
