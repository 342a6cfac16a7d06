import { type ReactElement, type ReactNode, useState } from 'react'
import { type ScrollViewProps, StyleSheet, View } from 'react-native'
import { useToastOnError } from '@/transport/errors/useToastOnError'
import { FetchingMoreIndicator } from '@/ui/kit/FetchingMoreIndicator'
import type { PagedRows } from '@/ui/kit/list/getListFace'
import LumoSectionList from '@/ui/kit/LumoSectionList'
import { SearchItemSeparator } from '../rows/SearchListItem'
import { useKeyboardInset } from './keyboardInset'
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
  const paging = useNextPage(list)
  const keyboardInset = useKeyboardInset()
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
          <View style={{ height: keyboardInset }} />
        </>
      }
      refreshing={refetching}
      onRefresh={() => void refetch()}
      onEndReachedThreshold={0.75}
      {...paging}
      keyboardShouldPersistTaps={newUI ? 'always' : undefined}
      scrollIndicatorInsets={{ bottom: keyboardInset }}
      contentContainerStyle={data?.length ? undefined : styles.fill}
    />
  )
}

/** How close to the end, in points, a scroll retries a failed page. */
const retryDistance = 50

/**
 * Loads the next page near the end. After a failure `onEndReached` is of no use: the loading footer moves the end in
 * and out of its threshold, which retries in a loop, and a short list never leaves the threshold, which never retries.
 */
function useNextPage({ data, loading, fetchMore, fetchingMore }: PagedRows<unknown>) {
  const [failure, setFailure] = useState<{ rows: typeof data; error: unknown }>()
  const error = failure && failure.rows === data ? failure.error : undefined
  useToastOnError(false, error)
  // No handler while loading: the list fires `onEndReached` only once, and no page can be fetched now.
  if (!fetchMore || fetchingMore || loading) return {}

  const load = async () => {
    const cause = await fetchMore()
    if (cause) setFailure({ rows: data, error: cause })
  }
  if (!error) return { onEndReached: () => void load() }
  const onScroll: ScrollViewProps['onScroll'] = ({ nativeEvent }) => {
    const { contentSize, contentOffset, layoutMeasurement } = nativeEvent
    if (contentSize.height - contentOffset.y - layoutMeasurement.height < retryDistance) void load()
  }
  return { onScroll }
}

const styles = StyleSheet.create({ fill: { flexGrow: 1 } })
