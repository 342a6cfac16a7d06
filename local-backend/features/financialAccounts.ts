/*
 * Lists financial accounts and lets storage accounts change their currencies or be closed. Both
 * mutations find the account, run their checks and only then write to the ledger's own object, so
 * a refused change of currencies or close leaves it as it was. Money is the main obstacle:
 * requireEmpty consults the balances before a currency is dropped. Every query or mutation that
 * returns accounts renders them through accountRecord, which works out the balances afresh.
 */
import type { V2FinancialAccountsPublicFinancialAccount } from '@contracts/v2.generated'
import type { Caller } from '../api/caller'
import type { Feature } from '../api/endpoints'
import { invalidParameter, missing, refusal } from '../api/errors'
import { day, currentTime, toIsoTime } from '../calendar'
import { accountBalancesOf } from '../ledger/balances'
import type { FinancialAccount } from '../ledger/financialAccounts'
import type { Ledger } from '../ledger/ledger'

export const financialAccounts: Feature = {
  query: {
    v2ListFinancialAccounts: ({ limit, types }, caller) => ({
      __typename: 'V2FinancialAccountsPublicListFinancialAccountsResponse',
      data: caller.ledger.financialAccounts
        .filter(({ kind }) => !types || types.includes(kind))
        .slice(0, limit ?? 10)
        .map((account) => accountRecord(caller, account)),
    }),
    v2RetrieveFinancialAccount: ({ id }, caller) => accountRecord(caller, findAccount(caller, id)),
    // The date is the next multiple of 30 days counted from the epoch. At 20,000.5 days, 20,000.5
    // / 30 is about 666.7, which rounds up to 667 and gives day 20,010.
    v2GetProgramDetails: () => ({
      __typename: 'V2ProgramDetails',
      rate: { __typename: 'V2ProgramRate', percentage: 3.2, period: 'year' },
      next_disbursement_date: toIsoTime(Math.ceil(Date.now() / 1000 / day / 30) * 30 * day),
    }),
  },
  mutation: {
    v2UpdateFinancialAccount: ({ id, display_name, requested_currencies }, caller) => {
      const account = findAccount(caller, id)
      if (account.status === 'closed') throw refusal('financial_account_closed', 'This account is closed.')
      // Currencies go before the name because changeCurrencies can throw, and the name must then
      // stay unchanged too.
      if (requested_currencies)
        changeCurrencies(caller.ledger, account, requested_currencies.requested_currencies)
      // Undefined keeps the name, while null or empty text removes it.
      if (display_name !== undefined) account.name = display_name || null
      return accountRecord(caller, account)
    },
    v2CloseFinancialAccount: ({ id }, caller) => {
      const account = findAccount(caller, id)
      requireStorage(account)
      // Has to come before the currencies are cleared, since they tell which balances to check. On
      // an account closed earlier the list is empty, so closing it again passes.
      requireEmpty(caller.ledger, account, account.currencies)
      account.status = 'closed'
      account.currencies = []
      // Without addresses the account's record shows no feature_details.
      account.addresses = []
      return accountRecord(caller, account)
    },
  },
}

function requireStorage({ kind }: FinancialAccount): void {
  if (kind !== 'storage')
    throw refusal('financial_account_not_storage', 'This kind of account cannot be changed.')
}

/**
 * Refuses if one of the given currencies has money available, coming in or going out. Pending sums
 * count too, so an available balance of 0 is not enough. An empty list of currencies passes.
 */
function requireEmpty(ledger: Ledger, account: FinancialAccount, currencies: string[]): void {
  const funded = accountBalancesOf(ledger, account, currentTime()).find(
    ({ currency, available, incoming, outgoing }) =>
      currencies.includes(currency) && (available || incoming || outgoing),
  )
  // The refusal names only the first funded currency, even if there are several.
  if (!funded) return
  throw refusal(
    'non_zero_balance',
    `The account still has money in ${funded.currency.toUpperCase()}. Move it out first.`,
  )
}

/**
 * The currencies that can be added to an account. Removal is not checked against this list.
 */
const storableCurrencies = ['usd', 'eur', 'gbp', 'aud', 'cad', 'usdc']

/**
 * Applies all changes or none: each check runs before the single assignment at the end. Only
 * storage accounts are accepted.
 */
