/*
 * Draws a titled preview of a report's records, with a link to the full list. The chart type and
 * date range go to useChartListData, and its result decides between rows, spinner, error note and
 * empty card. A tap on a row is tracked and then opens that record's destination, while the link
 * is left to the caller through onSeeAll.
 */
import { StyleSheet, Text, View } from 'react-native'
import { useAnalytics } from '@/analytics/useAnalytics'
import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import type { DateRange } from '@/charts/time/chartTime'
import { DSCard } from '@/design-system/card/DSCard'
import LumoText from '@/design-system/classic/LumoText'
import { FlatListRow } from '@/design-system/section/FlatListRow'
import { SectionHeader } from '@/design-system/section/SectionHeader'
import { spacing } from '@/design-system/theme/spacing'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { ViewAll } from '@/ui/kit/ViewAll'
import { trackReportDetailListItemTapped } from '@/ui/screen/Charts/analytics/chartEvents'
import { chartViewMessages } from '@/ui/screen/Charts/classic/chartViewMessages'
import { useIntl } from '@wisp/intl'
import { getChartListItemAnalyticsType } from '../drillDown/ChartListItem'
import { PLEXA_PLACEHOLDER_CHART_TYPES } from '../drillDown/chartListKinds'
import { chartListMessages as messages } from '../drillDown/chartListMessages'
import { useChartListData } from '../drillDown/useChartListData'
import { useCustomerRankingsBlocked } from '../drillDown/useCustomerRankingsBlocked'
import { useOpenChartListDestination } from '../drillDown/useOpenChartListDestination'

/**
 * The cap applies to the preview only: of 8 items the first 5 are drawn, while the link below
 * still looks at the full count.
 */
const MOST_ROWS = 5

type Props = {
  chartType: ChartTypeId
  dateRange: DateRange
  onSeeAll: () => void
  /**
   * Passed on to useChartListData. ChartTab hands over a number that grows by one with each pull
   * to refresh.
   */
  refreshToken?: number
}

/** The first records behind a report's figure. */
export function ChartDetailSection({ chartType, dateRange, onSeeAll, refreshToken = 0 }: Props) {
  const intl = useIntl()
  const analytics = useAnalytics()
  const { text } = useSemanticColors()
  const open = useOpenChartListDestination()
  const isBlocked = useCustomerRankingsBlocked(chartType)
  const { items, loading, hasError, headerMessage } = useChartListData(chartType, dateRange, refreshToken)
  // Without a header message the whole section disappears, title included. This return must stay
  // below the hooks, which have to run in the same order on every render.
  if (!headerMessage) return null

  const title = intl.formatMessage(headerMessage)
  const hasList = !PLEXA_PLACEHOLDER_CHART_TYPES.includes(chartType)
  // The order of these cases matters. A blocked chart shows its note even if items exist, and
  // existing rows win over loading and errors, so a refetch that keeps its items does not replace
  // them with a spinner.
  const drawBody = () => {
    if (isBlocked) return <Note text={intl.formatMessage(messages.testModeUnavailable)} />
    // A placeholder type without items also enters here and maps an empty array, so its body stays
    // blank instead of showing a spinner, an error or the empty card.
    if (items.length > 0 || !hasList) {
      return items.slice(0, MOST_ROWS).map((item, index) => (
        <FlatListRow
          key={item.id}
          primaryText={item.primaryText}
          secondaryText={item.secondaryText}
          tertiaryText={item.tertiaryText ?? ''}
          separatorLeftInset={spacing(2.5)}
          onPress={() => {
            // The tracked index is the row's place in the preview, from 0 to 4, because the items
            // are cut before they are mapped.
            const type = getChartListItemAnalyticsType(item)
            trackReportDetailListItemTapped(analytics, chartType, type, 'preview_section', index)
            open(item.destination)
          }}
        />
      ))
    }
    if (loading) {
      return (
        <View style={styles.spinner}>
          <LumoSpinner />
        </View>
      )
    }
    if (hasError) return <Note text={intl.formatMessage(chartViewMessages.errorMessage)} />
    return (
      <DSCard variant="dashed" testID="chart-detail-empty-state" style={styles.empty}>
        <Text style={[TYPOGRAPHY.labelMedium, styles.centred, { color: text.secondary }]}>
          {intl.formatMessage(messages.noActivityInPeriod)}
        </Text>
      </DSCard>
    )
  }

  // The link needs at least two items; with none or one, the slot receives false, which React
  // draws as nothing.
  return (
    <View>
      <SectionHeader
        title={title}
        style={styles.header}
        rightSlot={
          items.length > 1 && <ViewAll variant="2026" onPress={onSeeAll} accessibilitySection={title} />
        }
      />
      {drawBody()}
    </View>
  )
}

function Note({ text }: { text: string }) {
  return (
    <LumoText typography="body.medium" color="color.text.subdued" style={styles.note}>
      {text}
    </LumoText>
  )
}

const { padding } = dsSizes

const styles = StyleSheet.create({
  header: {
    paddingHorizontal: padding.spacing6,
    paddingTop: padding.spacing4,
    paddingBottom: padding.spacing3,
  },
  note: { textAlign: 'center', padding: spacing(4) },
  spinner: { alignItems: 'center', padding: spacing(4) },
  empty: { marginHorizontal: padding.spacing6, padding: padding.spacing6 },
  centred: { textAlign: 'center' },
})
