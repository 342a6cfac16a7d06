/*
 * Shows the records behind a chart as a paged list, under a title that suits the chart. The chart
 * type and the report period go into one list hook, whose result feeds both the error toast and
 * the list. A message replaces the list when customer rankings are blocked or when the chart type
 * has no kind of list. A tap on a row is tracked first and then opens the row's destination.
 */
import { useFocusEffect, useNavigation } from 'expo-router'
import { useCallback, useLayoutEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import { useAnalytics } from '@/analytics/useAnalytics'
import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import { Surface } from '@/design-system/classic/Surface'
import { FlatListRow } from '@/design-system/section/FlatListRow'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { useToastOnError } from '@/transport/errors/useToastOnError'
import { MessageScreen } from '@/ui/kit/MessageScreen'
import { PagedList } from '@/ui/kit/PagedList'
import {
  trackReportDetailFullListViewed,
  trackReportDetailListItemTapped,
} from '@/ui/screen/Charts/analytics/chartEvents'
import { useReportPeriod } from '@/ui/screen/Charts/timeControls/useReportPeriod'
import { currentTime, dateToUnixTimestamp, useIntl } from '@wisp/intl'
import { getChartListItemAnalyticsType } from './ChartListItem'
import { getChartListKind } from './chartListKinds'
import { chartListMessages as messages } from './chartListMessages'
import { getHeaderMessage } from './getHeaderMessage'
import { useChartList } from './useChartList'
import { useCustomerRankingsBlocked } from './useCustomerRankingsBlocked'
import { useOpenChartListDestination } from './useOpenChartListDestination'

export function ChartFullList({ chartType }: { chartType: ChartTypeId }) {
  const intl = useIntl()
  const analytics = useAnalytics()
  const open = useOpenChartListDestination()
  const list = useChartList(chartType, useOpenPeriod())
  const isBlocked = useCustomerRankingsBlocked(chartType)
  useToastOnError(list.loading, list.error)
  useTitle(intl.formatMessage(getHeaderMessage(chartType) ?? undefined))
  // Counts a view each time the screen gains focus, not just on mount. Without useCallback the
  // effect would run again after every render and count extra views.
  useFocusEffect(
    useCallback(() => trackReportDetailFullListViewed(analytics, chartType), [analytics, chartType]),
  )

  const kind = getChartListKind(chartType)
  // These are the kinds that getChartListCreatedRange filters by period. Keep the two in step, or
  // the empty text would mention a period that the list ignores.
  const isOfPeriod = kind === 'payments' || kind === 'disputes' || kind === 'newCustomers'
  const emptyText = intl.formatMessage(isOfPeriod ? messages.noActivityInPeriod : messages.noDataAvailable)
  return (
    <Surface style={styles.screen}>
      {isBlocked ? (
        <MessageScreen subtitle={intl.formatMessage(messages.testModeUnavailable)} />
      ) : kind === null ? (
        <MessageScreen title={intl.formatMessage(messages.headers.comingSoon)} />
      ) : (
        <PagedList
          list={list}
          keyExtractor={({ id }) => id}
          renderItem={({ item, index }) => (
            <FlatListRow
              primaryText={item.primaryText}
              secondaryText={item.secondaryText}
              tertiaryText={item.tertiaryText ?? ''}
              separatorLeftInset={dsSizes.padding.spacing6}
              onPress={() => {
                // The type can differ from the screen that opens: a subscription row may lead to a
                // customer and is still tracked as 'subscription'. The index starts at 0.
                const type = getChartListItemAnalyticsType(item)
                trackReportDetailListItemTapped(analytics, chartType, type, 'full_list', index)
                open(item.destination)
              }}
            />
          )}
          emptyView={<MessageScreen title={emptyText} />}
        />
      )}
    </Surface>
  )
}

/** The reports' period. Unless it is a custom range it has no end, so that a refresh finds newer records. */
function useOpenPeriod() {
  const { timezone } = useCurrentAccount()
  // The time is taken once, on the first render, so that the period does not move with each later
  // render.
  const [now] = useState(() => currentTime(timezone))
  const { filter, config } = useReportPeriod(now)
  const { start, end } = config.primaryDates
  return {
    gte: dateToUnixTimestamp(start),
    ...(filter === 'custom' && { lte: dateToUnixTimestamp(end) }),
  }
}

function useTitle(title: string): void {
  const navigation = useNavigation()
  // A layout effect sets the title before the new content is painted, and again only when the
  // title or the navigation object changes.
  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title])
}

const styles = StyleSheet.create({ screen: { flex: 1 } })
