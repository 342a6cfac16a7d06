/*
 * Works out which currencies and network a merchant starts from and which features are withheld
 * from it. The hook joins the merchant's facts with the Australian alpha flag and the Holdra
 * config, then merges two lists of names: one that follows from flags and one that follows from
 * the country. Both lists only forbid, so a feature that neither names is on offer. A missing flag
 * counts as off, which withholds a feature whose flag enables it but leaves card payouts open, as
 * their flags disable.
 */
import { useMemo } from 'react'
import type { HoldraMerchantConfig } from '../../holdra/HoldraMerchantConfig'
import {
  type HoldraCurrency,
  isSupportedCurrency,
  type PaymentNetwork,
} from '../../holdra/HOLDRA_CURRENCY_CONFIGS'
import { getStorageCurrencies } from '../../holdra/storageCurrencies'
import { useIsAUAlphaEnabled } from '../../holdra/useAlphaFlags'
import { useHoldraMerchantConfig } from '../../holdra/useHoldraMerchantConfig'
import { useStable } from '@/utils/useStable'
import type { MerchantConfigFlags } from './merchantConfigFlags'
import { ALL_FEATURES, AU_COUNTRY_CODE, UK_COUNTRY_CODE, US_COUNTRY_CODE } from './moneyMovementConstants'
import { EU_PRIVATE_PREVIEW_COUNTRY_LIST, isSenderCountryInEUPrivatePreview } from './recipientCountries'

/** What money movement offers the merchant. */
export type MerchantConfiguration = {
  country: string
  /** Where money movement starts from. */
  currency: HoldraCurrency
  storageCurrencies: readonly HoldraCurrency[]
  defaultNetwork: PaymentNetwork
  /** Test a name with `isTillbookFeatureEnabled`. */
  disallowedFeatures: readonly string[]
}

type CrossBorder = { merchantCountry: string; isEuEnabled: boolean; isAUAlphaEnabled: boolean }

/**
 * The two names are withheld separately. With the EU flag off, a merchant in FR loses only
 * 'cross-border-uk-us-public-preview'; a merchant in JP loses both names whatever the flags say.
 */
export function getCrossBorderDisallowedFeatures({
  merchantCountry,
  isEuEnabled,
  isAUAlphaEnabled,
}: CrossBorder): string[] {
  const isAllowed =
    merchantCountry === UK_COUNTRY_CODE ||
    merchantCountry === US_COUNTRY_CODE ||
    (merchantCountry === AU_COUNTRY_CODE && isAUAlphaEnabled)
  const isInEuPreview = isSenderCountryInEUPrivatePreview(merchantCountry)
  return [
    ...(isAllowed || isInEuPreview ? [] : ['cross-border-wires']),
    ...(isAllowed || (isInEuPreview && isEuEnabled) ? [] : ['cross-border-uk-us-public-preview']),
  ]
}

type InstantPayouts = {
  merchantCountry: string
  instantPayoutsCircuitBreaker: boolean
  isDebitCardsUkDisabled: boolean
  isDebitCardsEuDisabled: boolean
}

/** Whether the merchant may pay to debit cards. */
export function isInstantPayoutsAllowed({
  merchantCountry,
  instantPayoutsCircuitBreaker,
  isDebitCardsUkDisabled,
  isDebitCardsEuDisabled,
}: InstantPayouts): boolean {
  // Must stay first: the breaker also stops US merchants, whom no other flag here can stop.
  if (instantPayoutsCircuitBreaker) return false
  if (merchantCountry === US_COUNTRY_CODE) return true
  if (merchantCountry === UK_COUNTRY_CODE) return !isDebitCardsUkDisabled
  return isSenderCountryInEUPrivatePreview(merchantCountry) && !isDebitCardsEuDisabled
}

const instantBankSchemes = {
  npp: [AU_COUNTRY_CODE, US_COUNTRY_CODE, UK_COUNTRY_CODE],
  rtp: [US_COUNTRY_CODE],
  sepaInstant: [US_COUNTRY_CODE, UK_COUNTRY_CODE, ...EU_PRIVATE_PREVIEW_COUNTRY_LIST],
}

