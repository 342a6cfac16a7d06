import { useLocalSearchParams } from 'expo-router'
import { isChartTypeId } from '@/charts/kinds/ChartTypeId'
import { MERCHANT_HOME_PATH } from '@/navigation/homeHref'
import { RedirectTo } from '@/navigation/RedirectTo'
import { ChartFullList } from './ChartFullList'

/** All records behind a chart's figure. */
export function ChartFullListScreen() {
  const { chartType } = useLocalSearchParams<{ chartType?: string }>()
  if (!isChartTypeId(chartType)) return <RedirectTo path={MERCHANT_HOME_PATH} />
  return <ChartFullList chartType={chartType} />
}