function changeCurrencies(
  ledger: Ledger,
  account: FinancialAccount,
  changes: readonly { currency: string; requested: boolean }[],
): void {
  requireStorage(account)
  const wanted = changes.filter(({ requested }) => requested).map(({ currency }) => currency)
  const unwanted = changes.filter(({ requested }) => !requested).map(({ currency }) => currency)
  const unknown = wanted.find((currency) => !storableCurrencies.includes(currency))
  if (unknown) throw invalidParameter(`An account cannot hold ${unknown}.`)
  requireEmpty(ledger, account, unwanted)
  // The set drops repeats and keeps the order. Holding usd, eur and usdc, a request for gbp gives
  // usd, eur, usdc, gbp, and a second one changes nothing. A currency both requested and not
  // requested in the same call ends up removed.
  const currencies = [...new Set([...account.currencies, ...wanted])].filter((one) => !unwanted.includes(one))
  // Tested on the result, so removing the last currency is allowed if another is added in the same
  // call.
  if (currencies.length === 0) throw invalidParameter('An account must hold at least one currency.')
  account.currencies = currencies
}

/**
 * Returns the ledger's own object, not a copy, so what the mutations assign to it stays in the
 * ledger.
 */
export function findAccount({ ledger }: Caller, wanted: string): FinancialAccount {
  const account = ledger.financialAccounts.find(({ id }) => id === wanted)
  if (!account) throw missing('financial account')
  return account
}

const amountRecord = (value: number, currency: string) => ({
  value: { __typename: 'V2Amount' as const, value, currency },
})

/**
 * Spreads each currency's balance over three lists, so a currency appears in all of them, even
 * with a value of 0.
 */
function balanceRecord(ledger: Ledger, account: FinancialAccount) {
  const balances = accountBalancesOf(ledger, account, currentTime())
  return {
    __typename: 'V2FinancialAccountsPublicFinancialAccountBalanceHash' as const,
    available: balances.map(({ available, currency }) => ({
      __typename: 'V2FinancialAccountsPublicAvailableEntry' as const,
      ...amountRecord(available, currency),
    })),
    inbound_pending: balances.map(({ incoming, currency }) => ({
      __typename: 'V2FinancialAccountsPublicInboundPendingEntry' as const,
      ...amountRecord(incoming, currency),
    })),
    outbound_pending: balances.map(({ outgoing, currency }) => ({
      __typename: 'V2FinancialAccountsPublicOutboundPendingEntry' as const,
      ...amountRecord(outgoing, currency),
    })),
  }
}

/**
 * Of storage, savings and payments, only the part that matches the account's kind is filled in and
 * the others are null. Only the payments part takes its currency from the ledger instead of from
 * the account.
 */
export function accountRecord(
  caller: Caller,
  account: FinancialAccount,
): V2FinancialAccountsPublicFinancialAccount {
  const { ledger, business } = caller
  // Worked out once because a payments account shows it twice, as its balance and again under
  // payment_processing.
  const balance = balanceRecord(ledger, account)
  return {
    __typename: 'V2FinancialAccountsPublicFinancialAccount',
    id: account.id,
    type: account.kind,
    status: account.status,
    country: business.country,
    display_name: account.name,
    feature_details: account.addresses.some(({ currency }) => currency === 'usd')
      ? {
          __typename: 'V2FeaturesPublicFeaturesApi',
          financial_account_card_spend: null,
          financial_account_card_spend_eu: null,
          financial_account_card_spend_uk: null,
          storage_financial_addresses: {
            __typename: 'V2FeaturesPublicStorageFinancialAddressesFeatureContainer',
            aba: {
              __typename: 'V2FeaturesPublicFeatureApi',
              id: 'storage_financial_addresses_aba',
              status: 'active',
            },
          },
        }
      : null,
    credit: null,
    multiprocessor_settlement: null,
    balance,
    storage:
      account.kind === 'storage'
        ? {
            __typename: 'V2FinancialAccountsPublicFinancialAccountStorageHash',
            holds_currencies: account.currencies,
            funds_holding_structure: 'for_benefit_of',
            funds_usage_type: 'business',
          }
        : null,
    savings:
      account.kind === 'savings'
        ? {
            __typename: 'V2FinancialAccountsPublicFinancialAccountSavingsHash',
            holds_currencies: account.currencies,
          }
        : null,
    payments:
      account.kind === 'payments'
        ? {
            __typename: 'V2FinancialAccountsPublicFinancialAccountPaymentsHash',
            default_currency: ledger.currency,
            settlement_currencies: [ledger.currency],
            balance_by_funds_type: {
              __typename: 'V2FinancialAccountsPublicBalanceByFundsType',
              payment_processing: balance,
              stored_value: null,
            },
          }
        : null,
  }
}
