import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import { useIsSandbox } from '@/session/environments/EnvironmentProvider'
import { useSession } from '@/session/records/useSession'
import { CUSTOMER_SPEND_CHART_TYPES } from './chartListKinds'

/** The server has no customer rankings in test mode, except in a sandbox. */
export function useCustomerRankingsBlocked(chartType: ChartTypeId): boolean {
  const { testMode } = useSession()
  const isSandbox = useIsSandbox()
  return testMode && !isSandbox && CUSTOMER_SPEND_CHART_TYPES.includes(chartType)
}
