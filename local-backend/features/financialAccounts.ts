import type {
  V2FinancialAccountsPublicFinancialAccount,
  V2FinancialAddressesBankAccount,
  V2FinancialAddressesFinancialAddress,
  V2FinancialAddressesFinancialAddressLegacy,
} from '@contracts/v2.types'
import { type Asker, type Feature, missing, Refusal } from '../api/answers'
import { balanceOf, day } from '../people/ledger'
import {
  type FinancialAccount,
  type FinancialAddress,
  holdingsOf,
  openAddress,
  type Treasury,
  treasuryOf,
} from '../people/treasury'

export const financialAccounts: Feature = {
  query: {
    v2ListFinancialAccounts: ({ limit, types }, asker) => ({
      __typename: 'V2FinancialAccountsPublicListFinancialAccountsResponse',
      data: treasuryOf(asker.ledger)
        .accounts.filter(({ kind }) => !types || types.includes(kind))
        .slice(0, limit ?? 10)
        .map((account) => accountRecord(asker, account)),
    }),
    v2RetrieveFinancialAccount: ({ id }, asker) => accountRecord(asker, findAccount(asker, id)),
    v2ListTransactions: ({ flow }, { ledger }) => ({
      __typename: 'V2TransactionsListTransactionsResponse',
      data: treasuryOf(ledger)
        .movements.filter(({ id }) => !flow || id === flow)
        .slice(0, 20)
        .map(({ id, kind, settles }) => ({
          __typename: 'V2TransactionsTransaction',
          id: `trxn_${id}`,
          category: kind,
          status_transitions: {
            __typename: 'V2TransactionsStatusTransitions',
            posted_at: settles > Date.now() / 1000 ? null : toText(settles),
          },
          schedule_funds_availability:
            kind === 'outbound_payment'
              ? null
              : [{ __typename: 'V2TransactionsScheduledFundsAvailability', effective_at: toText(settles) }],
        })),
    }),
    v2GetProgramDetails: () => ({
      __typename: 'V2ProgramDetails',
      rate: { __typename: 'V2ProgramRate', percentage: 3.2, period: 'year' },
      next_disbursement_date: toText(Math.ceil(Date.now() / 1000 / day / 30) * 30 * day),
    }),
    v2SearchFlows: ({ statuses, types, created, amount, limit }, { ledger }) => ({
      __typename: 'V2FlowSearchResponse',
      data: treasuryOf(ledger)
        .movements.filter((move) => {
          const status = move.settles > Date.now() / 1000 ? 'processing' : 'succeeded'
          return (
            (!statuses || statuses.includes(status)) &&
            (!types || types.includes(move.kind)) &&
            (!created?.created_gte || move.created * 1000 >= Date.parse(created.created_gte)) &&
            (!amount?.amount || Math.abs(move.amount) === Number(amount.amount)) &&
            (!amount?.currency || move.currency === amount.currency)
          )
        })
        .slice(0, limit ?? 20)
        .map(({ id, kind }) => ({ __typename: 'V2FlowSearchFlowReference', id, type: kind })),
    }),
    v2ListFinancialAddresses: ({ financial_account, include }, asker) => ({
      __typename: 'V2FinancialAddressesListLegacyResponse',
      data: findAccount(asker, financial_account).addresses.map((address) =>
        legacyAddressRecord(asker, address, Boolean(include?.length)),
      ),
    }),
    v2ListFinancialAddressesV2: ({ financial_account }, asker) => ({
      __typename: 'V2FinancialAddressesListResponse',
      data: findAccount(asker, financial_account).addresses.map((address) => addressRecord(asker, address)),
    }),
  },
  mutation: {
    v2UpdateFinancialAccount: ({ id, display_name }, asker) => {
      const account = findAccount(asker, id)
      account.name = display_name || null
      return accountRecord(asker, account)
    },
    v2CreateFinancialAddress: ({ financial_account, type, settlement_currency, crypto_wallet }, asker) => {
      const currency = settlement_currency ?? currencyOfCredentials[type] ?? 'usd'
      const network = crypto_wallet?.network ?? null
      return legacyAddressRecord(asker, open(asker, financial_account, currency, network), true)
    },
    v2CreateFinancialAddressV2: (
      { financial_account, settlement_currency, bank_account, crypto_wallet },
      asker,
    ) => {
      const currency = bank_account?.currency ?? settlement_currency ?? 'usd'
      const network = crypto_wallet?.network ?? null
      return addressRecord(asker, open(asker, financial_account, currency, network))
    },
    v2CreditFinancialAddress: ({ id, amount }, { ledger, testMode }) => {
      if (!testMode) throw new Refusal(400, { code: 'livemode_mismatch', message: 'Only in test mode.' })
      const treasury = treasuryOf(ledger)
      const account = treasury.accounts.find(({ addresses }) => addresses.some((known) => known.id === id))
      if (!account) throw missing('financial address')
      const created = Math.floor(Date.now() / 1000)
      const credit = {
        id: `rcvcr_${treasury.movements.length}${account.id.slice(3)}`,
        accountId: account.id,
        kind: 'received_credit' as const,
        created,
        amount: amount.value,
        currency: amount.currency,
        settles: created,
      }
      treasury.movements.unshift(credit)
      return { __typename: 'V2FinancialAddressesCredit', id: credit.id }
    },
  },
}

const toText = (seconds: number) => new Date(seconds * 1000).toISOString()

