/*
 * Reads seven feature flags, one hook call each, and packs them with one constant into a single
 * object for the money-management code. The object is memoized on the flag values, so a render in
 * which none of them changed hands back the same reference.
 */
import { useMemo } from 'react'
import type { MerchantConfigFlags } from '@/money-management'
import { useHasFeatureFlag } from '@/session/access/useHasFeatureFlag'

/** Stable while no flag changes: the recipient's networks are derived from this object. */
export function useSendFlowMerchantConfigFlags(): MerchantConfigFlags {
  // The hook calls stay at the top level and run unconditionally, since React matches hooks by
  // their order.
  const global_payouts_instant_payouts_circuit_breaker = useHasFeatureFlag(
    'global_payouts_instant_payouts_circuit_breaker',
  )
  const global_payouts_eu_private_preview = useHasFeatureFlag('global_payouts_eu_private_preview')
  const outbound_payments_disabled_debit_cards_uk = useHasFeatureFlag(
    'outbound_payments_disabled_debit_cards_uk',
  )
  const outbound_payments_disabled_debit_cards_eu = useHasFeatureFlag(
    'outbound_payments_disabled_debit_cards_eu',
  )
  const global_payouts_tillbook_rtp = useHasFeatureFlag('global_payouts_tillbook_rtp')
  const global_payouts_tillbook_sepa_instant = useHasFeatureFlag('global_payouts_tillbook_sepa_instant')
  const global_payouts_tillbook_au_instant_to_bank = useHasFeatureFlag(
    'global_payouts_tillbook_au_instant_to_bank',
  )
  // Each flag read above must appear both in the object and in the dependency list; one left out
  // of the list would keep its old value here. `money_management_enabled` is a literal and needs
  // no dependency.
  return useMemo(
    () => ({
      global_payouts_instant_payouts_circuit_breaker,
      global_payouts_eu_private_preview,
      outbound_payments_disabled_debit_cards_uk,
      outbound_payments_disabled_debit_cards_eu,
      money_management_enabled: true,
      global_payouts_tillbook_rtp,
      global_payouts_tillbook_sepa_instant,
      global_payouts_tillbook_au_instant_to_bank,
    }),
    [
      global_payouts_instant_payouts_circuit_breaker,
      global_payouts_eu_private_preview,
      outbound_payments_disabled_debit_cards_uk,
      outbound_payments_disabled_debit_cards_eu,
      global_payouts_tillbook_rtp,
      global_payouts_tillbook_sepa_instant,
      global_payouts_tillbook_au_instant_to_bank,
    ],
  )
}
