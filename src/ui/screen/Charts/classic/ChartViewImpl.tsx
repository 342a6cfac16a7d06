/*
 * Shows a chart card: a header with amounts, dates and percentage change, above a spinner, a
 * message or the line chart. Touching the plot stores an x value, and the header is then worked
 * out again for that point instead of the whole period. The same header function feeds the screen
 * reader's steps, so spoken and visible values come from one source.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import { findChartType } from '@/charts/kinds/chartTypes'
import type { ChartUnit } from '@/charts/time/chartTime'
import LumoText from '@/design-system/classic/LumoText'
import { Surface } from '@/design-system/classic/Surface'
import { useRowStacking } from '@/design-system/row/rowLayout'
import { spacing } from '@/design-system/theme/spacing'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'
import { rowLabelProps } from '@/platform/accessibilityProps'
import HorizontalDivider from '@/ui/kit/HorizontalDivider'
import LumoBadge from '@/ui/kit/LumoBadge'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { type MessageDescriptor, useIntl } from '@wisp/intl'
import type { ChartData } from '../data/ChartData'
import { getChartHeaderState } from '../header/getChartHeaderState'
import { createPointReader, readChartHeader } from '../header/readChartHeader'
import { chartViewMessages } from './chartViewMessages'
import { CHART_HEIGHT, LineChartWrapper } from './LineChartWrapper'

/**
 * Dates, unit and both series are collected as a group and go into the header state together; the
 * rest is used here directly.
 */
type Props = {
  loading: boolean
  error: unknown
  startDate: Date
  endDate: Date
  comparisonDates: { start: Date; end: Date } | null
  timezone: string
  chartType: ChartTypeId
  chart: ChartData | null
  comparisonChart: ChartData | null
  unit: ChartUnit
  entriesPerAxisLine: number
}

export function ChartViewImpl({ loading, error, timezone, entriesPerAxisLine, ...series }: Props) {
  const intl = useIntl()
  const { chart, comparisonChart, chartType } = series
  // Keeps the x together with the chart it was read from. Comparing the two by identity ignores an
  // old x in the same render that brings new data, without an effect to reset it.
  const [inspected, setInspected] = useState<{ x: number | null; chart: ChartData | null } | null>(null)
  // New data clears the inspected point.
  const inspectXValue = inspected && inspected.chart === chart ? inspected.x : null
  // Null asks for the whole period and a number for one point. Touch passes its x here, and the
  // point reader calls the same function for accessibility steps.
  const getHeader = (x: number | null) =>
    getChartHeaderState({ ...series, intl, tz: timezone, inspectXValue: x })
  const header = getHeader(inspectXValue)
  const title = intl.formatMessage(findChartType(chartType)?.label)
  // Without a header this stays empty. With a header but no formatted amount, the "unavailable"
  // text takes its place, both on screen and in the spoken label.
  const primary = header && (header.primaryFormatted ?? intl.formatMessage(chartViewMessages.unavailable))
  // Two amounts in large text do not fit side by side.
  const isLarge = useRowStacking().stackAccessories
  // Both amounts are built once because the two layouts below place them differently: stacked with
  // the main amount first, or side by side with it on the right.
  const amount = (
    <LumoText typography="body.large.emphasized" color="color.text.action.primary" style={tabularFigures}>
      {primary}
    </LumoText>
  )
  // Rendered even without a comparison. The empty text still takes the left slot, so space-between
  // keeps the main amount on the right.
  const comparisonAmount = (
    <LumoText typography="body.large.emphasized" color="color.text.subdued" style={tabularFigures}>
      {header?.comparisonFormatted}
    </LumoText>
  )
  // The header is one accessible element whose label reads the main amount first, whatever the
  // visual order. Below it, loading takes precedence over a chart that is already present. An
  // error is shown only when there is no chart, so a failure does not remove data that has already
  // arrived. A chart without points ends at the "no data" message.
  return (
    <Surface>
      {/* The comparison comes first on the screen. */}
      <View
        accessible
        {...rowLabelProps(
          header ? `${title}, ${readChartHeader({ ...header, primaryFormatted: primary })}` : title,
        )}
        style={styles.header}
      >
        <View style={styles.titleRow}>
          <LumoText typography="label.large.emphasized" color="color.text" style={styles.shrinks}>
            {title}
          </LumoText>
          {header?.percentChangeFormatted && (
            <LumoBadge label={header.percentChangeFormatted} type={header.percentChangeType} />
          )}
        </View>
        {isLarge ? (
          <>
            {amount}
            <Dates text={header?.primaryDateFormatted} />
            {comparisonAmount}
            <Dates text={header?.comparisonDateFormatted} />
          </>
        ) : (
          <>
            <View style={styles.labels}>
              {comparisonAmount}
              {amount}
            </View>
            <ChartHeaderLabelValue
              label={header?.comparisonDateFormatted}
              value={header?.primaryDateFormatted}
            />
          </>
        )}
      </View>
      {loading ? (
        <View style={styles.area}>
          <LumoSpinner />
        </View>
      ) : error && !chart ? (
        <ChartAreaMessage text={chartViewMessages.errorMessage} />
      ) : chart && chart.data.length > 0 ? (
        <LineChartWrapper
          chart={chart}
          comparisonChart={comparisonChart}
          entriesPerAxisLine={entriesPerAxisLine}
          onInspect={(x) => setInspected({ x, chart })}
          reader={createPointReader(title, getHeader)}
        />
      ) : (
        <ChartAreaMessage text={chartViewMessages.noData} />
      )}
      <HorizontalDivider style={styles.divider} />
    </Surface>
  )
}

type LabelValueProps = { label: string | null | undefined; value: string | null | undefined }

/**
 * The label sits on the left, under the comparison amount, and the value on the right, under the
 * main one. Callers must pass the dates in that order.
 */
function ChartHeaderLabelValue({ label, value }: LabelValueProps) {
  return (
    <View style={styles.labels}>
      <Dates text={label} />
      <Dates text={value} />
    </View>
  )
}

/**
 * Shrinking lets two long date ranges share a row by wrapping instead of overflowing it.
 */
function Dates({ text }: { text: string | null | undefined }) {
  return (
    <LumoText typography="label.small" color="color.text.subdued" style={styles.shrinks}>
      {text}
    </LumoText>
  )
}

/**
 * Takes the same height as the plot, so the card does not jump when a message or spinner gives way
 * to the chart.
 */
function ChartAreaMessage({ text }: { text: MessageDescriptor }) {
  return (
    <View style={styles.area}>
      <LumoText typography="body.small" color="color.text.subdued">
        {useIntl().formatMessage(text)}
      </LumoText>
    </View>
  )
}

/**
 * The area height must stay equal to the chart's own height, so both read CHART_HEIGHT.
 */
const styles = StyleSheet.create({
  header: { paddingHorizontal: spacing(2), paddingTop: spacing(2), gap: spacing(0.5) },
  titleRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing(1) },
  shrinks: { flexShrink: 1 },
  labels: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between', gap: spacing(1) },
  area: { height: CHART_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  divider: { marginTop: spacing(2) },
})
