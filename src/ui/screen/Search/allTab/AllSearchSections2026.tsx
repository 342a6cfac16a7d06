/*
 * Draws the 2026 look of the first tab as one of three lists. Blank text gives a grid of category
 * tiles, other text gives sections of hits, and either falls back to an empty message when it has
 * nothing. The lists share scroll settings computed up front from the top inset, the keyboard and
 * the tab bar. Tiles call `onFacetPress` and section links call `onViewAll`, both with an object
 * type, while hits receive the analytics context held in the remaining props.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Analytics } from '@/analytics/useAnalytics'
import { useRowStacking } from '@/design-system/row/rowLayout'
import { DSSectionHeader } from '@/design-system/section/DSSectionHeader'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { useFloatingTabBarInset } from '@/navigation/tabs/useFloatingTabBarInset'
import { EmptyComponent } from '@/ui/kit/EmptyComponent'
import LumoFlatList from '@/ui/kit/LumoFlatList'
import LumoSectionList from '@/ui/kit/LumoSectionList'
import { ViewAll } from '@/ui/kit/ViewAll'
import { FeedbackPrompt2026 } from '@/ui/screen/Feedback/FeedbackPrompt2026'
import type { SearchHit } from '../SearchHit'
import { useIntl } from '@wisp/intl'
import { SearchItemSeparator } from '../rows/SearchListItem'
import { messages } from '../searchMessages'
import { searchCategoryIcon } from '../searchObjectMetadata'
import { AllSearchResult } from './AllSearchResult'
import { SearchCategoryTile2026 } from './SearchCategoryTile2026'
import type { CategoryTile, ResultSection } from './sections'

type AllSearchSections2026Props = {
  /** The tiles, shown while `query` is blank. */
  facets: readonly CategoryTile[]
  sections: readonly ResultSection[]
  refreshing: boolean
  onRefresh: () => void
  onFacetPress: (objectType: string) => void
  onViewAll: (objectType: string) => void
  keyboardBottomInset: number
  query: string
  analytics: Analytics
  /**
   * Content starts below this height, and the refresh spinner is moved down by it.
   */
  contentInsetTop?: number
  showFeedbackPrompt?: boolean
  surface: string
  activeFilterIds: readonly string[]
}

export function AllSearchSections2026({
  facets,
  sections,
  refreshing,
  onRefresh,
  onFacetPress,
  onViewAll,
  keyboardBottomInset,
  contentInsetTop = 0,
  showFeedbackPrompt = false,
  ...row
}: AllSearchSections2026Props) {
  const intl = useIntl()
  const top = contentInsetTop + padding.spacing2
  const bottom = keyboardBottomInset + padding.spacing5
  // The hook in here, like the one after it, has to run before the early returns so that the hook
  // order holds. `always` lets a tap reach a row while the keyboard is open.
  const scrolling = {
    refreshing,
    onRefresh,
    progressViewOffset: contentInsetTop,
    keyboardShouldPersistTaps: 'always',
    scrollIndicatorInsets: { top, bottom: useFloatingTabBarInset() + bottom },
  } as const
  // At large text sizes, half the width would break a title in the middle of a word.
  const columns = useRowStacking().stackAccessories ? 1 : 2
  // Spaces alone still count as blank and show the tiles.
  const isQuery = row.query.trim() !== ''

  if ((isQuery ? sections : facets).length === 0) {
    // The key sets this list apart from the tile list, so React mounts a new one instead of
    // carrying over its state.
    return (
      <LumoFlatList
        {...scrolling}
        key="empty"
        data={[]}
        renderItem={null}
        contentContainerStyle={{ flexGrow: 1, paddingTop: top, paddingBottom: bottom }}
        ListEmptyComponent={
          <EmptyComponent
            title={intl.formatMessage(messages.emptyStateHeading)}
            subtitle={intl.formatMessage(messages.allTab.emptyStateMessage)}
          />
        }
      />
    )
  }

  if (!isQuery) {
    // Cuts the tiles into rows: 5 tiles in 2 columns start rows at 0, 2 and 4, and the last row
    // holds one tile. With 1 column each tile gets its own row.
    const rows = facets.flatMap((_, index) =>
      index % columns === 0 ? [facets.slice(index, index + columns)] : [],
    )
    // `initialNumToRender` covers all rows, so the whole grid comes in the first pass.
    return (
      <LumoFlatList
        {...scrolling}
        testID="search-results-scroll"
        data={rows}
        initialNumToRender={rows.length}
        keyExtractor={(tiles) => tiles.map(({ id }) => id).join(':')}
        renderItem={({ item, index }) => (
          <TileRow tiles={item} index={index} columns={columns} onPress={onFacetPress} />
        )}
        ItemSeparatorComponent={RowGap}
        ListFooterComponent={
          showFeedbackPrompt ? <FeedbackPrompt2026 surface="search" screen="search_all" /> : null
        }
        contentContainerStyle={{ paddingTop: top + gap, paddingBottom: bottom }}
      />
    )
  }

  // `offset` counts the hits above a section: sizes 3, 2 and 4 give 0, 3 and 5. Added to a row's
  // index it gives the position across all sections. An offset of 0 also marks the first heading,
  // which relies on the first section having hits.
  const placed = sections.map((section, index) => ({
    ...section,
    key: section.id,
    offset: sections.slice(0, index).reduce((count, { data }) => count + data.length, 0),
  }))
  return (
    <LumoSectionList<SearchHit, (typeof placed)[number]>
      {...scrolling}
      testID="search-results-scroll"
      sections={placed}
      stickySectionHeadersEnabled={false}
      keyExtractor={({ id }) => id}
      renderSectionHeader={({ section }) => (
        <SectionHeading section={section} isFirst={section.offset === 0} onViewAll={onViewAll} />
      )}
      renderItem={({ item, index, section }) => (
        <SearchResultWithTopSeparator>
          <AllSearchResult
            {...row}
            item={item}
            variant="2026"
            index={section.offset + index}
            tab={section.tabKey ?? 'other'}
            onPress={onFacetPress}
          />
        </SearchResultWithTopSeparator>
      )}
      ListFooterComponent={<View style={{ height: bottom }} />}
      contentContainerStyle={{ paddingTop: top }}
    />
  )
}

