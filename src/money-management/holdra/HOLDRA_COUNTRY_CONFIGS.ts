/*
 * Builds a lookup table, keyed by country code, of how merchants in a country can send money and
 * which currencies they can store. Nothing here reads a flag: a gated value stays in the table as
 * an object naming its flag, and has to be resolved against the current flags before use. The
 * United States, the United Kingdom and Australia are written out, while the euro countries share
 * one template. Small helpers and shared lists fill the configs, so a change to one of them
 * reaches several countries at once.
 */
import type { useFlags } from '../core/flags'
import {
  AU_SUPPORTED_RECIPIENT_COUNTRIES,
  PHASE_5_PRIVATE_PREVIEW_COUNTRIES_KYC,
  PUBLIC_PREVIEW_COUNTRIES,
} from '../sendMoney/rules/recipientCountries'
import type { FlaggableBoolean, FlaggableList } from './flaggable'
import type { HoldraCurrency, PaymentNetwork } from './HOLDRA_CURRENCY_CONFIGS'

/**
 * Derived from the hook's return type, so the flag names used below must be keys of what it
 * returns.
 */
export type HoldraFlags = ReturnType<typeof useFlags>
type Flag = keyof HoldraFlags
/**
 * Resolve this before testing it: the `{ flag }` form is an object, hence truthy even while its
 * flag is off.
 */
type Switch = FlaggableBoolean<Flag>

export type StorageCurrencyEntry = {
  currency: HoldraCurrency
  capabilities: { fund: { financialAddress: Switch }; send: Switch }
}

/** What a country offers. Some values are gated by a feature flag. */
export type HoldraCountryConfig = {
  countryCode: string
  defaultCurrency: HoldraCurrency
  send: {
    supported: Switch
    defaultNetwork: PaymentNetwork
    instantTransfers: { supported: Switch; supportedCurrencies?: FlaggableList<HoldraCurrency, Flag> }
    /**
     * These two switches are plain booleans, so a flag can gate fiat transfers through
     * `send.supported` or the country list, but not here.
     */
    fiatTransfers: {
      supported: boolean
      crossBorderSupported: boolean
      supportedCountries: FlaggableList<string, Flag>
    }
  }
  financialAccount: {
    storage: { supported: Switch; currencies: FlaggableList<StorageCurrencyEntry, Flag> }
  }
}

/**
 * Shared by the US, GB and AU configs. With the flag off it stands for usd, usdc and gbp; with it
 * on, aud joins them.
 */
const INSTANT_TRANSFER_CURRENCIES: FlaggableList<HoldraCurrency, Flag> = [
  'usd',
  'usdc',
  'gbp',
  { flag: 'enable_business_network_fa_to_fa_transfers_aud', values: ['aud'] },
]

/**
 * Australia nests this list inside a gated entry of its own, so the flag in here can sit two
 * levels deep.
 */
const defaultFiatSupportedCountries: FlaggableList<string, Flag> = [
  ...PUBLIC_PREVIEW_COUNTRIES,
  {
    flag: 'recipient_payouts_cbp_phase_5_kyc_updates_private_preview',
    values: PHASE_5_PRIVATE_PREVIEW_COUNTRIES_KYC,
  },
]

/**
 * Gives one entry per currency with funding and sending both on: `hold('usd', 'gbp')` yields two.
 * Spread the result for currencies that need no flag, or pass it as the `values` of a gated entry.
 */
const hold = (...currencies: HoldraCurrency[]): StorageCurrencyEntry[] =>
  currencies.map((currency) => ({
    currency,
    capabilities: { fund: { financialAddress: true }, send: true },
  }))

const fiatTransfersTo = (supportedCountries: FlaggableList<string, Flag>) => ({
  supported: true,
  crossBorderSupported: true,
  supportedCountries,
})

/**
 * Four currencies are held without a flag; the three gated entries can bring that to seven.
 */
