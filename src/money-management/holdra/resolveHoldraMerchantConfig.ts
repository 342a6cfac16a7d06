/*
 * Turns a country's flag-dependent configuration into plain values. Gated booleans become true or
 * false, gated list entries are expanded or dropped, and each storage currency is merged with its
 * general currency configuration. Readers of the result therefore need no flags, but it holds only
 * for the flags passed in.
 */
import { resolveFlaggable, resolveFlaggableArray } from './flaggable'
import { HOLDRA_COUNTRY_CONFIGS, type HoldraFlags, type StorageCurrencyEntry } from './HOLDRA_COUNTRY_CONFIGS'
import { HOLDRA_CURRENCY_CONFIGS } from './HOLDRA_CURRENCY_CONFIGS'
import type { HoldraMerchantConfig, StorageCurrency } from './HoldraMerchantConfig'

/** Resolves a country's configuration with the given flags. Throws unless `isHoldraCountry(country)`. */
export function resolveHoldraMerchantConfig(country: string, flags: HoldraFlags): HoldraMerchantConfig {
  const config = HOLDRA_COUNTRY_CONFIGS[country]
  if (!config) throw new Error(`Holdra is not offered in "${country}"`)
  const { countryCode, defaultCurrency, send, financialAccount } = config
  const { supported, supportedCurrencies } = send.instantTransfers
  // Support also needs a currency list below, so `supported: true` comes with one.
  const hasInstantTransfers = resolveFlaggable(supported, flags)
  // Builds a new object on each call; `useHoldraMerchantConfig` memoizes it for callers that rely
  // on identity.
  return {
    countryCode,
    defaultCurrency,
    send: {
      supported: resolveFlaggable(send.supported, flags),
      defaultNetwork: send.defaultNetwork,
      instantTransfers:
        hasInstantTransfers && supportedCurrencies
          ? { supported: true, supportedCurrencies: resolveFlaggableArray(supportedCurrencies, flags) }
          : { supported: false },
      fiatTransfers: {
        ...send.fiatTransfers,
        supportedCountries: resolveFlaggableArray(send.fiatTransfers.supportedCountries, flags),
      },
    },
    financialAccount: {
      storage: {
        supported: resolveFlaggable(financialAccount.storage.supported, flags),
        currencies: resolveFlaggableArray(financialAccount.storage.currencies, flags).map((entry) =>
          resolveHoldraCurrencyConfig(entry, flags),
        ),
      },
    },
  }
}

function resolveHoldraCurrencyConfig(
  { currency, capabilities: { fund, send } }: StorageCurrencyEntry,
  flags: HoldraFlags,
): StorageCurrency {
  // The spread comes first, so the capabilities resolved for this country override a field of that
  // name in the currency configuration.
  return {
    ...HOLDRA_CURRENCY_CONFIGS[currency],
    capabilities: {
      fund: { financialAddress: resolveFlaggable(fund.financialAddress, flags) },
      send: resolveFlaggable(send, flags),
    },
  }
}
