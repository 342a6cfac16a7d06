import { type ReactElement, useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { getListState } from '@/ui/kit/list/getListState'
import { isPagedTabKey } from '../pagedTabs'
import { SearchCategoryEmptyState2026, SearchCategoryNoDataState2026 } from './categoryStates2026'
import { HitList, type HitListProps } from './HitList'
import { SearchFailure } from './listStates'
import { SearchSkeleton } from './SearchSkeleton'

type CategoryList2026Props<Hit> = Pick<HitListProps<Hit>, 'list' | 'renderHit' | 'testID'> & {
  tab: string
  /** Whether the list holds the response for the whole category: no text and no filter narrows it. */
  isWholeCategory: boolean
  isScreenFocused: boolean
  filterPills?: ReactElement
}

/** The pills and the rows of a category, or why there are none. */
export function CategoryList2026<Hit extends { id: string }>({
  tab,
  isWholeCategory,
  isScreenFocused,
  filterPills,
  ...props
}: CategoryList2026Props<Hit>) {
  const { background } = useSemanticColors()
  const { list } = props
  const state = list.data?.length ? 'rows' : getListState(list)
  // An empty response that is cached, or left over from the previous text, says nothing yet.
  const isLoading =
    state === 'loading' || state === undefined || (state === 'empty' && list.loading && !list.refetching)
  const noDataTab = state === 'empty' && !isLoading && isWholeCategory && isPagedTabKey(tab) ? tab : undefined
  useRefetchNoDataOnRefocus(isScreenFocused, noDataTab !== undefined, list.refetch)

  const getEmptyState = () => {
    if (state === 'failed') return <SearchFailure onRetry={() => void list.refetch()} />
    return noDataTab ? (
      <SearchCategoryNoDataState2026 tabKey={noDataTab} />
    ) : (
      <SearchCategoryEmptyState2026 tabKey={tab} />
    )
  }
  return (
    <View style={[styles.fill, { backgroundColor: background.surface }]}>
      {isLoading ? (
        <>
          {filterPills}
          <SearchSkeleton inline />
        </>
      ) : (
        <HitList {...props} newUI header={noDataTab ? undefined : filterPills} empty={getEmptyState()} />
      )}
    </View>
  )
}

/** The user may come back from creating the category's first object. */
function useRefetchNoDataOnRefocus(
  isScreenFocused: boolean,
  isNoDataShown: boolean,
  refetch: () => unknown,
): void {
  const wasFocused = useRef(isScreenFocused)
  useEffect(() => {
    if (isScreenFocused && !wasFocused.current && isNoDataShown) void refetch()
    wasFocused.current = isScreenFocused
  }, [isScreenFocused, isNoDataShown, refetch])
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
