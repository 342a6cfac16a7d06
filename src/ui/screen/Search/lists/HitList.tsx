/*
 * Renders paged hits as a section list with pull to refresh, loading of further pages, and room
 * for the keyboard. The rows and the refresh state come from `list`, and `useNextPage` turns the
 * same object into the end-of-list handler and the footer for a failed page.
 */
import type { ReactElement, ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { FetchingMoreIndicator } from '@/ui/kit/FetchingMoreIndicator'
import type { PagedRows } from '@/ui/kit/list/getListState'
import { useNextPage } from '@/ui/kit/list/useNextPage'
import LumoSectionList from '@/ui/kit/LumoSectionList'
import { useKeyboardInset } from '@/ui/kit/scroll/keyboardInset'
import { SearchItemSeparator } from '../rows/SearchListItem'
import { SearchSkeleton } from './SearchSkeleton'

export type HitListProps<Hit> = {
  list: PagedRows<Hit>
  newUI: boolean
  renderHit: (hit: Hit, index: number) => ReactNode
  /** Above the rows, or above `empty`. */
  header?: ReactElement
  empty?: ReactElement
  testID: string
}

/** A category's paged rows. Unlike `PagedList`, it keeps its header and pull to refresh while it is empty. */
export function HitList<Hit extends { id: string }>({
  list,
  newUI,
  renderHit,
  header,
  empty,
  testID,
}: HitListProps<Hit>) {
  const { data, refetch, refetching, fetchingMore } = list
  const { onEndReached, failureFooter } = useNextPage(list)
  const keyboardInset = useKeyboardInset()
  // All rows share one section, so `index` is the position in the whole list and the first row
  // gets no separator. Without rows there must be no section at all: a section with empty data
  // would keep `ListEmptyComponent` from showing.
  return (
    <LumoSectionList<Hit>
      testID={testID}
      sections={data?.length ? [{ data }] : []}
      keyExtractor={({ id }) => id}
      renderItem={({ item, index }) => (
        <>
          {newUI && index > 0 && <SearchItemSeparator />}
          {renderHit(item, index)}
        </>
      )}
      ListHeaderComponent={header}
      ListEmptyComponent={empty}
      ListFooterComponent={
        <>
          {fetchingMore && (newUI ? <SearchSkeleton inline rowCount={2} /> : <FetchingMoreIndicator />)}
          {failureFooter}
          <View style={{ height: keyboardInset }} />
        </>
      }
      refreshing={refetching}
      onRefresh={() => void refetch()}
      onEndReachedThreshold={0.75}
      onEndReached={onEndReached}
      keyboardShouldPersistTaps={newUI ? 'always' : undefined}
      scrollIndicatorInsets={{ bottom: keyboardInset }}
      contentContainerStyle={data?.length ? undefined : styles.fill}
    />
  )
}

/**
 * Used only without rows: the content grows to the height of the list, so that `empty` can fill
 * the space.
 */
const styles = StyleSheet.create({ fill: { flexGrow: 1 } })
