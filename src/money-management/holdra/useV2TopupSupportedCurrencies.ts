import { useMemo } from 'react'
import type { HoldraCurrency } from './HOLDRA_CURRENCY_CONFIGS'
import { getFinancialAddressFundingCurrencies } from './storageCurrencies'
import { useIsAUAlphaEnabled, useIsCAAlphaEnabled } from './useAlphaFlags'
import { useHoldraMerchantConfig } from './useHoldraMerchantConfig'

const LEGACY_V2_TOPUP_SUPPORTED_CURRENCIES: readonly HoldraCurrency[] = ['usd', 'gbp', 'usdc', 'eur']

/** The currencies that can be paid in at an address of the merchant's account. */
export function useV2TopupSupportedCurrencies(
  merchantCountry: string | null | undefined,
): readonly HoldraCurrency[] {
  const config = useHoldraMerchantConfig(merchantCountry ?? '')
  const hasAud = useIsAUAlphaEnabled()
  const hasCad = useIsCAAlphaEnabled()
  // Memoized: the address list query's variables are derived from it, so a new array could trigger a request.
  return useMemo(() => {
    if (config) return getFinancialAddressFundingCurrencies(config)
    return [
      ...LEGACY_V2_TOPUP_SUPPORTED_CURRENCIES,
      ...(hasAud ? (['aud'] as const) : []),
      ...(hasCad ? (['cad'] as const) : []),
    ]
  }, [config, hasAud, hasCad])
}
