/*
 * Loads the business's events page by page, groups them into one section per day and renders them
 * as a sectioned list. The current time enters twice: as the start of today, which decides the
 * section titles, and in each row, which formats its own relative time. A tap is tracked with the
 * row's place in the list before the detail screen opens with whatever values the event already
 * carries.
 */
import { useMemo } from 'react'
import { StyleSheet } from 'react-native'
import { useAnalytics } from '@/analytics/useAnalytics'
import { DSItemRow } from '@/design-system/row/DSItemRow'
import { SectionHeader } from '@/design-system/section/SectionHeader'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { detailHref } from '@/navigation/paths'
import { router } from '@/navigation/router'
import { useNavigationRouteOwner } from '@/navigation/useNavigationRouteOwner'
import { useNow } from '@/platform/useNow'
import { useToastOnError } from '@/transport/errors/useToastOnError'
import { useDisplayTimeZone } from '@/transport/http/useDisplayTimeZone'
import { EmptyComponent } from '@/ui/kit/EmptyComponent'
import { PagedList } from '@/ui/kit/PagedList'
import { recentActivityItemTypeForEvent } from '@/ui/screen/Charts/analytics/recentActivityItemTypeForEvent'
import { startOfDay, useIntl, ZonedDate } from '@wisp/intl'
import { formatRelativeTime } from './formatRelativeTime'
import { getNavigationTarget, type NavigationTarget } from './getNavigationTarget'
import { type ActivitySection, groupByDate } from './groupByDate'
import type { RecentActivityItem } from './RecentActivityItem'
import { recentActivityMessages as messages } from './recentActivityMessages'
import { RecentActivityPlaceholder } from './RecentActivityPlaceholder'
import { useRecentActivityData } from './useRecentActivityData'

/**
 * Passed to the data hook as the page size; the request carries it as its limit.
 */
const PAGE_SIZE = 20

/** The business's recent events, grouped by day. */
export function RecentActivityList() {
  const intl = useIntl()
  const timeZone = useDisplayTimeZone()
  const owner = useNavigationRouteOwner()
  const { track } = useAnalytics()
  const list = useRecentActivityData(PAGE_SIZE)
  useToastOnError(list.loading, list.error)
  // Reduced to a plain number that stays equal all day, so the memo below regroups when the day
  // changes and not whenever the clock ticks.
  const today = useNow((now) => Number(startOfDay(new ZonedDate(now, timeZone))))
  // Positions are taken after grouping, because grouping can reorder items. If a and c share a day
  // and b lies between them, the rows read a, c, b and c gets position 1, not 2.
  const { sections, positions } = useMemo(() => {
    const grouped = groupByDate(list.data ?? [], intl, timeZone, today)
    const ids = grouped.flatMap(({ data }) => data.map(({ id }) => id))
    return { sections: grouped, positions: new Map(ids.map((id, index) => [id, index])) }
  }, [list.data, intl, timeZone, today])

  const open = (item: RecentActivityItem, target: NavigationTarget) => {
    void track('recent_activity.item.tapped', {
      source: 'full_list',
      item_type: recentActivityItemTypeForEvent(item.eventType),
      position: positions.get(item.id) ?? 0,
    })
    // The detail params let the next screen show an amount or a name before it has loaded. Rows
    // without an object never get this handler; the check also narrows the type.
    if (item.objectId) router.push(detailHref(owner, target.objectType, item.objectId, item.detailParams))
  }

  return (
    <PagedList<RecentActivityItem, ActivitySection>
      list={list}
      variant="2026"
      sections={sections}
      stickySectionHeadersEnabled={false}
      keyExtractor={({ id }) => id}
      renderSectionHeader={({ section }) => <SectionHeader title={section.title} style={styles.inset} />}
      renderItem={({ item }) => {
        // A row can be pressed only if it has both an object id and a detail screen for its type.
        // An event such as customer.updated has an id but no target, so its row stays inert.
        const target = item.objectId ? getNavigationTarget(item.eventType) : null
        return (
          <ActivityRow
            item={item}
            timeZone={timeZone}
            onPress={target ? () => open(item, target) : undefined}
          />
        )
      }}
      loadingView={<RecentActivityPlaceholder />}
      emptyView={
        <EmptyComponent
          title={intl.formatMessage(messages.emptyTitle)}
          subtitle={intl.formatMessage(messages.emptySubtitle)}
        />
      }
    />
  )
}

type ActivityRowProps = {
  item: RecentActivityItem
  timeZone: string
  /**
   * Undefined for a row that opens nothing.
   */
  onPress: (() => void) | undefined
}

function ActivityRow({ item, timeZone, onPress }: ActivityRowProps) {
  const intl = useIntl()
  // Each row reads the clock itself, so "1 minute ago" can move on without the sections being
  // grouped again.
  const time = useNow((now) => formatRelativeTime(item.timestamp, intl, timeZone, now))
  return (
    <DSItemRow
      primary={item.title}
      secondary={item.subtitle ?? undefined}
      tertiary={time}
      showDivider={false}
      onPress={onPress}
      style={styles.inset}
    />
  )
}

/**
 * Shared by headers and rows, so that both have the same horizontal padding.
 */
const styles = StyleSheet.create({ inset: { paddingHorizontal: dsSizes.padding.spacing6 } })
