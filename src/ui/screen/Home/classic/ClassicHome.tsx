/*
 * Builds the classic home as one list: banner, daily summary, charts header, filter bar, the
 * included charts and a feedback prompt. The filter and the unit come from stored preferences, and
 * changes are written back there rather than held in local state. The current date from the
 * pull-to-refresh hook feeds both the summary and the charts, so they describe the same moment.
 * The list mounts only once the preferences are ready, which lets its hooks start with the stored
 * values.
 */
import { useRef } from 'react'
import { StyleSheet } from 'react-native'
import { useAnalytics } from '@/analytics/useAnalytics'
import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import { setChartsFilter, setChartsUnitForFilter } from '@/charts/preferences/changeTimeControls'
import { useIncludedCharts } from '@/charts/preferences/useIncludedCharts'
import {
  useAccountPreferencesReady,
  useChartsUnitForFilter,
  useClassicChartsFilter,
} from '@/charts/preferences/useTimeControls'
import { allUnits, type ChartFilterId } from '@/charts/time/chartTime'
import { displayNameForUnit } from '@/charts/time/chartUnits'
import { getChartConfig } from '@/charts/time/getChartConfig'
import { getExactUnits } from '@/charts/time/reportIntervals'
import { spacing } from '@/design-system/theme/spacing'
import { AppLogger } from '@/observability/AppLogger'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import type { LumoBottomSheetHandle } from '@/ui/kit/LumoBottomSheet'
import LumoFlatList from '@/ui/kit/LumoFlatList'
import { SelectBottomSheet } from '@/ui/kit/SelectBottomSheet'
import { useChartRefreshAnalytics } from '@/ui/screen/Charts/analytics/useChartRefreshAnalytics'
import { ChartView } from '@/ui/screen/Charts/classic/ChartView'
import { FeedbackPrompt } from '@/ui/screen/Feedback/FeedbackPrompt'
import { useIntl, ZonedDate } from '@wisp/intl'
import { AccountStatusBanner } from '../accountStatus/AccountStatusBanner'
import { DailySummaryComponent } from '../dailySummary/DailySummaryComponent'
import { useDailySummaryData } from '../dailySummary/useDailySummaryData'
import { messages } from '../homeMessages'
import { OldFiguresNotice } from '../refresh/OldFiguresNotice'
import { useHomeClock } from '../refresh/useHomeClock'
import { useHomePullToRefresh } from '../refresh/useHomePullToRefresh'
import { useRefetchAfterUpdate } from '../refresh/useRefetchAfterUpdate'
import { ChartFilterBar } from './ChartFilterBar'
import { ChartsHeader } from './ChartsHeader'

/**
 * The fixed rows in screen order. `as const` keeps their literal names, from which `HomeItem` is
 * derived.
 */
const top = ['account-status-banner', 'daily-summary', 'reports-header', 'chart-filter-bar'] as const

/**
 * Items double as list keys, so a chart type must not share a name with a fixed row.
 */
type HomeItem = (typeof top)[number] | ChartTypeId | 'feedback-prompt'

/**
 * The list wants positions in its data. An index in `top` is valid there only because `top` is
 * spread first; here it is 3.
 */
const stickyItems = [top.indexOf('chart-filter-bar')]

const logFailure = (error: unknown) => AppLogger.error('[Charts] Failed to store the time controls', error)

type Props = { isScreenFocused: boolean }

/** The home of the classic look. */
export function ClassicHome(props: Props) {
  const { token } = useCurrentAccount()
  // Waits for the stored preferences: loading them later would be tracked as a change of period.
  return useAccountPreferencesReady(token) ? <ClassicHomeList {...props} /> : null
}

