/*
 * Lays out a greeting, the gross volume card and two smaller count cards for one day. Two dates
 * serve different ends: clockDate gives the greeting and the written date, currentDate the figures
 * in the cards. The cards load their own data, so they can fill in independently of one another.
 * Presses go back to the parent as the chart type to open.
 */
import { StyleSheet, Text, View } from 'react-native'
import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import { useRowStacking } from '@/design-system/row/rowLayout'
import { useSemanticColors, useTheme } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { daysFrom, useIntl, type ZonedDate } from '@wisp/intl'
import { getValueOfDay } from '../dailySummary/getValueOfDay'
import { useTwoDays } from '../dailySummary/useTwoDays'
import { greetingForHour } from '../refresh/greeting'
import { GrossVolumeCard } from './GrossVolumeCard'
import { SecondarySummaryCard } from './SecondarySummaryCard'
import { SUMMARY_GAP } from './SummaryCard'
import { summaryMessages } from './summaryMessages'

type Props = {
  /** The day to summarize. */
  currentDate: ZonedDate
  /** Determines the greeting. */
  clockDate: ZonedDate
  /**
   * Receives the chart type of the pressed card, such as 'new_customer_count'.
   */
  onOpenReport: (report: ChartTypeId) => void
  /**
   * Reaches the gross volume card alone; a press on a count card opens its report whether or not
   * its data has loaded.
   */
  onRetry: () => void
}

/** Today's three key figures, each compared with yesterday's. */
export function HomeBusinessSummary2026({ currentDate, clockDate, onOpenReport, onRetry }: Props) {
  const intl = useIntl()
  const { isDark } = useTheme()
  const { background, stroke, text } = useSemanticColors()
  // Switches the count cards from side by side to one above the other. SecondarySummaryCard reads
  // the same hook to size itself, so the two must agree on it.
  const { stackRow } = useRowStacking()
  const day = intl.formatDateTime(clockDate, {
    style: 'long-month-day-weekday',
    timeZone: clockDate.timeZone,
  })
  return (
    <View style={styles.summary}>
      <View style={styles.greeting}>
        <Text role="heading" style={[TYPOGRAPHY.headingHeading, { color: text.primary }]}>
          {intl.formatMessage(greetingForHour(clockDate.getHours()))}
        </Text>
        <Text style={[TYPOGRAPHY.bodyMedium, { color: text.secondary }]}>{day}</Text>
      </View>
      <View
        style={[
          styles.cards,
          // The container's colour differs by theme, so that the cards stand out against it in both.
          {
            backgroundColor: isDark ? background.surface : background.fill,
            borderColor: stroke.default.primary,
          },
        ]}
      >
        <GrossVolumeCard now={currentDate} onPress={() => onOpenReport('gross_volume')} onRetry={onRetry} />
        <View style={[styles.row, stackRow && styles.stacked]}>
          <CountCard
            report="successful_charge_count"
            title={intl.formatMessage(summaryMessages.payments)}
            now={currentDate}
            onOpenReport={onOpenReport}
          />
          <CountCard
            report="new_customer_count"
            title={intl.formatMessage(summaryMessages.newCustomers)}
            now={currentDate}
            onOpenReport={onOpenReport}
          />
        </View>
      </View>
    </View>
  )
}

type CountCardProps = Pick<Props, 'onOpenReport'> & { report: ChartTypeId; title: string; now: ZonedDate }

/**
 * Shows the count of a day above that of the day before. One hook call supplies the data for both,
 * and getValueOfDay picks each day out of it.
 */
function CountCard({ report, title, now, onOpenReport }: CountCardProps) {
  const intl = useIntl()
  // The skeleton needs loading without any data, so counts that are still present during a reload
  // stay on screen.
  const { data, loading } = useTwoDays(report, now)
  // For a date of 17 June the pair is 17 and 16 June. A null count becomes a dash while 0 is
  // formatted as a number, so "unknown" and "none" stay distinct. The map yields two entries in
  // any case; the later fallback to an empty string is there for the type checker.
  const [today, yesterday] = [now, daysFrom(now, -1)].map((day) => {
    const count = getValueOfDay(data, day)
    return count === null ? '—' : intl.formatNumber(count)
  })
  // Without data this stays empty and so drops out of the accessibility label. With data but no
  // count for yesterday, the message carries the dash.
  const previous = data ? intl.formatMessage(summaryMessages.yesterday, { amount: yesterday }) : ''
  return (
    <SecondarySummaryCard
      testID={`home-summary-${report}`}
      title={title}
      current={today ?? ''}
      previous={previous}
      accessibilityLabel={[title, today, previous].filter(Boolean).join(', ')}
      loading={loading && !data}
      onPress={() => onOpenReport(report)}
    />
  )
}

const { padding, borderRadius } = dsSizes

/**
 * The greeting row wraps, so a date that does not fit beside the greeting moves below it.
 */
const styles = StyleSheet.create({
  summary: { gap: padding.spacing4 },
  greeting: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: padding.spacing4,
  },
  cards: {
    gap: SUMMARY_GAP,
    padding: SUMMARY_GAP,
    borderRadius: borderRadius.large,
    borderCurve: 'continuous',
    borderWidth: StyleSheet.hairlineWidth,
  },
  row: { flexDirection: 'row', gap: SUMMARY_GAP },
  stacked: { flexDirection: 'column' },
})
