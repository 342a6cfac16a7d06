/*
 * Guards the list's route: the chart type is a route parameter and may be any text, so it is
 * checked first, and an unknown one redirects to the home path.
 */
import { isChartTypeId } from '@/charts/kinds/ChartTypeId'
import { MERCHANT_HOME_PATH } from '@/navigation/homeHref'
import { RedirectTo } from '@/navigation/RedirectTo'
import { useRouteParams } from '@/navigation/useRouteParams'
import { ChartFullList } from './ChartFullList'

/** All records behind a chart's figure. */
export function ChartFullListScreen() {
  const { chartType } = useRouteParams('/home/chartList/[chartType]')
  if (!isChartTypeId(chartType)) return <RedirectTo path={MERCHANT_HOME_PATH} />
  return <ChartFullList chartType={chartType} />
}
