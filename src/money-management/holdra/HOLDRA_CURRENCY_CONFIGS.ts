/*
 * Describes the currencies an account can hold: whether they are fiat or stablecoins, how they are
 * sent by default and where they can be paid in. Two builders fill one table, and the table's keys
 * then serve as the list against which codes are checked.
 */
import {
  AU_BANK_ACCOUNT_CONFIG,
  type BankAccountConfig,
  CA_BANK_ACCOUNT_CONFIG,
  GB_BANK_ACCOUNT_CONFIG,
  SEPA_BANK_ACCOUNT_CONFIG,
  US_BANK_ACCOUNT_CONFIG,
} from './bankAccountConfigs'
import type { FinancialAddressCredentialType } from './financialAddressEnums'

export type PaymentNetwork = 'ach' | 'acss' | 'becs' | 'fps' | 'sepa_credit_transfer'
export type HoldraCurrency = 'aud' | 'cad' | 'eur' | 'gbp' | 'ousd' | 'usd' | 'usdc'

export type HoldraCurrencyConfig = {
  currency: HoldraCurrency
  type: 'fiat' | 'crypto'
  /** The default payment network; undefined for stablecoins. */
  defaultNetwork?: PaymentNetwork
  /** The kinds of bank details at which the currency can be paid in. */
  funding: { financialAddress?: { credentialTypes: FinancialAddressCredentialType[] } }
}

/**
 * Takes the credential type from the bank account config, so the two cannot drift apart: gbp
 * accepts just the type named in `GB_BANK_ACCOUNT_CONFIG`.
 */
const fiat = (
  currency: HoldraCurrency,
  defaultNetwork: PaymentNetwork,
  { credentialType }: BankAccountConfig,
): HoldraCurrencyConfig => ({
  currency,
  defaultNetwork,
  type: 'fiat',
  funding: { financialAddress: { credentialTypes: [credentialType] } },
})

/**
 * With no `financialAddress`, readers must use optional chaining to reach the credential types.
 */
const stablecoin = (currency: HoldraCurrency): HoldraCurrencyConfig => ({
  currency,
  type: 'crypto',
  funding: {},
})

/** The currencies that a Holdra account can hold. */
export const HOLDRA_CURRENCY_CONFIGS: Record<HoldraCurrency, HoldraCurrencyConfig> = {
  aud: fiat('aud', 'becs', AU_BANK_ACCOUNT_CONFIG),
  cad: fiat('cad', 'acss', CA_BANK_ACCOUNT_CONFIG),
  eur: fiat('eur', 'sepa_credit_transfer', SEPA_BANK_ACCOUNT_CONFIG),
  gbp: fiat('gbp', 'fps', GB_BANK_ACCOUNT_CONFIG),
  ousd: stablecoin('ousd'),
  usd: fiat('usd', 'ach', US_BANK_ACCOUNT_CONFIG),
  usdc: stablecoin('usdc'),
}

/**
 * `Object.keys` returns plain strings, hence the cast; the table's Record type limits its keys to
 * these codes.
 */
export const SUPPORTED_CURRENCIES = Object.keys(HOLDRA_CURRENCY_CONFIGS) as HoldraCurrency[]

/** Expects a lower-case code. */
export const isSupportedCurrency = (currency: string): currency is HoldraCurrency =>
  SUPPORTED_CURRENCIES.some((supported) => supported === currency)
