import type { FinancialAddressCredentialType } from '../holdra/financialAddressEnums'

export type CredentialType = `${FinancialAddressCredentialType}` | 'crypto_wallet'

type Fields<Name extends string> = Partial<Record<Name, string | null>>

export type PostalAddress = Fields<'line1' | 'line2' | 'town' | 'city' | 'state' | 'postal_code' | 'country'>

/** Which of these are present depends on the API version: `bic`, `last4`, and `iban` for UK accounts. */
type Shared = 'account_holder_name' | 'bic' | 'last4'

/** The field named by `type` is set; the others are null or undefined. */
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

/** Where an account receives money in one currency, in one shape for both API versions. */
export type NormalizedFinancialAddress = {
  id: string
  status: string
  /** The currency that payers send. */
  currency: string
  /** The currency credited to the account: the stablecoin, for an address that funds a stablecoin balance. */
  settlement_currency: string | null
  /** Null until the server has issued them. */
  credentials: FinancialAddressCredentials | null
}

/** The currency of the balance that an address pays into. */
export const currencyKeyOf = ({
  settlement_currency: settled,
  currency,
}: Pick<NormalizedFinancialAddress, 'currency' | 'settlement_currency'>): string => settled || currency
