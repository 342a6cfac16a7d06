import type { HoldraCurrency, HoldraCurrencyConfig, PaymentNetwork } from './HOLDRA_CURRENCY_CONFIGS'

export type StorageCurrency = HoldraCurrencyConfig & {
  capabilities: { fund: { financialAddress: boolean }; send: boolean }
}

/** What a merchant can do with Holdra, given their country and the current flags. */
export type HoldraMerchantConfig = {
  countryCode: string
  defaultCurrency: HoldraCurrency
  send: {
    supported: boolean
    defaultNetwork: PaymentNetwork
    instantTransfers: { supported: true; supportedCurrencies: HoldraCurrency[] } | { supported: false }
    fiatTransfers: { supported: boolean; crossBorderSupported: boolean; supportedCountries: string[] }
  }
  /** Ignore `currencies` when `supported` is false. */
  financialAccount: { storage: { supported: boolean; currencies: StorageCurrency[] } }
}
