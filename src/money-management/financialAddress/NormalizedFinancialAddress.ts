import type { FinancialAddressCredentialType } from '../holdra/financialAddressEnums'

export type CredentialType = `${FinancialAddressCredentialType}` | 'crypto_wallet'

type Fields<Name extends string> = Partial<Record<Name, string | null>>

export type PostalAddress = Fields<'line1' | 'line2' | 'town' | 'city' | 'state' | 'postal_code' | 'country'>

/** Which extra fields come depends on the server's generation: `bic` and `last4`, and the British `iban`. */
type Shared = 'account_holder_name' | 'bic' | 'last4'

/** The record named by `type` is filled; the others are null or absent. */
export type FinancialAddressCredentials = {
  /** A `CredentialType`, or a kind that the app does not know yet. */
  type: string
  us_bank_account?:
    | (Fields<Shared | 'account_number' | 'routing_number' | 'bank_name'> & {
        account_holder_address?: PostalAddress | null
      })
    | null
  gb_bank_account?: Fields<Shared | 'account_number' | 'sort_code' | 'iban'> | null
  sepa_bank_account?: Fields<Shared | 'iban' | 'bank_name' | 'country'> | null
  mx_bank_account?: Fields<'account_holder_name' | 'clabe'> | null
  au_bank_account?: Fields<Shared | 'bsb' | 'account_number' | 'bank_name'> | null
  ca_bank_account?: Fields<
    Shared | 'account_number' | 'bank_name' | 'institution_number' | 'transit_number'
  > | null
  crypto_wallet?: Fields<'address' | 'network' | 'memo'> | null
}

/** Where an account receives money in one currency, whichever generation of the API told of it. */
export type NormalizedFinancialAddress = {
  id: string
  status: string
  /** What payers send. */
  currency: string
  /** What it becomes in the account: the stablecoin, for an address that pays into a stablecoin balance. */
  settlement_currency: string | null
  /** Null until the server has given any. */
  credentials: FinancialAddressCredentials | null
}

/** The balance that an address pays into. */
export const currencyKeyOf = ({
  settlement_currency: settled,
  currency,
}: Pick<NormalizedFinancialAddress, 'currency' | 'settlement_currency'>): string => settled || currency
