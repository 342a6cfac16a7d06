import { lookUp } from '@/utils/lookUp'
import { isPlainRecord } from '@/transport/http/json'
import { listOf, numberOf, textsOf } from '../../serverValues'

/** A chart as the assistant describes it. Nothing about it is certain. */
export type MirrelChartContent = {
  /** "bar"; anything else draws lines. */
  variant?: unknown
  /** The field that holds a record's category. */
  xAxisKey?: unknown
  /** The fields that hold the values, one for each series. Each is also the series' name. */
  dataKeys?: unknown
  values?: unknown
  yAxis?: unknown
  yAxisUnit?: unknown
}

export type ChartPoint = { category: number; value: number }
export type ChartSeries = { name: string; points: ChartPoint[] }
export type ChartData = { categories: string[]; series: ChartSeries[] }

/** Leaves out whatever cannot be drawn: series and categories without a value, and records without a category. */
export function readChartData({ xAxisKey, dataKeys, values }: MirrelChartContent): ChartData {
  const records = listOf(values).filter(isPlainRecord)
  const names = textsOf(dataKeys).filter((name) =>
    records.some((record) => chartValue(lookUp(record, name)) !== undefined),
  )
  const series = names.map((name): ChartSeries => ({ name, points: [] }))
  const categories: string[] = []
  for (const record of records) {
    const label = categoryLabel(lookUp(record, typeof xAxisKey === 'string' ? xAxisKey : undefined))
    const found = names.map((name) => chartValue(lookUp(record, name)))
    if (label === undefined || found.every((value) => value === undefined)) continue
    for (const [index, value] of found.entries()) {
      if (value !== undefined) series[index]?.points.push({ category: categories.length, value })
    }
    categories.push(label)
  }
  return { categories, series }
}

const chartValue = (value: unknown) =>
  typeof value === 'string' && value.trim() === '' ? 0 : numberOf(value)

const categoryLabel = (value: unknown) =>
  typeof value === 'string' || (typeof value === 'number' && Number.isFinite(value))
    ? String(value)
    : undefined
