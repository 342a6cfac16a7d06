import { useMemo } from 'react'
import type { MinMaxAmountByCurrency } from './amountLimits'

type Options = { minMaxMapByCurrency?: MinMaxAmountByCurrency; currency: string }

/** Between which amounts money of this currency can move. */
export function useCurrencyAmountThresholds({ minMaxMapByCurrency, currency }: Options): {
  minAmount: number
  maxAmount: number | undefined
} {
  // Forms check themselves anew with each new record.
  return useMemo(() => {
    const { min = 0, max } = minMaxMapByCurrency?.[currency.toLowerCase()] ?? {}
    return { minAmount: min, maxAmount: max }
  }, [minMaxMapByCurrency, currency])
}
