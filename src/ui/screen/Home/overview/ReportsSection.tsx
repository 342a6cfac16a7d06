/*
 * Puts a header with an edit button and the time controls above the report cards. ReportsSection
 * derives the period once from the current date and gives the same object to the controls and the
 * cards, so the dates on display and the figures cannot drift apart. ReportsHeader works on its
 * own and owns the sheet for editing the reports.
 */
import { type ComponentProps, useState } from 'react'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { SectionHeader } from '@/design-system/section/SectionHeader'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { useDSNativeBottomSheet } from '@/session/access/useNewUI'
import { ROOT_TAB_CONTENT_HORIZONTAL_PADDING } from '@/ui/headers/rootTabHeaderSizes'
import { HomePerformanceControls2026 } from '@/ui/screen/Charts/timeControls/HomePerformanceControls2026'
import { useReportPeriod } from '@/ui/screen/Charts/timeControls/useReportPeriod'
import { useIntl, type ZonedDate } from '@wisp/intl'
import { EditReports2026 } from '../editReports/EditReports2026'
import { messages } from '../homeMessages'
import { ReportCards } from './ReportCards'

/**
 * Follows the props of ReportCards, so a prop added there becomes required here and is passed on
 * by the spread. `period` is left out because it is computed from currentDate.
 */
type Props = Omit<ComponentProps<typeof ReportCards>, 'period'> & { currentDate: ZonedDate }

/** The account's selected reports, over the selected period. */
export function ReportsSection({ currentDate, ...cards }: Props) {
  const period = useReportPeriod(currentDate)
  return (
    <View>
      <ReportsHeader />
      <HomePerformanceControls2026 period={period} surface="overview" />
      <ReportCards {...cards} period={period} />
    </View>
  )
}

/**
 * The open state lives here and not in ReportsSection, so opening or closing the sheet does not
 * render the cards again.
 */
function ReportsHeader() {
  const intl = useIntl()
  const { text } = useSemanticColors()
  const isNativeSheet = useDSNativeBottomSheet()
  const [isEditing, setEditing] = useState(false)
  // hitSlop extends the touch area of the short label by 12 on each side. The sheet stays mounted
  // while closed and is controlled through `visible`.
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
  header: { paddingHorizontal: ROOT_TAB_CONTENT_HORIZONTAL_PADDING, paddingTop: padding.spacing8 },
  pressed: { opacity: 0.7 },
})
