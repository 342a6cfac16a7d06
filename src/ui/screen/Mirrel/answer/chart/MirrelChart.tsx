/*
 * Draws a chart from content of uncertain shape, as bars or as lines with dots. The content is
 * first reduced to usable categories and series, then the range gives the two value labels, whose
 * length helps to set the scales, and these place every bar, dot and label. All positions are in
 * units of a fixed drawing that the SVG stretches to the width at hand. A screen reader gets one
 * sentence per series instead of the shapes.
 */
import { StyleSheet, View } from 'react-native'
import Svg, { Circle, G, Line, Polyline, Rect, Text } from 'react-native-svg'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { useFontScale } from '@/platform/accessibility'
import { type IntlObject, useIntl } from '@wisp/intl'
import { mirrelMessages } from '../../mirrelMessages'
import { recordOf } from '../../serverValues'
import { type ChartData, type MirrelChartContent, readChartData } from './chartData'
import {
  createScales,
  drawing,
  getRange,
  placeBars,
  placeCategoryLabels,
  plot,
  type Scales,
  valueLabelStart,
} from './chartGeometry'
import { formatValueLabel } from './formatValueLabel'

/**
 * The sixth series, at index 5, takes colour (5 % 5) + 1 = 1 again.
 */
const seriesColors = 5
const largestTextScale = 1.5

/** The bars or lines of one chart. */
export function MirrelChart({ content }: { content: MirrelChartContent }) {
  const intl = useIntl()
  const { isDark } = useTheme()
  // Keeps the labels within the fixed drawing: a font scale of 0.8 counts as 1, and one of 2 as
  // 1.5.
  const textScale = Math.min(Math.max(1, useFontScale()), largestTextScale)
  const data = readChartData(content)
  const { categories, series } = data
  // Both checks are needed. Records with values but no category leave series without points, and
  // the scales count on at least one category.
  if (series.length === 0 || categories.length === 0) {
    return (
      <LumoText typography="body.small" color="color.text.subdued" style={styles.empty}>
        {intl.formatMessage(mirrelMessages.noChartData)}
      </LumoText>
    )
  }

  // The range includes zero, so values of 5 and 10 are labelled "0" and "10", and the axis line at
  // zero falls inside the plot.
  const { min, max } = getRange(data)
  const top = formatValueLabel(intl, max, content)
  const bottom = formatValueLabel(intl, min, content)
  const hasBars = content.variant === 'bar'
  // Needs the finished labels, because the longest one decides how far right the plot starts. Bars
  // ask for extra room, as the first group reaches left of its category's place.
  const scales = createScales(data, { values: [top, bottom], textScale, hasBars })
  const { title } = recordOf(content.yAxis)
  const border = wispColor('color.border', isDark)
  const text = { fill: wispColor('color.text.subdued', isDark), fontFamily: 'sans-serif' }
  // Used by both the shapes and the legend, so that the same index has the same colour in each.
  // Without a theme colour it falls back to that of the labels.
  const colorOf = (index: number) =>
    wispColor(`color.chart.categorical.${(index % seriesColors) + 1}`, isDark) ?? text.fill
  const Series = hasBars ? Bars : LineWithDots
  // The legend appears only from two series on, and the axis title only if it is a text that isn't
  // empty.
  return (
    <View style={styles.chart}>
      <View accessible role="img" accessibilityLabel={describe(intl, data, content)} style={styles.drawing}>
        <Svg width="100%" height="100%" viewBox={`0 0 ${drawing.width} ${drawing.height}`}>
          <Line x1={scales.left} x2={scales.left} y1={plot.top} y2={plot.bottom} stroke={border} />
          <Line x1={scales.left} x2={plot.right} y1={scales.y(0)} y2={scales.y(0)} stroke={border} />
          <Text {...text} x={valueLabelStart} y={20} fontSize={10 * textScale}>
            {top}
          </Text>
          <Text {...text} x={valueLabelStart} y={plot.bottom} fontSize={10 * textScale}>
            {bottom}
          </Text>
          {series.map((_, index) => (
            <Series key={index} data={data} index={index} scales={scales} color={colorOf(index)} />
          ))}
          {placeCategoryLabels(categories, scales, textScale).map((label) => (
            <Text key={label.x} {...text} x={label.x} y={170} fontSize={9 * textScale} textAnchor="middle">
              {label.text}
            </Text>
          ))}
        </Svg>
      </View>
      {series.length > 1 && (
        <View style={styles.legend}>
          {series.map(({ name }, index) => (
            <View key={index} style={styles.legendItem}>
              <View style={[styles.swatch, { backgroundColor: colorOf(index) }]} />
              <LumoText typography="label.small" color="color.text.subdued" style={styles.legendText}>
                {name}
              </LumoText>
            </View>
          ))}
        </View>
      )}
      {typeof title === 'string' && title !== '' && (
        <LumoText typography="label.small" color="color.text.subdued">
          {title}
        </LumoText>
      )}
    </View>
  )
}

type SeriesProps = { data: ChartData; index: number; scales: Scales; color: string | undefined }

function Bars({ data, index, scales, color }: SeriesProps) {
  // The category serves as key and is kept from Rect. It is unique here, because a series has at
  // most one point for each category.
  return placeBars(data, index, scales).map(({ category, ...bar }) => (
    <Rect key={category} {...bar} rx={3} fill={color} />
  ))
}

function LineWithDots({ data, index, scales, color }: SeriesProps) {
  // A point's x comes from its category, not from its place in the list. A series with values for
  // categories 0 and 2 only is thus joined by a straight line over 1.
  const points = (data.series[index]?.points ?? []).map(({ category, value }) => ({
    x: scales.x(category),
    y: scales.y(value),
  }))
  // With a single point the line has no length, and the dot is all that shows.
  return (
    <G>
      <Polyline
        points={points.map(({ x, y }) => `${x},${y}`).join(' ')}
        fill="none"
        stroke={color}
        strokeWidth={2}
      />
      {points.map(({ x, y }) => (
        <Circle key={x} cx={x} cy={y} r={3} fill={color} />
      ))}
    </G>
  )
}

/** What a screen reader says in place of the drawing. */
const describe = (intl: IntlObject, { categories, series }: ChartData, content: MirrelChartContent) =>
  series
    .map(({ name, points }) => {
      // Covers every point, also those of categories whose labels the drawing leaves out. Two
      // series read like "net: Mon 5, Tue 3. fees: Mon 2".
      const values = points.map(
        ({ category, value }) => `${categories[category]} ${formatValueLabel(intl, value, content)}`,
      )
      return `${name}: ${values.join(', ')}`
    })
    .join('. ')

const styles = StyleSheet.create({
  empty: { paddingVertical: spacing(2) },
  chart: { gap: spacing(1) },
  drawing: { width: '100%', aspectRatio: drawing.width / drawing.height, maxHeight: drawing.height },
  legend: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing(1.5), rowGap: spacing(0.5) },
  legendItem: { flexDirection: 'row', alignItems: 'center', gap: spacing(0.5) },
  legendText: { flexShrink: 1 },
  swatch: { width: 8, height: 8, borderRadius: 4 },
})
