/*
 * Keeps the rights for listing and for creating addresses apart, so a token can grant the first
 * without the second, and names the fields that the details component includes in live mode.
 */
import type { V2FinancialAddressesOpenEnumFinancialAddressIncludes as Include } from '@contracts/v2.generated'

export const addressListPermissions = {
  Query_v2ListFinancialAddresses: true,
  Query_v2ListFinancialAddressesV2: true,
} as const

export const addressCreatePermissions = {
  Mutation_v2CreateFinancialAddress: true,
  Mutation_v2CreateFinancialAddressV2: true,
} as const

/** Account numbers that the server otherwise masks. */
export const unmaskedAddressFields: readonly Include[] = [
  'credentials_us_bank_account_account_number',
  'credentials_gb_bank_account_account_number',
  'credentials_sepa_bank_account_iban',
]
