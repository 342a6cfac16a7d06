/*
 * Turns a chart and its comparison into the header's texts. A touch is tried first: the points
 * under the finger on both lines supply figures and dates. Without a touch, or where neither line
 * has a point, the whole period is described instead, with the aggregate that the chart type calls
 * for. Both paths format values and changes through the same helpers, so rounding, sign and tone
 * follow the same rules.
 */
import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import { findChartType } from '@/charts/kinds/chartTypes'
import type { ChartUnit } from '@/charts/time/chartTime'
import { dateToUnixTimestamp } from '@wisp/intl'
import { type ChartData, type ChartDataPoint, valueOrZero } from '../data/ChartData'
import { formatChartValue } from '../formatChartValue'
import { type ChangeTone, formatChange, getChange, getChangeTone } from './chartChange'
import { findInspectedPoints } from './findInspectedPoints'
import { formatChartInterval, type LabelIntl } from './formatChartInterval'

type HeaderInput = {
  intl: LabelIntl & Parameters<typeof formatChartValue>[0]
  tz: string
  chart: ChartData | null
  comparisonChart: ChartData | null
  /** The touch position, in seconds on the chart's axis; null when the chart is not being touched. */
  inspectXValue: number | null
  startDate: Date
  endDate: Date
  comparisonDates: { start: Date; end: Date } | null
  /** The axis is measured in wall-clock time from the start of each range, not from each line's first point. */
  inspectXValueIsRangeRelative?: boolean
  unit: ChartUnit
  chartType: ChartTypeId
}

export type ChartHeaderState = {
  percentChangeType: ChangeTone
  percentChangeFormatted: string | null
  /** A ratio: 0.125 is 12.5 %. */
  percentChange: number | null
  /**
   * Null, like its date, while the finger is where only the comparison has a point.
   */
  primaryFormatted: string | null
  primaryDateFormatted: string | null
  comparisonFormatted: string | null
  comparisonDateFormatted: string | null
}

/** The chart header's content: the figure for the whole period, or for the point under the finger. */
export function getChartHeaderState(input: HeaderInput): ChartHeaderState | null {
  const { chart } = input
  if (!chart) return null
  return getInspectedState(input, chart) ?? getPeriodState(input, chart)
}

function getInspectedState(input: HeaderInput, chart: ChartData): ChartHeaderState | null {
  const { intl, tz, comparisonChart, inspectXValue, startDate, comparisonDates, unit } = input
  if (inspectXValue === null) return null
  // With `rangeStarts` null, each line is measured in elapsed seconds from its own first point,
  // and the time zone plays no part. A comparison without dates also starts at its first point.
  const { point, comparisonPoint } = findInspectedPoints({
    chart,
    comparisonChart,
    inspectXValue,
    rangeStarts: input.inspectXValueIsRangeRelative
      ? {
          primary: dateToUnixTimestamp(startDate),
          comparison: comparisonDates ? dateToUnixTimestamp(comparisonDates.start) : undefined,
        }
      : null,
    timeZone: tz,
  })
  // One point is enough to stay in this state. The other line's texts are then null, and so is the
  // change.
  if (!point && !comparisonPoint) return null
  const labelOf = ({ startTime, endTime }: ChartDataPoint) =>
    formatChartInterval({
      intl,
      intervalStart: startTime,
      intervalEnd: endTime,
      chartUnit: unit,
      timeZone: tz,
    })
  return {
    ...describeChange(input, getChange(point?.value ?? null, comparisonPoint?.value ?? null)),
    primaryFormatted: point ? formatValue(input, chart, point.value) : null,
    primaryDateFormatted: point ? labelOf(point) : null,
    comparisonFormatted:
      comparisonPoint && comparisonChart ? formatValue(input, comparisonChart, comparisonPoint.value) : null,
    comparisonDateFormatted: comparisonPoint ? labelOf(comparisonPoint) : null,
  }
}

function getPeriodState(input: HeaderInput, chart: ChartData): ChartHeaderState {
  const { intl, tz, comparisonChart, startDate, endDate, comparisonDates, unit, chartType } = input
  const value = getPeriodValue(chart, chartType)
  // Null only without a comparison chart. A period of 0 is a real figure, so the check below is
  // for null and not for falsy values.
  const before = comparisonChart && getPeriodValue(comparisonChart, chartType)
  const label = (intervalStart: number, intervalEnd: number) =>
    formatChartInterval({
      intl,
      intervalStart,
      intervalEnd,
      // A whole range is labelled in days, even if its points are hours.
      chartUnit: unit === 'hour' ? 'day' : unit,
      timeZone: tz,
    })
  const [start, end] = [dateToUnixTimestamp(startDate), dateToUnixTimestamp(endDate)]
  // The primary label widens the range to the outer edges of the points: a range that ends at
  // 14:30 with a daily point until midnight is labelled up to midnight. This takes the points to
  // be in order of time. The comparison's label uses its dates alone and so does not wait for its
  // chart.
  return {
    ...describeChange(input, getChange(value, before)),
    primaryFormatted: formatValue(input, chart, value),
    primaryDateFormatted: label(
      Math.min(start, chart.data[0]?.startTime ?? start),
      Math.max(end, chart.data.at(-1)?.endTime ?? end),
    ),
    comparisonFormatted:
      comparisonChart && before !== null ? formatValue(input, comparisonChart, before) : null,
    comparisonDateFormatted:
      comparisonDates &&
      label(dateToUnixTimestamp(comparisonDates.start), dateToUnixTimestamp(comparisonDates.end)),
  }
}

/** The figure for a whole period. A missing one counts as 0; a non-numeric one stays NaN. */
export function getPeriodValue({ total, average, data }: ChartData, chartType: ChartTypeId): number {
  // `latest` is the last point in the array, so it also depends on that order.
  const figures = { total, average, latest: valueOrZero(data.at(-1)) }
  // An unknown chart type falls back to the total. `??` replaces only null and undefined, which is
  // why NaN gets through.
  return figures[findChartType(chartType)?.aggregationType ?? 'total'] ?? 0
}

function describeChange({ intl, chartType }: HeaderInput, percentChange: number | null) {
  // The tone follows the exact ratio, not the rounded text. A change of null or 0 is neutral.
  return {
    percentChange,
    percentChangeFormatted: percentChange === null ? null : formatChange(intl, percentChange),
    percentChangeType: getChangeTone(percentChange, findChartType(chartType)?.isInvertedValue ?? false),
  }
}

/**
 * Currency and percentage flag must come from the chart that the value belongs to. If the flag is
 * set, the currency is ignored.
 */
const formatValue = (
  { intl }: HeaderInput,
  { currency, isPercentage }: Pick<ChartData, 'currency' | 'isPercentage'>,
  value: number,
) => formatChartValue(intl, { value, currency, isPercentage })
