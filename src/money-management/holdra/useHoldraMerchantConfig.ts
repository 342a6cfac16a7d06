import { useCallback, useMemo } from 'react'
import { useFlags } from '../core/flags'
import { isHoldraCountry } from './HOLDRA_COUNTRY_CONFIGS'
import type { HoldraMerchantConfig } from './HoldraMerchantConfig'
import { resolveHoldraMerchantConfig } from './resolveHoldraMerchantConfig'

/** Finds the configuration of a merchant in any country; null where Holdra is not offered. */
export function useGetHoldraMerchantConfig(): (country: string) => HoldraMerchantConfig | null {
  const flags = useFlags()
  // Stable identity: consumers memoize values derived from the configuration.
  return useCallback(
    (country) => (isHoldraCountry(country) ? resolveHoldraMerchantConfig(country, flags) : null),
    [flags],
  )
}

/** Returns the same object until the country or a flag changes. */
export function useHoldraMerchantConfig(country: string): HoldraMerchantConfig | null {
  const getConfig = useGetHoldraMerchantConfig()
  return useMemo(() => getConfig(country), [getConfig, country])
}
