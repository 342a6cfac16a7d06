/*
 * Turns address records from both API versions into one shape, so that callers need not know which
 * version answered. Version 1 already nests its credentials that way; version 2 records are
 * rebuilt by credentialsOf.
 */
import type { FinancialAddressCredentials, NormalizedFinancialAddress } from './NormalizedFinancialAddress'
import type { ListFinancialAddressesQuery } from './useListFinancialAddressesQuery.generated'
import type { ListFinancialAddressesV2Query } from './useListFinancialAddressesV2Query.generated'

type V1Record = NonNullable<ListFinancialAddressesQuery['v2ListFinancialAddresses']>['data'][number]
type V2Record = NonNullable<ListFinancialAddressesV2Query['v2ListFinancialAddressesV2']>['data'][number]

/**
 * Version 2 names a bank account by its number scheme, version 1 by country or region.
 */
const credentialTypes: Record<string, string> = {
  aba: 'us_bank_account',
  sort_code: 'gb_bank_account',
  iban: 'sepa_bank_account',
  clabe: 'mx_bank_account',
  bsb: 'au_bank_account',
  cpa: 'ca_bank_account',
}

export const normalizeV1FinancialAddress = ({
  id,
  status,
  currency,
  settlement_currency,
  credentials,
}: V1Record): NormalizedFinancialAddress => ({ id, status, currency, settlement_currency, credentials })

/**
 * Currency comes from the bank account; a record without one, such as a wallet, is reported as
 * usdc.
 */
export const normalizeV2FinancialAddress = (record: V2Record): NormalizedFinancialAddress => ({
  id: record.id,
  status: record.status,
  currency: record.bank_account?.currency || 'usdc',
  settlement_currency: record.settlement_currency,
  credentials: credentialsOf(record),
})

/**
 * Spread first for wallets, so that each bank field is present and null.
 */
const noCredentials = {
  us_bank_account: null,
  gb_bank_account: null,
  sepa_bank_account: null,
  mx_bank_account: null,
  au_bank_account: null,
  ca_bank_account: null,
  crypto_wallet: null,
}

function credentialsOf({
  type,
  bank_account: bank,
  crypto_wallet,
}: V2Record): FinancialAddressCredentials | null {
  if (type === 'crypto_wallet') return { ...noCredentials, type, crypto_wallet }
  // The address itself stays in the list, with null credentials.
  if (!bank) return null
  // A scheme missing from the table keeps its own name as the type.
  return {
    type: credentialTypes[bank.type] ?? bank.type,
    us_bank_account: bank.aba,
    gb_bank_account: bank.sort_code,
    sepa_bank_account: bank.iban && sepaAccountOf(bank.iban),
    mx_bank_account: bank.clabe,
    au_bank_account: bank.bsb,
    ca_bank_account: bank.cpa,
    crypto_wallet: null,
  }
}

type Iban = NonNullable<NonNullable<V2Record['bank_account']>['iban']>

/**
 * A missing iban becomes an empty string, while the other fields may stay null.
 */
const sepaAccountOf = ({ iban, bic, account_holder_name, bank_name, country }: Iban) => ({
  iban: iban ?? '',
  bic,
  account_holder_name,
  bank_name,
  country,
})
