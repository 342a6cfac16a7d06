/*
 * Maps a currency code to the kind of address that holds it, in fine or coarse form. Both lookups
 * go through one table, and unknown codes give null.
 */
import type { V2FinancialAddressesCurrency as AddressCurrency } from '@contracts/v2.generated'
import type { CredentialType } from './NormalizedFinancialAddress'

/**
 * The Record type demands an entry for each contract currency, so adding one there fails type
 * checking until it is mapped here.
 */
const credentialTypes: Record<AddressCurrency, CredentialType> = {
  usd: 'us_bank_account',
  gbp: 'gb_bank_account',
  eur: 'sepa_bank_account',
  mxn: 'mx_bank_account',
  aud: 'au_bank_account',
  cad: 'ca_bank_account',
  usdc: 'crypto_wallet',
  ousd: 'crypto_wallet',
}

/** Expects a lower-case code. */
export const isAddressCurrency = (currency: string): currency is AddressCurrency =>
  Object.hasOwn(credentialTypes, currency)

/** The credential type of an address in this currency; null when the currency has no addresses. */
export const currencyToFinancialAddressCredentialType = (currency: string): CredentialType | null =>
  isAddressCurrency(currency) ? credentialTypes[currency] : null

/**
 * Folds the country-specific bank types into one: gbp gives gb_bank_account, hence bank_account.
 * Null and crypto_wallet pass through unchanged.
 */
export function currencyToFinancialAddressType(currency: string): 'bank_account' | 'crypto_wallet' | null {
  const type = currencyToFinancialAddressCredentialType(currency)
  return type === null || type === 'crypto_wallet' ? type : 'bank_account'
}
