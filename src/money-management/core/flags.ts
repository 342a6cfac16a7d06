/*
 * Reads feature flags from the access object in the money management context. useFlag reads one by
 * name, and useFlags calls it for a fixed set and returns them as one object, which stays the same
 * until a flag changes.
 */
import { useContext, useMemo } from 'react'
import { MoneyManagementWispContext } from './MoneyManagementWispContext'

/**
 * A hook that calls another hook: call it unconditionally and in the same order in each render.
 */
export function useFlag(name: string): boolean {
  const { access } = useContext(MoneyManagementWispContext)
  return access.useFlag(name)
}

/** The flags that decide which financial accounts a country offers. */
export function useFlags() {
  // Each flag appears three times: read here, put in the object and listed as a dependency.
  // Missing from the dependencies, a flag that turns from false to true would leave the old
  // object, with false, in use.
  const mmc_enable_holdra_au_alpha = useFlag('mmc_enable_holdra_au_alpha')
  const mmc_enable_holdra_ca_alpha = useFlag('mmc_enable_holdra_ca_alpha')
  const enable_project_ombrel_ousd = useFlag('enable_project_ombrel_ousd')
  const direct_fa_au_alpha_v2 = useFlag('direct_fa_au_alpha_v2')
  const enable_business_network_fa_to_fa_transfers_aud = useFlag(
    'enable_business_network_fa_to_fa_transfers_aud',
  )
  const recipient_payouts_cbp_phase_5_kyc_updates_private_preview = useFlag(
    'recipient_payouts_cbp_phase_5_kyc_updates_private_preview',
  )
  const global_payouts_eu_private_preview = useFlag('global_payouts_eu_private_preview')
  // Memoized: a new object would recompute the merchant configuration.
  return useMemo(
    () => ({
      mmc_enable_holdra_au_alpha,
      mmc_enable_holdra_ca_alpha,
      enable_project_ombrel_ousd,
      direct_fa_au_alpha_v2,
      enable_business_network_fa_to_fa_transfers_aud,
      recipient_payouts_cbp_phase_5_kyc_updates_private_preview,
      global_payouts_eu_private_preview,
    }),
    [
      mmc_enable_holdra_au_alpha,
      mmc_enable_holdra_ca_alpha,
      enable_project_ombrel_ousd,
      direct_fa_au_alpha_v2,
      enable_business_network_fa_to_fa_transfers_aud,
      recipient_payouts_cbp_phase_5_kyc_updates_private_preview,
      global_payouts_eu_private_preview,
    ],
  )
}
