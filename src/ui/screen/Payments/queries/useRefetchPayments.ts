import { useRefetchBalancesOverviewData } from '@/money-management/balances/useRefetchBalancesOverviewData'
import { useRefetchCharts } from '@/ui/screen/Charts/data/useRefetchCharts'
import { paymentIntentsWithLegacyChargesQuery } from '@/ui/screen/Customers/queries/usePaymentIntentsWithLegacyChargesQuery'
import { useRefetchQueries } from '@wisp/data'
import { chargeQuery } from './useChargeQuery'
import { paymentIntentQuery } from './usePaymentIntentQuery'

/** Call the result after taking or refunding a payment: it refetches the payments, charts and balances on screen. */
export function useRefetchPayments(): () => void {
  const refetchQueries = useRefetchQueries()
  const refetchCharts = useRefetchCharts()
  const refetchBalances = useRefetchBalancesOverviewData()
  return () => {
    void refetchQueries([paymentIntentsWithLegacyChargesQuery, paymentIntentQuery, chargeQuery])
    void refetchCharts()
    void refetchBalances()
  }
}
