/*
 * Draws one entry of the first tab, either a search hit or a link to a category with its count.
 * The two are told apart by `__typename`, which facet entries lack, and each goes to its own row
 * component. `onPress` serves facet entries alone; hits go to `FilteredSearchResult` without it.
 */
import type { SearchHit } from '../SearchHit'
import { useIntl } from '@wisp/intl'
import { FilteredSearchResult, type FilteredSearchResultProps } from '../rows/FilteredSearchResult'
import { SearchListItem, StatusIcon } from '../rows/SearchListItem'
import { formatObjectName, formatResultCount, searchObjectMetadata } from '../searchObjectMetadata'
import type { FacetEntry } from './sections'

type AllSearchResultProps = Omit<FilteredSearchResultProps, 'item'> & {
  item: SearchHit | FacetEntry
  /** For a facet entry. */
  onPress: (objectType: string) => void
}

export function AllSearchResult({
  item,
  onPress,
  surface = 'all_tab',
  tab = 'all',
  ...props
}: AllSearchResultProps) {
  return '__typename' in item ? (
    <FilteredSearchResult {...props} item={item} surface={surface} tab={tab} />
  ) : (
    <SearchFacetItem item={item} onPress={onPress} />
  )
}

function SearchFacetItem({
  item: { object, count },
  onPress,
}: {
  item: FacetEntry
  onPress: (objectType: string) => void
}) {
  const intl = useIntl()
  // The raw object type goes to the callback, while the row shows its formatted name.
  return (
    <SearchListItem
      title={formatObjectName(intl, object, count)}
      subtitles={[formatResultCount(intl, count)]}
      leadingVisual={<StatusIcon status="neutral" icon={searchObjectMetadata(object).icon} />}
      onPress={() => onPress(object)}
    />
  )
}
