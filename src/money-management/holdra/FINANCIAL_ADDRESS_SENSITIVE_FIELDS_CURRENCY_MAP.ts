import type { V2FinancialAddressesOpenEnumFinancialAddressIncludes as Include } from '@contracts/v2.types'

/** What the server must be asked to send in full, by currency. */
export const FINANCIAL_ADDRESS_SENSITIVE_FIELDS_CURRENCY_MAP: Readonly<Record<string, readonly Include[]>> = {
  aud: ['credentials_au_bank_account_account_number'],
  cad: ['credentials_ca_bank_account_account_number'],
}
