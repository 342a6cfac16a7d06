import { type Href, Redirect, useLocalSearchParams } from 'expo-router'
import { MERCHANT_HOME_PATH } from '@/shell/homeHref'
import { isChartTypeId } from '@/ui/screen/Charts/kinds/ChartTypeId'
import { ChartFullList } from './ChartFullList'

/** All records behind a chart's figure. */
export function ChartFullListScreen() {
  const { chartType } = useLocalSearchParams<{ chartType?: string }>()
  if (!isChartTypeId(chartType)) return <Redirect href={MERCHANT_HOME_PATH as Href} />
  return <ChartFullList chartType={chartType} />
}
