import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import { useIsSandbox } from '@/session/environments/EnvironmentProvider'
import { useSession } from '@/session/records/useSession'
import { CUSTOMER_SPEND_CHART_TYPES } from './chartListKinds'

/** The server ranks no customers of test mode; a sandbox has its own. */
export function useCustomerRankingsBlocked(chartType: ChartTypeId): boolean {
  const { testMode } = useSession()
  const isSandbox = useIsSandbox()
  return testMode && !isSandbox && CUSTOMER_SPEND_CHART_TYPES.includes(chartType)
}
