import type { ZonedDate } from '@wisp/intl'
import type { ChartData } from '@/ui/screen/Charts/data/ChartData'
import { useTwoDays } from './useTwoDays'

export type DailySummary = {
  /** The date that counts as today. */
  date: ZonedDate
  grossVolume: ChartData | null | undefined
  successfulChargeCount: ChartData | null | undefined
  newCustomerCount: ChartData | null | undefined
  loading: boolean
  /** Resolves once all requests have settled, even if some fail. */
  refetch: () => Promise<void>
}

/** The figures of today and yesterday. */
export function useDailySummaryData(date: ZonedDate): DailySummary {
  const grossVolume = useTwoDays('gross_volume', date)
  const successfulChargeCount = useTwoDays('successful_charge_count', date)
  const newCustomerCount = useTwoDays('new_customer_count', date)
  const all = [grossVolume, successfulChargeCount, newCustomerCount]
  return {
    date,
    grossVolume: grossVolume.data,
    successfulChargeCount: successfulChargeCount.data,
    newCustomerCount: newCustomerCount.data,
    loading: all.some(({ loading }) => loading),
    refetch: async () => {
      await Promise.allSettled(all.map(({ refetch }) => refetch()))
    },
  }
}
