import { useLocalSearchParams } from 'expo-router'
import { RedirectTo } from '@/navigation/RedirectTo'
import { MERCHANT_HOME_PATH } from '@/shell/homeHref'
import { isChartTypeId } from '@/ui/screen/Charts/kinds/ChartTypeId'
import { ChartFullList } from './ChartFullList'

/** All records behind a chart's figure. */
export function ChartFullListScreen() {
  const { chartType } = useLocalSearchParams<{ chartType?: string }>()
  if (!isChartTypeId(chartType)) return <RedirectTo path={MERCHANT_HOME_PATH} />
  return <ChartFullList chartType={chartType} />
}
