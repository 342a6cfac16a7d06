import { type ReactElement, useContext } from 'react'
import { type SectionListData, StyleSheet, View } from 'react-native'
import { DSItemSeparator } from '@/design-system/row/DSItemSeparator'
import { useReturn } from '@/navigation/useReturn'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { FetchingMoreIndicator } from './FetchingMoreIndicator'
import { FilterRenewalContext } from './list/FilterRenewalContext'
import { getListState, type PagedRows } from './list/getListState'
import { useNextPage } from './list/useNextPage'
import { LoadingScreen } from './LoadingScreen'
import LumoSectionList, { type LumoSectionListProps } from './LumoSectionList'
import { MessageScreen } from './MessageScreen'

export type PagedListProps<Row, Section> = Omit<
  LumoSectionListProps<Row, Section>,
  'sections' | 'refreshing' | 'onRefresh' | 'onEndReached'
> & {
  /** The result of a paged query. */
  list: PagedRows<Row>
  /** Defaults to a single section with all rows. */
  sections?: readonly SectionListData<Row, Section>[]
  /** The 2026 list renders separators between its rows; classic rows have their own. */
  variant?: 'classic' | '2026'
  /** Shown while the first page loads. */
  loadingView?: ReactElement
  /** Usually an `EmptyComponent`. */
  emptyView: ReactElement
  /** The error view's texts. */
  failed?: { title?: string; subtitle?: string }
  footerTestID?: string
}

/** The wrapper for every paginated list: shows its rows, or its loading, empty or error state. */
export function PagedList<Row, Section = object>({
  list,
  sections,
  variant = 'classic',
  loadingView = <LoadingScreen />,
  emptyView,
  failed,
  footerTestID,
  ...props
}: PagedListProps<Row, Section>) {
  const { data, refetch, refetching, fetchingMore } = list
  const { onEndReached, failureFooter } = useNextPage(list)
  const renewFilters = useContext(FilterRenewalContext)
  const reload = () => {
    if (!renewFilters()) void refetch()
  }
  useReturn(() => void renewFilters(true))
  switch (getListState(list)) {
    case 'loading':
      return loadingView
    case 'failed':
      return <MessageScreen type="error" {...failed} onActionPressed={reload} />
    case 'empty':
      return emptyView
    case 'rows':
      return (
        <LumoSectionList<Row, Section>
          showScrollShadow
          onEndReachedThreshold={0.75}
          ItemSeparatorComponent={variant === '2026' ? Separator2026 : undefined}
          ListFooterComponent={fetchingMore ? <FetchingMoreIndicator testID={footerTestID} /> : failureFooter}
          {...props}
          sections={sections ?? [{ data: data ?? [] } as unknown as SectionListData<Row, Section>]}
          refreshing={refetching}
          onRefresh={reload}
          onEndReached={onEndReached}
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

// Aligns the separator with the rows' texts.
const styles = StyleSheet.create({ separator: { paddingHorizontal: spacing6 - spacing5 } })