type TileRowProps = {
  tiles: readonly CategoryTile[]
  index: number
  /**
   * How many tiles a full row holds, which tells a short row that it needs a spacer.
   */
  columns: number
  onPress: (objectType: string) => void
}

function TileRow({ tiles, index, columns, onPress }: TileRowProps) {
  // The spacer takes the free column, so a lone last tile keeps half the width instead of
  // stretching across.
  return (
    <View testID={`search-category-row-${index}`} style={styles.tileRow}>
      {tiles.map(({ tabKey, title, object }) => (
        <View key={tabKey} testID={`search-category-cell-${tabKey}`} style={styles.cell}>
          <SearchCategoryTile2026
            testID={`search-facet-${tabKey}`}
            title={title}
            icon={searchCategoryIcon(tabKey)}
            onPress={() => onPress(object)}
            style={styles.tile}
          />
        </View>
      ))}
      {tiles.length < columns && <View testID="search-category-grid-spacer" style={styles.cell} />}
    </View>
  )
}

const RowGap = () => <View style={styles.rowGap} />

type SectionHeadingProps = {
  section: ResultSection
  isFirst: boolean
  onViewAll: (objectType: string) => void
}

function SectionHeading({ section, isFirst, onViewAll }: SectionHeadingProps) {
  const { id, tabKey, object, title, count, hasMoreResults } = section
  const testID = `search-results-section-${id}`
  // The link needs both a `tabKey` and results beyond those shown. Headings after the first get a
  // margin to part them from the hits above.
  return (
    <View testID={testID} style={!isFirst && styles.laterSection}>
      <DSSectionHeader
        title={title}
        count={count}
        emphasizeCount
        rightSlot={
          tabKey &&
          hasMoreResults && (
            <ViewAll
              variant="2026"
              testID={`${testID}-view-all`}
              accessibilitySection={title}
              onPress={() => onViewAll(object)}
            />
          )
        }
      />
    </View>
  )
}

const SearchResultItemSeparator = () => <SearchItemSeparator testID="search-result-top-separator" />

/**
 * The line goes above each hit, so the first one is also parted from its heading.
 */
const SearchResultWithTopSeparator = ({ children }: { children: ReactNode }) => (
  <>
    <SearchResultItemSeparator />
    {children}
  </>
)

/**
 * The components above can read these constants because they run only after the module has loaded.
 * `styles` is built at load time, so it must stay below both.
 */
const { padding } = dsSizes
const gap = padding.spacing3

/**
 * Cells share the row's width equally, and a tile grows to fill its cell, so tiles in one row
 * match in height.
 */
const styles = StyleSheet.create({
  tileRow: { flexDirection: 'row', gap, paddingHorizontal: padding.spacing6 },
  cell: { flex: 1 },
  tile: { flexGrow: 1 },
  rowGap: { height: gap },
  laterSection: { marginTop: padding.spacing5 },
})
