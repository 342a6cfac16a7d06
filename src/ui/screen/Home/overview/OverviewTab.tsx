import { useIntl } from '@wisp/intl'
import { useState } from 'react'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { SectionHeader } from '@/design-system/section/SectionHeader'
import { useSemanticColors } from '@/design-system/theme/useSemanticColors'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { router } from '@/navigation/router'
import { useDSNativeBottomSheet } from '@/session/access/useNewUI'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { ROOT_TAB_CONTENT_HORIZONTAL_PADDING } from '@/shell/headers/rootTabHeaderSizes'
import LumoScrollView from '@/ui/kit/LumoScrollView'
import type { ChartTypeId } from '@/ui/screen/Charts/kinds/ChartTypeId'
import { useAccountPreferencesReady } from '@/ui/screen/Charts/preferences/useTimeControls'
import { HomePerformanceControls2026 } from '@/ui/screen/Charts/timeControls/HomePerformanceControls2026'
import { useReportPeriod } from '@/ui/screen/Charts/timeControls/useReportPeriod'
import { FeedbackPrompt2026 } from '@/ui/screen/Feedback/FeedbackPrompt2026'
import { useAutomaticSpotlightTour } from '@/ui/screen/SpotlightTour/useAutomaticSpotlightTour'
import { AccountStatusBanner2026 } from '../accountStatus/AccountStatusBanner2026'
import { EditReports2026 } from '../editReports/EditReports2026'
import { messages } from '../homeMessages'
import { HOME_REPORTS_ROUTE, type ReportDetailEntrySource } from '../homeReportsRoute'
import { useHomeClock } from '../refresh/useHomeClock'
import { useHomePullToRefresh } from '../refresh/useHomePullToRefresh'
import { useRefetchAfterUpdate } from '../refresh/useRefetchAfterUpdate'
import { HomeBusinessSummary2026 } from '../summary/HomeBusinessSummary2026'
import { ReportCards } from './ReportCards'

const openReport = (report: ChartTypeId, entrySource: ReportDetailEntrySource) =>
  router.push({ pathname: HOME_REPORTS_ROUTE, params: { report, entrySource } })

/** How the business is doing: today, then each report over a period of the person's choice. */
export function OverviewTab({ screenFocused }: { screenFocused: boolean }) {
  const { token } = useCurrentAccount()
  const isReady = useAccountPreferencesReady(token)
  const { currentDate, clockDate, onRefresh, refreshing, refreshToken, syncCurrentDate } =
    useHomePullToRefresh()
  const refetch = useRefetchAfterUpdate()
  const period = useReportPeriod(currentDate)
  useHomeClock({ focused: screenFocused, syncCurrentDate, refetch })
  useAutomaticSpotlightTour({ ready: isReady, focused: screenFocused })

  return (
    <LumoScrollView
      contentContainerStyle={styles.content}
      refreshing={refreshing}
      onRefresh={() => void onRefresh([refetch])}
    >
      <View style={styles.top}>
        <AccountStatusBanner2026 />
        <HomeBusinessSummary2026
          currentDate={currentDate}
          clockDate={clockDate}
          onOpenReport={(report) => openReport(report, 'business_summary')}
          onRetry={() => void onRefresh([refetch])}
        />
      </View>
      {isReady && (
        <View>
          <ReportsHeader />
          <HomePerformanceControls2026 period={period} surface="overview" />
          <ReportCards
            period={period}
            refreshToken={refreshToken}
            screenFocused={screenFocused}
            onOpenReport={(report) => openReport(report, 'performance_report_card')}
          />
        </View>
      )}
      <FeedbackPrompt2026 surface="home" screen="new_ui_home" />
    </LumoScrollView>
  )
}

function ReportsHeader() {
  const intl = useIntl()
  const { text } = useSemanticColors()
  const isNativeSheet = useDSNativeBottomSheet()
  const [isEditing, setEditing] = useState(false)
  return (
    <>
      <SectionHeader
        title={intl.formatMessage(messages.reports)}
        style={styles.header}
        rightSlot={
          <Pressable
            role="button"
            hitSlop={12}
            onPress={() => setEditing(true)}
            style={({ pressed }) => pressed && styles.pressed}
          >
            <Text style={[TYPOGRAPHY.bodyMediumEmphasized, { color: text.active }]}>
              {intl.formatMessage(messages.edit)}
            </Text>
          </Pressable>
        }
      />
      <EditReports2026
        visible={isEditing}
        onClose={() => setEditing(false)}
        dsNativeBottomSheetEnabled={isNativeSheet}
      />
    </>
  )
}

const { padding } = dsSizes

const styles = StyleSheet.create({
  content: { paddingTop: padding.spacing3, paddingBottom: padding.spacing7 },
  top: { paddingHorizontal: ROOT_TAB_CONTENT_HORIZONTAL_PADDING, gap: padding.spacing5 },
  header: { paddingHorizontal: ROOT_TAB_CONTENT_HORIZONTAL_PADDING, paddingTop: padding.spacing8 },
  pressed: { opacity: 0.7 },
})