type InstantToBank = {
  merchantCountry: string
  isNppEnabled: boolean
  isRtpEnabled: boolean
  isSepaInstantEnabled: boolean
}

/**
 * One scheme is enough, but its flag and its country list must both agree. With only
 * `isRtpEnabled` on, a US merchant passes and a UK merchant does not; with `isSepaInstantEnabled`
 * on, both do.
 */
export const isInstantToBankAllowed = ({
  merchantCountry,
  isNppEnabled,
  isRtpEnabled,
  isSepaInstantEnabled,
}: InstantToBank): boolean =>
  (isNppEnabled && instantBankSchemes.npp.includes(merchantCountry)) ||
  (isRtpEnabled && instantBankSchemes.rtp.includes(merchantCountry)) ||
  (isSepaInstantEnabled && instantBankSchemes.sepaInstant.includes(merchantCountry))

type Merchant = {
  merchantCountry: string
  /**
   * Read only for a country without rules of its own; elsewhere the currency comes from the Holdra
   * config or is fixed by the rules.
   */
  merchantDefaultCurrency?: string
  cryptoDisabled: boolean
  borderlessCryptoEnabled: boolean
  isCorvaneUserWithSfaOnboardingEnabled: boolean
  flags: MerchantConfigFlags
}
type Offer = { isAUAlphaEnabled: boolean; holdra: HoldraMerchantConfig | null }

/** Returns the same object until a fact changes: the networks of every payout method are derived from it. */
export function useResolveMerchantConfiguration(options: Merchant): MerchantConfiguration {
  // The memo below compares its inputs by identity, so an options object built anew on each render
  // would defeat it without this step.
  const merchant = useStable(options)
  const isAUAlphaEnabled = useIsAUAlphaEnabled()
  const holdra = useHoldraMerchantConfig(merchant.merchantCountry)
  return useMemo(() => {
    const offer = { isAUAlphaEnabled, holdra }
    const { disallowedFeatures, ...start } = applyCountryRules(merchant, offer)
    // The country's rules may repeat a name.
    const all = new Set([...listDisallowedFeatures(merchant, offer), ...disallowedFeatures])
    return { country: merchant.merchantCountry, ...start, disallowedFeatures: [...all] }
  }, [merchant, isAUAlphaEnabled, holdra])
}

function listDisallowedFeatures(
  { merchantCountry, flags }: Merchant,
  { isAUAlphaEnabled, holdra }: Offer,
): string[] {
  const mayPayToCards = isInstantPayoutsAllowed({
    merchantCountry,
    instantPayoutsCircuitBreaker: Boolean(flags.global_payouts_instant_payouts_circuit_breaker),
    isDebitCardsUkDisabled: Boolean(flags.outbound_payments_disabled_debit_cards_uk),
    isDebitCardsEuDisabled: Boolean(flags.outbound_payments_disabled_debit_cards_eu),
  })
  const mayPayToBanksInstantly = isInstantToBankAllowed({
    merchantCountry,
    isNppEnabled: Boolean(flags.global_payouts_tillbook_au_instant_to_bank),
    isRtpEnabled: Boolean(flags.global_payouts_tillbook_rtp),
    isSepaInstantEnabled: Boolean(flags.global_payouts_tillbook_sepa_instant),
  })
  // Turns permissions into prohibitions: a name is withheld when its value is false or undefined.
  // While `holdra` is null, 'fa-instant-transfer' is therefore withheld.
  const allowed: [feature: string, isAllowed: boolean | undefined][] = [
    ['payout-links-multi-currency', flags.payout_links_multi_currency],
    ['tax-reporting-1099-tin', flags.global_payouts_tax_reporting_1099_tin],
    ['tax-reporting-w8w9', flags.global_payouts_tax_reporting_w8w9],
    ['bacs-inbound-transfers', flags.bacs_inbound_transfers_tillbook],
    ['instant-payouts', mayPayToCards],
    ['fa-instant-transfer', holdra?.send.instantTransfers.supported],
    ['instant-to-bank', mayPayToBanksInstantly],
  ]
  return [
    ...allowed.filter(([, isAllowed]) => !isAllowed).map(([feature]) => feature),
    ...getCrossBorderDisallowedFeatures({
      merchantCountry,
      isEuEnabled: Boolean(flags.global_payouts_eu_private_preview),
      isAUAlphaEnabled,
    }),
  ]
}

