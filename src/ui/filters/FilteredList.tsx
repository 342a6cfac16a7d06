import type { ReactNode } from 'react'
import { Surface } from '@/design-system/classic/Surface'
import type { WispColorToken } from '@/design-system/classic/wispColors'
import { FilterRenewalContext } from '@/ui/kit/list/FilterRenewalContext'
import { FilterBar } from './classic/FilterBar'
import { FilterBarProvider } from './classic/FilterBarProvider'
import type { ListFilters } from './useListFilters'

type FilteredListProps = {
  /** The result of `useListFilters`. */
  filters: ListFilters
  backgroundColorToken?: WispColorToken
  /** The list. It remounts whenever the search filter changes, so that new results start at the top. */
  children: ReactNode
}

/** A list under its filter bar. */
export function FilteredList({ filters, backgroundColorToken, children }: FilteredListProps) {
  return (
    <Surface fill color={backgroundColorToken}>
      <FilterBarProvider
        filters={filters.filters}
        onFilterChange={filters.handleFilterChange}
        onClearFilters={filters.handleClearFilters}
      >
        <FilterBar />
        <FilterRenewalContext key={JSON.stringify(filters.searchFilter)} value={filters.renewInput}>
          {children}
        </FilterRenewalContext>
      </FilterBarProvider>
    </Surface>
  )
}
