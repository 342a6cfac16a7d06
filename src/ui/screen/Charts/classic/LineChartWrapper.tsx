import { StyleSheet, View } from 'react-native'
import { spacing } from '@/design-system/theme/spacing'
import { useIntl } from '@wisp/intl'
import type { ChartData } from '../data/ChartData'
import type { PointReader } from '../usePointSteps'
import { spaceOut } from './axisGrid'
import { getSingleLineChartData } from './getSingleLineChartData'
import { LineChartCanvas } from './LineChartCanvas'
import { calculateYAxisBounds } from './lineChartScales'

type Props = {
  chart?: ChartData | null | undefined
  comparisonChart?: ChartData | null | undefined
  /** If omitted, there are no vertical grid lines. */
  entriesPerAxisLine?: number | undefined
  /** The x of the point under the finger, in seconds since the first one; null when the finger lifts. */
  onInspect: (x: number | null) => void
  reader: PointReader
}

/** The classic look's chart: the period in the accent colour, the comparison in grey. */
export function LineChartWrapper({ chart, comparisonChart, entriesPerAxisLine = 0, ...canvas }: Props) {
  const intl = useIntl()
  const primary = getSingleLineChartData(intl, chart)
  const secondary = getSingleLineChartData(intl, comparisonChart)
  const data = {
    primary,
    secondary,
    ...calculateYAxisBounds([...primary, ...secondary]),
    // Spaced by the points actually received, not the expected number, since those fill the width.
    entriesPerAxisLine: entriesPerAxisLine && spaceOut(primary.length),
  }
  return (
    <View style={styles.chart}>
      <LineChartCanvas {...canvas} data={data} />
    </View>
  )
}

export const CHART_HEIGHT = 130

const styles = StyleSheet.create({ chart: { height: CHART_HEIGHT, marginHorizontal: spacing(2) } })