const withoutCrypto = (cryptoDisabled: boolean) => (cryptoDisabled ? ['crypto'] : [])
const notInAustralia = ['cardora', 'scheduled-payouts', 'v2v1-balance-transfer']

const usdNetwork: PaymentNetwork = 'ach'
/**
 * Leaves the Holdra config out on purpose of the result: one currency, the same one for storage,
 * and always the 'ach' network. Rules that spread `start` instead keep what the config says.
 */
const startFrom = (currency: HoldraCurrency) => ({
  currency,
  storageCurrencies: [currency],
  defaultNetwork: usdNetwork,
})

/** What the merchant's country adds to the disallowed features, and the currencies that it starts from. */
function applyCountryRules(
  {
    merchantCountry,
    merchantDefaultCurrency = '',
    cryptoDisabled,
    borderlessCryptoEnabled,
    isCorvaneUserWithSfaOnboardingEnabled,
    flags,
  }: Merchant,
  { isAUAlphaEnabled, holdra }: Offer,
): Omit<MerchantConfiguration, 'country'> {
  const currency = holdra?.defaultCurrency ?? 'usd'
  // Without a config this comes to 'usd' and 'ach'. The config's full set of storage currencies is
  // used only while `money_management_enabled` is off; otherwise the default currency stands
  // alone.
  const start = {
    currency,
    storageCurrencies: holdra && !flags.money_management_enabled ? getStorageCurrencies(holdra) : [currency],
    defaultNetwork: holdra?.send.defaultNetwork ?? usdNetwork,
  }

  // Decided before the country, so none of the country rules below apply to such a merchant. The
  // names that follow from flags are still added by the hook.
  if (borderlessCryptoEnabled) return { ...startFrom('usdc'), disallowedFeatures: ['inbound-transfers'] }
  if (isSenderCountryInEUPrivatePreview(merchantCountry)) {
    return {
      ...start,
      disallowedFeatures: ['crypto', 'inbound-transfers', 'domestic-wires', 'payout-links'],
    }
  }
  switch (merchantCountry) {
    case US_COUNTRY_CODE: {
      // Replaces both currency fields of `start`, so a US merchant has a single storage currency
      // even if the config lists more. They must change together, or the starting currency would
      // be missing from storage.
      const first = isCorvaneUserWithSfaOnboardingEnabled ? 'usdc' : currency
      return {
        ...start,
        currency: first,
        storageCurrencies: [first],
        disallowedFeatures: withoutCrypto(cryptoDisabled),
      }
    }
    case UK_COUNTRY_CODE:
      return {
        ...start,
        disallowedFeatures: ['inbound-transfers', 'domestic-wires', ...withoutCrypto(cryptoDisabled)],
      }
    case AU_COUNTRY_CODE:
      // Without the alpha, the config is ignored too: the merchant starts from 'usd', and the
      // Australian names are added to `ALL_FEATURES`.
      return isAUAlphaEnabled
        ? {
            ...start,
            disallowedFeatures: ['crypto', 'inbound-transfers', 'domestic-wires', ...notInAustralia],
          }
        : { ...startFrom('usd'), disallowedFeatures: [...ALL_FEATURES, ...notInAustralia] }
    // A default currency that is missing or not supported becomes 'usd', so the result always
    // holds a usable `HoldraCurrency`.
    default:
      return {
        ...startFrom(isSupportedCurrency(merchantDefaultCurrency) ? merchantDefaultCurrency : 'usd'),
        disallowedFeatures: ALL_FEATURES,
      }
  }
}
