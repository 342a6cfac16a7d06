import type { ReactElement } from 'react'
import { type SectionListData, StyleSheet, View } from 'react-native'
import { DSItemSeparator } from '@/design-system/row/DSItemSeparator'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { FetchingMoreIndicator } from './FetchingMoreIndicator'
import { getListFace, type PagedRows } from './list/getListFace'
import { LoadingScreen } from './LoadingScreen'
import LumoSectionList, { type LumoSectionListProps } from './LumoSectionList'
import { MessageScreen } from './MessageScreen'

export type PagedListProps<Row, Section> = Omit<
  LumoSectionListProps<Row, Section>,
  'sections' | 'refreshing' | 'onRefresh' | 'onEndReached'
> & {
  /** The result of a paged query. */
  list: PagedRows<Row>
  /** Without them all rows stand in one. */
  sections?: readonly SectionListData<Row, Section>[]
  /** The 2026 list draws lines between its rows; classic rows bring their own. */
  variant?: 'classic' | '2026'
  /** The first page is on its way. */
  loadingFace?: ReactElement
  /** As a rule an `EmptyComponent`. */
  emptyFace: ReactElement
  /** What stands beside "Try again". */
  failed?: { title?: string; subtitle?: string; canRetry?: boolean }
  footerTestID?: string
}

/** The frame of every list that loads page by page: it shows its rows, or why there are none. */
export function PagedList<Row, Section = object>({
  list,
  sections,
  variant = 'classic',
  loadingFace = <LoadingScreen />,
  emptyFace,
  failed: { canRetry = true, ...failure } = {},
  footerTestID,
  ...props
}: PagedListProps<Row, Section>) {
  const { data, loading, refetch, refetching, fetchMore, fetchingMore } = list
  const reload = () => void refetch()
  switch (getListFace(list)) {
    case 'loading':
      return loadingFace
    case 'failed':
      return <MessageScreen type="error" {...failure} onActionPressed={canRetry ? reload : undefined} />
    case 'empty':
      return emptyFace
    case 'rows':
      return (
        <LumoSectionList<Row, Section>
          showScrollShadow
          onEndReachedThreshold={0.75}
          ItemSeparatorComponent={variant === '2026' ? Separator2026 : undefined}
          ListFooterComponent={fetchingMore ? <FetchingMoreIndicator testID={footerTestID} /> : undefined}
          {...props}
          sections={sections ?? [{ data: data ?? [] } as unknown as SectionListData<Row, Section>]}
          refreshing={refetching}
          onRefresh={reload}
          // While the list loads it takes no further page, and a scroll view tells of its end only once.
          onEndReached={fetchMore && !fetchingMore && !loading ? () => void fetchMore() : undefined}
        />
      )
    default:
      return null
  }
}

const Separator2026 = () => (
  <View style={styles.separator}>
    <DSItemSeparator />
  </View>
)

const { spacing5, spacing6 } = dsSizes.padding

// The line begins and ends where the texts of the rows do.
const styles = StyleSheet.create({ separator: { paddingHorizontal: spacing6 - spacing5 } })