const currencyOfCredentials: Record<string, string> = {
  us_bank_account: 'usd',
  gb_bank_account: 'gbp',
  sepa_bank_account: 'eur',
  mx_bank_account: 'mxn',
  au_bank_account: 'aud',
  ca_bank_account: 'cad',
  crypto_wallet: 'usdc',
}

function findAccount({ ledger }: Asker, wanted: string): FinancialAccount {
  const account = treasuryOf(ledger).accounts.find(({ id }) => id === wanted)
  if (!account) throw missing('financial account')
  return account
}

function open(asker: Asker, accountId: string, currency: string, network: string | null): FinancialAddress {
  const account = findAccount(asker, accountId)
  if (account.addresses.some((known) => known.currency === currency && known.network === network)) {
    throw new Refusal(400, { code: 'financial_address_exists', message: 'This account has such an address.' })
  }
  return openAddress(account, currency, network)
}

const entry = (value: number, currency: string) => ({
  value: { __typename: 'V2Amount' as const, value, currency },
})

function balanceRecord(treasury: Treasury, account: FinancialAccount) {
  const holdings = holdingsOf(treasury, account)
  return {
    __typename: 'V2FinancialAccountsPublicFinancialAccountBalanceHash' as const,
    available: holdings.map(({ available, currency }) => ({
      __typename: 'V2FinancialAccountsPublicAvailableEntry' as const,
      ...entry(available, currency),
    })),
    inbound_pending: holdings.map(({ incoming, currency }) => ({
      __typename: 'V2FinancialAccountsPublicInboundPendingEntry' as const,
      ...entry(incoming, currency),
    })),
    outbound_pending: holdings.map(({ outgoing, currency }) => ({
      __typename: 'V2FinancialAccountsPublicOutboundPendingEntry' as const,
      ...entry(outgoing, currency),
    })),
  }
}

function accountRecord(asker: Asker, account: FinancialAccount): V2FinancialAccountsPublicFinancialAccount {
  const { ledger, business } = asker
  const isStorage = account.kind === 'storage'
  return {
    __typename: 'V2FinancialAccountsPublicFinancialAccount',
    id: account.id,
    type: account.kind,
    status: account.status,
    country: business.country,
    display_name: account.name,
    feature_details: null,
    credit: null,
    multiprocessor_settlement: null,
    balance: balanceRecord(treasuryOf(ledger), account),
    storage: isStorage
      ? {
          __typename: 'V2FinancialAccountsPublicFinancialAccountStorageHash',
          holds_currencies: account.currencies,
          funds_holding_structure: 'for_benefit_of',
          funds_usage_type: 'business',
        }
      : null,
    payments: isStorage
      ? null
      : {
          __typename: 'V2FinancialAccountsPublicFinancialAccountPaymentsHash',
          default_currency: ledger.currency,
          settlement_currencies: [ledger.currency],
          balance_by_funds_type: {
            __typename: 'V2FinancialAccountsPublicBalanceByFundsType',
            payment_processing: {
              __typename: 'V2FinancialAccountsPublicFinancialAccountBalanceHash',
              available: [
                {
                  __typename: 'V2FinancialAccountsPublicAvailableEntry',
                  ...entry(balanceOf(ledger, Date.now() / 1000).available, ledger.currency),
                },
              ],
              inbound_pending: [],
              outbound_pending: [],
            },
            stored_value: null,
          },
        },
  }
}

function statusOf({ opens, fails }: FinancialAddress): string {
  if (Date.now() < opens) return 'pending'
  return fails ? 'failed' : 'active'
}

/** The record of the currency's own kind is filled; the full number is sent only on request. */
function bankRecords({ business }: Asker, { currency, number }: FinancialAddress, isWhole: boolean) {
  const account_number = isWhole ? number : null
  const last4 = number.slice(-4)
  const account_holder_name = business.name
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
      iban: isWhole ? iban : null,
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

const credentialTypes: Record<string, [legacy: string, own: string]> = {
  usd: ['us_bank_account', 'aba'],
  gbp: ['gb_bank_account', 'sort_code'],
  eur: ['sepa_bank_account', 'iban'],
  mxn: ['mx_bank_account', 'clabe'],
  aud: ['au_bank_account', 'bsb'],
  cad: ['ca_bank_account', 'cpa'],
}

function legacyAddressRecord(
  asker: Asker,
  address: FinancialAddress,
  isWhole: boolean,
): V2FinancialAddressesFinancialAddressLegacy {
  const status = statusOf(address)
  const banks = bankRecords(asker, address, isWhole)
  return {
    __typename: 'V2FinancialAddressesFinancialAddressLegacy',
    id: address.id,
    status,
    currency: address.currency,
    settlement_currency: address.currency,
    credentials:
      status === 'active'
        ? {
            __typename: 'V2FinancialAddressesCredentials',
            type: address.network ? 'crypto_wallet' : (credentialTypes[address.currency]?.[0] ?? ''),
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

function addressRecord(asker: Asker, address: FinancialAddress): V2FinancialAddressesFinancialAddress {
  const status = statusOf(address)
  const banks = bankRecords(asker, address, true)
  const isWallet = address.network !== null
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
    settlement_currency: address.currency,
    bank_account: isWallet || status !== 'active' ? null : bank,
    crypto_wallet: status === 'active' ? walletRecord(address) : null,
  }
}
