import { useTheme } from '@/design-system/theme/useTheme'
import { TEXT } from '@/design-system/tokens2026/constants'
import type { ChartData } from '../data/ChartData'
import { normalizePoints } from '../plotPoints'
import { CHART_COLORS } from './chartColors'
import { CompactChart } from './CompactChart'
import { FullChart, type FullChartOptions } from './FullChart'

export const LINE_CHART_2026_DEFAULT_PLOT_HEIGHT = 170

type XAxisRange = {
  /** The start of each period in Unix seconds; defaults to its first point. */
  primaryStartTime?: number | undefined
  comparisonStartTime?: number | undefined
  /** Measures the axis in this zone's wall-clock time. */
  timeZone?: string | undefined
  /** How long the period is, in seconds of the axis. */
  duration?: number | undefined
}

type Series = {
  chart?: ChartData | null | undefined
  comparisonChart?: ChartData | null | undefined
  xAxisRange?: XAxisRange | undefined
}

type Props =
  | (Series & { variant: 'compact' })
  | (Series & Omit<FullChartOptions, 'plotHeight'> & { variant?: 'full'; plotHeight?: number | undefined })

/** A line chart of one metric over its comparison period: a compact sparkline, or a full chart with scrubbing. */
export function LineChart2026(props: Props) {
  const { chart, comparisonChart, xAxisRange = {} } = props
  const { theme } = useTheme()
  const { primaryStartTime, comparisonStartTime, timeZone } = xAxisRange
  const shared = {
    primaryPoints: normalizePoints(chart?.data ?? [], primaryStartTime, timeZone),
    comparisonPoints: normalizePoints(comparisonChart?.data ?? [], comparisonStartTime, timeZone),
    colors: CHART_COLORS[theme],
  }
  if (props.variant === 'compact') return <CompactChart {...shared} />
  return (
    <FullChart
      {...shared}
      textPalette={TEXT[theme]}
      xAxisDuration={xAxisRange.duration}
      formatYLabel={props.formatYLabel}
      startDateLabel={props.startDateLabel}
      endDateLabel={props.endDateLabel}
      onScrub={props.onScrub}
      reader={props.reader}
      plotHeight={props.plotHeight ?? LINE_CHART_2026_DEFAULT_PLOT_HEIGHT}
    />
  )
}
