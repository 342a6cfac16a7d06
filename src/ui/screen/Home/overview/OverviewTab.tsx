/*
 * Lays out the home as one scroll view: account notices and today's summary first, then the
 * reports, then a feedback prompt. useHomePullToRefresh owns the dates and the refresh token,
 * which flow down to the summary and the reports. useHomeClock is given its syncCurrentDate, along
 * with the same refetch that a pull runs as its task. The reports mount only once the account's
 * preferences are ready.
 */
import { useDeferredValue } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import { useAccountPreferencesReady } from '@/charts/preferences/useTimeControls'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { router } from '@/navigation/router'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { ROOT_TAB_CONTENT_HORIZONTAL_PADDING } from '@/ui/headers/rootTabHeaderSizes'
import LumoScrollView from '@/ui/kit/LumoScrollView'
import { useRevealInScroll } from '@/ui/kit/scroll/useRevealInScroll'
import { FeedbackPrompt2026 } from '@/ui/screen/Feedback/FeedbackPrompt2026'
import { useAutomaticSpotlightTour } from '@/ui/screen/SpotlightTour/useAutomaticSpotlightTour'
import { AccountStatusBanner2026 } from '../accountStatus/AccountStatusBanner2026'
import { HOME_REPORTS_ROUTE, type ReportDetailEntrySource } from '../homeReportsRoute'
import { OldFiguresNotice } from '../refresh/OldFiguresNotice'
import { useHomeClock } from '../refresh/useHomeClock'
import { useHomePullToRefresh } from '../refresh/useHomePullToRefresh'
import { useRefetchAfterUpdate } from '../refresh/useRefetchAfterUpdate'
import { HomeBusinessSummary2026 } from '../summary/HomeBusinessSummary2026'
import { ReportsSection } from './ReportsSection'

/**
 * The entry source travels in the route params, which tells a report opened from the summary from
 * one opened from its card.
 */
const openReport = (report: ChartTypeId, entrySource: ReportDetailEntrySource) =>
  router.push({ pathname: HOME_REPORTS_ROUTE, params: { report, entrySource } })

/** The 2026 home: today's summary, then each report over the selected period. */
export function OverviewTab({ screenFocused }: { screenFocused: boolean }) {
  const { token } = useCurrentAccount()
  const isReady = useAccountPreferencesReady(token)
  // Deferred, so that today's summary renders and starts its requests before the reports do. The reports unmount
  // immediately when the preferences are cleared; otherwise they would briefly show the default period.
  const hasReports = useDeferredValue(isReady, false) && isReady
  // The two dates can differ: clockDate follows each sync, while currentDate may stay behind
  // within a day so that the reports keep their period. The token changes with a refresh and is
  // passed on to the report rows.
  const { currentDate, clockDate, onRefresh, refreshing, refreshToken, syncCurrentDate } =
    useHomePullToRefresh()
  const refetch = useRefetchAfterUpdate()
  useHomeClock({ focused: screenFocused, syncCurrentDate, refetch })
  // scrollRef and startRef belong together: one goes on the scroll view, the other on its first
  // child. `reveal` is handed down so that a card can be scrolled into sight.
  const { scrollRef, startRef, reveal } = useRevealInScroll()
  useAutomaticSpotlightTour({ ready: isReady, focused: screenFocused })

  // A pull and the summary's retry both go through onRefresh with the same task, so a retry during
  // a pull joins the running refresh instead of starting a second one.
  return (
    <LumoScrollView
      scrollRef={scrollRef}
      contentContainerStyle={styles.content}
      refreshing={refreshing}
      onRefresh={() => void onRefresh([refetch])}
    >
      <View ref={startRef} collapsable={false} style={styles.top}>
        <AccountStatusBanner2026 />
        <OldFiguresNotice />
        <HomeBusinessSummary2026
          currentDate={currentDate}
          clockDate={clockDate}
          onOpenReport={(report) => openReport(report, 'business_summary')}
          onRetry={() => void onRefresh([refetch])}
        />
      </View>
      {hasReports && (
        <ReportsSection
          currentDate={currentDate}
          refreshToken={refreshToken}
          screenFocused={screenFocused}
          onOpenReport={(report) => openReport(report, 'performance_report_card')}
          reveal={reveal}
        />
      )}
      <FeedbackPrompt2026 surface="home" screen="new_ui_home" />
    </LumoScrollView>
  )
}

const { padding } = dsSizes

/**
 * The scroll content has no side padding of its own. The top block adds it here, and the reports'
 * header and cards add the same constant themselves.
 */
const styles = StyleSheet.create({
  content: { paddingTop: padding.spacing3, paddingBottom: padding.spacing7 },
  top: { paddingHorizontal: ROOT_TAB_CONTENT_HORIZONTAL_PADDING, gap: padding.spacing5 },
})
