import type { FinancialAddressCredentials } from '../financialAddress/NormalizedFinancialAddress'
import {
  normalizeV1FinancialAddress,
  normalizeV2FinancialAddress,
} from '../financialAddress/normalizeFinancialAddress'
import type { ListFinancialAddressesQuery } from '../financialAddress/useListFinancialAddressesQuery.generated'
import type { ListFinancialAddressesV2Query } from '../financialAddress/useListFinancialAddressesV2Query.generated'

type V1Record = NonNullable<ListFinancialAddressesQuery['v2ListFinancialAddresses']>['data'][number]
type V2Record = NonNullable<ListFinancialAddressesV2Query['v2ListFinancialAddressesV2']>['data'][number]

type Details<Name extends string> = Partial<Record<Name, string | null>> | null

/** Bank details to which the business can send money from outside. */
export type AddFundsFinancialAddress = {
  id: string
  /** "active" or "pending". */
  status: string
  currency: string
  /** Null until the server has issued them. */
  credentials: {
    /** Wallets, and banks of other kinds, have only this. */
    type: string
    usBankAccount: Details<'routingNumber' | 'accountNumber' | 'bankName' | 'accountHolderName' | 'bic'>
    gbBankAccount: Details<'accountNumber' | 'sortCode' | 'accountHolderName' | 'iban' | 'bic'>
    sepaBankAccount: Details<'iban' | 'bic' | 'accountHolderName' | 'bankName'>
    mxBankAccount: Details<'accountHolderName' | 'clabe'>
  } | null
}

const isUsable = ({ status }: { status: string }) => status === 'active' || status === 'pending'

/** For addresses of the API's version 1. */
export const buildFinancialAddresses = (
  addresses: readonly V1Record[] | null | undefined,
): AddFundsFinancialAddress[] =>
  (addresses ?? []).filter(isUsable).map((address) => {
    const { id, status, currency, credentials } = normalizeV1FinancialAddress(address)
    return { id, status, currency, credentials: credentials && buildCredentials(credentials) }
  })

/** For addresses of the API's version 2. */
export const buildV2FinancialAddresses = (
  addresses: readonly V2Record[] | null | undefined,
): AddFundsFinancialAddress[] =>
  (addresses ?? []).filter(isUsable).map((address) => {
    const { id, status, bank_account: bank, crypto_wallet: wallet, settlement_currency } = address
    const { credentials } = normalizeV2FinancialAddress(address)
    return {
      id,
      status,
      // A wallet, and a bank account that is not issued yet, have only the currency that they settle in.
      currency: bank?.currency || settlement_currency || 'usd',
      // A wallet that is not issued yet has a type already, but nothing to send money to.
      credentials: credentials && (bank || wallet) ? buildCredentials(credentials) : null,
    }
  })

function buildCredentials({
  type,
  us_bank_account: us,
  gb_bank_account: gb,
  sepa_bank_account: sepa,
  mx_bank_account: mx,
}: FinancialAddressCredentials): AddFundsFinancialAddress['credentials'] {
  return {
    type,
    usBankAccount: us
      ? {
          routingNumber: us.routing_number,
          accountNumber: us.account_number,
          bankName: us.bank_name,
          accountHolderName: us.account_holder_name,
          bic: us.bic,
        }
      : null,
    gbBankAccount: gb
      ? {
          accountNumber: gb.account_number,
          sortCode: gb.sort_code,
          accountHolderName: gb.account_holder_name,
          iban: gb.iban,
          bic: gb.bic,
        }
      : null,
    sepaBankAccount: sepa
      ? {
          iban: sepa.iban,
          bic: sepa.bic,
          accountHolderName: sepa.account_holder_name,
          bankName: sepa.bank_name,
        }
      : null,
    mxBankAccount: mx ? { accountHolderName: mx.account_holder_name, clabe: mx.clabe } : null,
  }
}
