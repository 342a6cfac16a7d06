import { useMemo } from 'react'
import type { MinMaxAmountByCurrency } from './amountLimits'

type Options = { minMaxMapByCurrency?: MinMaxAmountByCurrency; currency: string }

/** The minimum and maximum amount that can be moved in this currency. */
export function useCurrencyAmountThresholds({ minMaxMapByCurrency, currency }: Options): {
  minAmount: number
  maxAmount: number | undefined
} {
  // Memoized: forms revalidate whenever this object changes.
  return useMemo(() => {
    const { min = 0, max } = minMaxMapByCurrency?.[currency.toLowerCase()] ?? {}
    return { minAmount: min, maxAmount: max }
  }, [minMaxMapByCurrency, currency])
}
