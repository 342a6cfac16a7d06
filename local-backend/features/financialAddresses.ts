/*
 * Serves queries and mutations for the addresses that payers send money to, kept on a financial
 * account. Creating goes through open, which refuses a duplicate before it touches the account,
 * and the result is then turned into a record for the API version that asked. Both record builders
 * work out a status from the clock and share bankRecords and walletRecord. They differ in type
 * names and in whether the account number is shown without being asked for. Crediting an address
 * books a ledger entry against the account that owns it.
 */
import type {
  V2FinancialAddressesBankAccount,
  V2FinancialAddressesFinancialAddress,
  V2FinancialAddressesFinancialAddressLegacy,
} from '@contracts/v2.generated'
import type { Caller } from '../api/caller'
import type { Feature } from '../api/endpoints'
import { missing, ApiError, invalidParameter } from '../api/errors'
import { financialAccount, outside } from '../ledger/entries'
import { type FinancialAddress, openAddress } from '../ledger/financialAccounts'
import { book } from '../ledger/ledger'
import { findAccount } from './financialAccounts'

/** Both versions of the API return the same addresses. */
export const financialAddresses: Feature = {
  query: {
    // The legacy list hides account numbers unless include names them; a missing include counts as
    // an empty list.
    v2ListFinancialAddresses: ({ financial_account, include }, caller) => ({
      __typename: 'V2FinancialAddressesListLegacyResponse',
      data: findAccount(caller, financial_account).addresses.map((address) =>
        legacyAddressRecord(caller, address, include ?? []),
      ),
    }),
    v2ListFinancialAddressesV2: ({ financial_account }, caller) => ({
      __typename: 'V2FinancialAddressesListResponse',
      data: findAccount(caller, financial_account).addresses.map((address) => addressRecord(caller, address)),
    }),
  },
  mutation: {
    v2CreateFinancialAddress: ({ financial_account, type, settlement_currency, crypto_wallet }, caller) => {
      // The legacy request names a credential type instead of a currency, so the table is read
      // backwards: 'sepa_bank_account' gives 'eur'. A type that is not in the table, such as
      // 'crypto_wallet', gives undefined, and the next line falls back to the settlement currency
      // and then to 'usdc'.
      const sent = Object.keys(credentialTypes).find((currency) => credentialTypes[currency]?.[0] === type)
      const request = { currency: sent ?? settlement_currency ?? 'usdc', settlement_currency, crypto_wallet }
      // The empty include list keeps account_number null in the reply, even if the address is
      // already active.
      return legacyAddressRecord(caller, open(caller, financial_account, request), [])
    },
    v2CreateFinancialAddressV2: (
      { financial_account, settlement_currency, bank_account, crypto_wallet },
      caller,
    ) => {
      // The currency of the bank account wins over the settlement currency, so a request for a gbp
      // account settled in usd opens a gbp address.
      const currency = bank_account?.currency ?? settlement_currency ?? 'usdc'
      const request = { currency, settlement_currency, crypto_wallet }
      return addressRecord(caller, open(caller, financial_account, request))
    },
    v2CreditFinancialAddress: ({ id, amount }, { ledger, testMode }) => {
      if (!testMode) throw new ApiError(400, { code: 'livemode_mismatch', message: 'Only in test mode.' })
      // The request carries just an address id, so the owning account is found by searching the
      // addresses of each account in the ledger.
      const account = ledger.financialAccounts.find(({ addresses }) =>
        addresses.some((known) => known.id === id),
      )
      if (!account) throw missing('financial address')
      // Zero is refused along with negative amounts, and so is a currency missing from the
      // account's list. Both checks come before book, so a refused request adds no entry.
      if (amount.value <= 0 || !account.currencies.includes(amount.currency)) {
        throw invalidParameter('The amount must be positive, and in a currency that the account holds.')
      }
      const credit = book(ledger, {
        type: 'received_credit',
        from: outside('bank_account'),
        to: financialAccount(account.id),
        amount: amount.value,
        currency: amount.currency,
      })
      return { __typename: 'V2FinancialAddressesCredit', id: credit.id }
    },
  },
}

type AddressRequest = {
  currency: string
  settlement_currency?: string | null
  crypto_wallet?: { network: string } | null
}

function open(caller: Caller, accountId: string, request: AddressRequest): FinancialAddress {
  const { currency, settlement_currency, crypto_wallet } = request
  const account = findAccount(caller, accountId)
  // Without a settlement currency, money is kept in the currency it arrives in: a request for just
  // eur becomes eur settled in eur with a null network.
  const wanted = {
    currency,
    settlement: settlement_currency ?? currency,
    network: crypto_wallet?.network ?? null,
  }
  // Two addresses clash only if currency, settlement and network all match. An account can
  // therefore hold eur settled in eur beside eur settled in usd.
  const exists = account.addresses.some(
    (known) =>
      known.currency === wanted.currency &&
      known.settlement === wanted.settlement &&
      known.network === wanted.network,
  )
  if (exists) {
    throw new ApiError(400, {
      code: 'financial_address_exists',
      message: 'This account has such an address.',
    })
  }
  return openAddress(account, wanted)
}

/**
 * The status is worked out at each read, not stored. The fails flag has no effect until the opens
 * time has come, so an address that will fail is pending first.
 */
function statusOf({ opens, fails }: FinancialAddress): string {
  if (Date.now() < opens) return 'pending'
  return fails ? 'failed' : 'active'
}