function ClassicHomeList({ isScreenFocused }: Props) {
  const intl = useIntl()
  const analytics = useAnalytics()
  const { created } = useCurrentAccount()
  const filter = useClassicChartsFilter()
  const requestedUnit = useChartsUnitForFilter(filter)
  const charts = useIncludedCharts()
  const { currentDate, onRefresh, refreshing, refreshToken, syncCurrentDate } = useHomePullToRefresh({
    kind: 'classic',
    filter,
  })
  // Shared by the home clock and pull-to-refresh, so both reload through the same function.
  const refetch = useRefetchAfterUpdate()
  useHomeClock({ focused: isScreenFocused, syncCurrentDate, refetch })
  const summary = useDailySummaryData(currentDate)
  const units = useRef<LumoBottomSheetHandle>(null)
  // `created` is in seconds, hence the factor of 1000. The earliest date uses the time zone of
  // `currentDate`, so both ends of the period are in the same zone.
  const period = {
    selectedFilter: filter,
    endDate: currentDate,
    earliestDate: new ZonedDate(created * 1000, currentDate.timeZone),
  }
  // The requested unit is only a wish: the charts, the analytics and the picker all use the `unit`
  // returned here, and the picker offers just `allowedUnits`.
  const { unit, allowedUnits } = getChartConfig({
    ...period,
    requestedUnit,
    supportedUnits: getExactUnits(period),
  })
  const onRequestStart = useChartRefreshAnalytics({
    analytics,
    dateRange: filter,
    unit,
    charts,
    surface: 'overview',
    refreshToken,
    screenFocused: isScreenFocused,
  })

  // The new filter arrives through `useClassicChartsFilter` once it is stored, so nothing is set
  // here. A failed write is logged.
  const selectFilter = (selected: ChartFilterId) => {
    // Pressing the selected chip opens the unit picker.
    if (selected === filter) units.current?.present()
    else setChartsFilter(selected).catch(logFailure)
  }

  const drawItem = (item: HomeItem) => {
    switch (item) {
      case 'account-status-banner':
        return <AccountStatusBanner />
      case 'daily-summary':
        return (
          <>
            <OldFiguresNotice style={styles.notice} />
            <DailySummaryComponent {...summary} />
          </>
        )
      case 'reports-header':
        return <ChartsHeader />
      case 'chart-filter-bar':
        return <ChartFilterBar selectedFilter={filter} onFilterSelected={selectFilter} />
      case 'feedback-prompt':
        return <FeedbackPrompt surface="home" />
      // After the named cases only chart types remain, which is what lets `item` be passed as
      // `chartType`. A new fixed row without its own case would fail to compile here. `position`
      // counts among the charts, not among all rows.
      default:
        return (
          <ChartView
            chartType={item}
            filter={filter}
            unit={unit}
            currentDate={currentDate}
            position={charts.indexOf(item)}
            charts={charts}
            refreshToken={refreshToken}
            screenFocused={isScreenFocused}
            onRequestStart={onRequestStart}
          />
        )
    }
  }

  return (
    <>
      <LumoFlatList<HomeItem>
        data={[...top, ...charts, 'feedback-prompt']}
        keyExtractor={(item) => item}
        renderItem={({ item }) => drawItem(item)}
        stickyHeaderIndices={stickyItems}
        // For the feedback sheet: by default, the first tap on its button would only close the keyboard.
        keyboardShouldPersistTaps="handled"
        refreshing={refreshing}
        onRefresh={() => void onRefresh([refetch])}
      />
      <SelectBottomSheet
        ref={units}
        title={intl.formatMessage(messages.interval)}
        minHeight={0}
        selectedId={unit}
        groups={[
          {
            key: 'units',
            items: allowedUnits.map((id) => ({ id, title: intl.formatMessage(displayNameForUnit(id)) })),
          },
        ]}
        onSelect={(id) => {
          // Only an id found in `allUnits` is stored; another one is ignored. The unit is saved
          // for the current filter, the same key it is read with above.
          const selected = allUnits.find((known) => known === id)
          if (selected) setChartsUnitForFilter(selected, filter).catch(logFailure)
        }}
      />
    </>
  )
}

const styles = StyleSheet.create({ notice: { paddingHorizontal: spacing(2), paddingBottom: spacing(2) } })