const UNITED_STATES: HoldraCountryConfig = {
  countryCode: 'US',
  defaultCurrency: 'usd',
  send: {
    supported: true,
    defaultNetwork: 'ach',
    instantTransfers: { supported: true, supportedCurrencies: INSTANT_TRANSFER_CURRENCIES },
    fiatTransfers: fiatTransfersTo(defaultFiatSupportedCountries),
  },
  financialAccount: {
    storage: {
      supported: true,
      currencies: [
        ...hold('usd', 'gbp', 'eur', 'usdc'),
        { flag: 'enable_project_ombrel_ousd', values: hold('ousd') },
        { flag: 'mmc_enable_holdra_au_alpha', values: hold('aud') },
        { flag: 'mmc_enable_holdra_ca_alpha', values: hold('cad') },
      ],
    },
  },
}

const UNITED_KINGDOM: HoldraCountryConfig = {
  countryCode: 'GB',
  defaultCurrency: 'gbp',
  send: {
    supported: true,
    defaultNetwork: 'fps',
    instantTransfers: { supported: true, supportedCurrencies: INSTANT_TRANSFER_CURRENCIES },
    fiatTransfers: fiatTransfersTo(defaultFiatSupportedCountries),
  },
  financialAccount: {
    storage: {
      supported: true,
      currencies: [...hold('gbp', 'usd', 'eur'), { flag: 'mmc_enable_holdra_au_alpha', values: hold('aud') }],
    },
  },
}

/**
 * The storage list is not empty while the alpha flag is off, so check `supported` before using
 * `currencies`.
 */
const AUSTRALIA: HoldraCountryConfig = {
  countryCode: 'AU',
  defaultCurrency: 'aud',
  send: {
    supported: { flag: 'mmc_enable_holdra_au_alpha' },
    defaultNetwork: 'becs',
    instantTransfers: {
      supported: { flag: 'enable_business_network_fa_to_fa_transfers_aud' },
      supportedCurrencies: INSTANT_TRANSFER_CURRENCIES,
    },
    fiatTransfers: fiatTransfersTo([
      ...AU_SUPPORTED_RECIPIENT_COUNTRIES,
      { flag: 'direct_fa_au_alpha_v2', values: defaultFiatSupportedCountries },
    ]),
  },
  financialAccount: {
    storage: {
      supported: { flag: 'mmc_enable_holdra_au_alpha' },
      currencies: [
        ...hold('aud', 'usd', 'gbp', 'eur'),
        { flag: 'mmc_enable_holdra_ca_alpha', values: hold('cad') },
      ],
    },
  },
}

/**
 * Sending is on without a flag, but one flag gates both storage and its currencies, so with it off
 * the list is empty too.
 */
const europeanCountry = (countryCode: string): HoldraCountryConfig => ({
  countryCode,
  defaultCurrency: 'eur',
  send: {
    supported: true,
    defaultNetwork: 'sepa_credit_transfer',
    instantTransfers: { supported: false },
    fiatTransfers: fiatTransfersTo(defaultFiatSupportedCountries),
  },
  financialAccount: {
    storage: {
      supported: { flag: 'global_payouts_eu_private_preview' },
      currencies: [{ flag: 'global_payouts_eu_private_preview', values: hold('eur', 'usd', 'gbp') }],
    },
  },
})

/**
 * Keep single spaces between the codes: a double space would add a country with an empty code.
 */
const europeanCountries = 'AT BE BG HR CY EE FI FR DE GR IE IT LV LT LU MT NL PT SK SI ES'
  .split(' ')
  .map(europeanCountry)

/**
 * A country outside the list gives undefined here, whatever the type says, so check with
 * `isHoldraCountry` first. If two configs had the same code, the later one would win.
 */
export const HOLDRA_COUNTRY_CONFIGS: Readonly<Record<string, HoldraCountryConfig>> = Object.fromEntries(
  [UNITED_STATES, UNITED_KINGDOM, AUSTRALIA, ...europeanCountries].map((config) => [
    config.countryCode,
    config,
  ]),
)

/** Expects an upper-case code. */
export const isHoldraCountry = (country: string): boolean => Object.hasOwn(HOLDRA_COUNTRY_CONFIGS, country)
