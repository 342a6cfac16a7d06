import type { HoldraCurrency } from './HOLDRA_CURRENCY_CONFIGS'
import type { HoldraMerchantConfig, StorageCurrency } from './HoldraMerchantConfig'

type WithStorage = Pick<HoldraMerchantConfig, 'financialAccount'>

/** The currencies that the merchant's accounts can hold. */
export const getStorageCurrencies = (config: WithStorage): HoldraCurrency[] =>
  supportedEntries(config).map(({ currency }) => currency)

/** The currencies that can be paid into them at a financial address. */
export const getFinancialAddressFundingCurrencies = (config: WithStorage): HoldraCurrency[] =>
  supportedEntries(config)
    .filter(isFundable)
    .map(({ currency }) => currency)

const supportedEntries = ({ financialAccount: { storage } }: WithStorage) =>
  storage.supported ? storage.currencies : []

/** Stablecoins arrive at a wallet, which needs no bank details. */
const isFundable = ({ capabilities, type, funding }: StorageCurrency) =>
  capabilities.fund.financialAddress &&
  (type === 'crypto' || Boolean(funding.financialAddress?.credentialTypes.length))