/** One record per country format; all but the one for the address's currency are false. */
function bankRecords({ business }: Caller, { currency, number }: FinancialAddress, showsNumber: boolean) {
  // Withholding the number leaves last4 filled in, so a client can still tell addresses apart.
  const account_number = showsNumber ? number : null
  const last4 = number.slice(-4)
  const account_holder_name = business.name
  // Padding to 14 digits gives the 22 characters of an Irish IBAN: 12345678 becomes
  // IE29AIBK00000012345678.
  const iban = `IE29AIBK${number.padStart(14, '0')}`
  return {
    us: currency === 'usd' && {
      __typename: 'V2FinancialAddressesUsBankAccount' as const,
      account_number,
      routing_number: '021000021',
      bic: null,
      last4,
      bank_name: 'Hudson Savings Bank',
      account_holder_name,
      account_holder_address: null,
    },
    gb: currency === 'gbp' && {
      __typename: 'V2FinancialAddressesGbBankAccount' as const,
      account_number,
      sort_code: '200000',
      iban: null,
      bic: null,
      last4,
      account_holder_name,
    },
    sepa: currency === 'eur' && {
      __typename: 'V2FinancialAddressesSepaBankAccount' as const,
      iban: showsNumber ? iban : null,
      bic: 'AIBKIE2D',
      last4,
      bank_name: 'Liffey Bank',
      account_holder_name,
      country: 'IE',
    },
    mx: currency === 'mxn' && {
      __typename: 'V2FinancialAddressesMxBankAccount' as const,
      clabe: `646180${number.padStart(12, '0')}`,
      account_holder_name,
    },
    au: currency === 'aud' && {
      __typename: 'V2FinancialAddressesAuBankAccount' as const,
      bsb: '062000',
      account_number,
      bic: null,
      last4,
      bank_name: 'Harbour Bank',
      account_holder_name,
    },
    ca: currency === 'cad' && {
      __typename: 'V2FinancialAddressesCaBankAccount' as const,
      account_number,
      bank_name: 'Lake Bank',
      bic: null,
      institution_number: '003',
      last4,
      transit_number: '00002',
      account_holder_name,
    },
  }
}

const walletRecord = ({ network, number }: FinancialAddress) =>
  network === null
    ? null
    : { __typename: 'V2FinancialAddressesCryptoWallet' as const, address: number, network, memo: null }

/** The credential type's name in each API version, by the currency that payers send. */
const credentialTypes: Record<string, [legacy: string, own: string]> = {
  usd: ['us_bank_account', 'aba'],
  gbp: ['gb_bank_account', 'sort_code'],
  eur: ['sepa_bank_account', 'iban'],
  mxn: ['mx_bank_account', 'clabe'],
  aud: ['au_bank_account', 'bsb'],
  cad: ['ca_bank_account', 'cpa'],
}

/** The sensitive fields to return, such as "credentials_us_bank_account_account_number". Others are null. */
type Includes = readonly string[]

function legacyAddressRecord(
  caller: Caller,
  address: FinancialAddress,
  include: Includes,
): V2FinancialAddressesFinancialAddressLegacy {
  const status = statusOf(address)
  const type = address.network ? 'crypto_wallet' : (credentialTypes[address.currency]?.[0] ?? '')
  // One matching name is enough: for a gbp address, any name that starts with
  // "credentials_gb_bank_account_" reveals the number.
  const showsNumber = include.some((name) => name.startsWith(`credentials_${type}_`))
  const banks = bankRecords(caller, address, showsNumber)
  return {
    __typename: 'V2FinancialAddressesFinancialAddressLegacy',
    id: address.id,
    status,
    currency: address.currency,
    settlement_currency: address.settlement,
    credentials:
      status === 'active'
        ? {
            __typename: 'V2FinancialAddressesCredentials',
            type,
            us_bank_account: banks.us || null,
            gb_bank_account: banks.gb || null,
            sepa_bank_account: banks.sepa || null,
            mx_bank_account: banks.mx || null,
            au_bank_account: banks.au || null,
            ca_bank_account: banks.ca || null,
            crypto_wallet: walletRecord(address),
          }
        : null,
  }
}

/**
 * Unlike the legacy record, this one has no include list and passes true, so the number is shown
 * once the address is active.
 */
function addressRecord(caller: Caller, address: FinancialAddress): V2FinancialAddressesFinancialAddress {
  const status = statusOf(address)
  const banks = bankRecords(caller, address, true)
  const isWallet = address.network !== null
  // Built for wallets and inactive addresses too, and dropped in the return below. The || null
  // turns the false entries of bankRecords into the nulls that the response type expects.
  const bank: V2FinancialAddressesBankAccount = {
    __typename: 'V2FinancialAddressesBankAccount',
    type: credentialTypes[address.currency]?.[1] ?? '',
    currency: address.currency,
    aba: banks.us || null,
    sort_code: banks.gb || null,
    iban: banks.sepa || null,
    clabe: banks.mx || null,
    bsb: banks.au || null,
    cpa: banks.ca || null,
  }
  return {
    __typename: 'V2FinancialAddressesFinancialAddress',
    id: address.id,
    status,
    type: isWallet ? 'crypto_wallet' : 'bank_account',
    settlement_currency: address.settlement,
    bank_account: isWallet || status !== 'active' ? null : bank,
    crypto_wallet: status === 'active' ? walletRecord(address) : null,
  }
}
