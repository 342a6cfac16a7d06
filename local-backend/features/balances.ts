/*
 * Builds the balance summary from the ledger, along with smaller answers about payout settings, a
 * charge card and an investment. The summary combines the payments balances and the financial
 * accounts: figures named `aggregated` are converted to the ledger's currency and added up, while
 * the lists beside them keep each currency apart. Nothing is stored here; each request computes
 * its figures from the ledger as of the current time.
 */
import type { Caller } from '../api/caller'
import { type Feature, get } from '../api/endpoints'
import { missing } from '../api/errors'
import { currentTime } from '../calendar'
import { type Balance, accountBalancesOf, balanceOf, paymentsBalancesOf } from '../ledger/balances'
import { prefunding } from '../ledger/entries'
import { exchange } from '../ledger/exchangeRates'
import type { FinancialAccount } from '../ledger/financialAccounts'
import type { Ledger } from '../ledger/ledger'
import { instantFundsOf } from '../ledger/payouts'

/**
 * The const type parameter and `as const` keep the result a literal type, so `typeOf('Reserves')`
 * has the exact name as its type and not just `string`.
 */
const typeOf = <const Name extends string>(name: Name) => `OpenapiMoneyManagementResource${name}` as const

export const balances: Feature = {
  rest: [
    get('/v1/money_management/balance_summary', (input, caller) => {
      const { ledger } = caller
      // One reading of the clock serves the payments and account figures alike, so that money
      // falling due during the request cannot count as pending in one and available in another.
      const now = currentTime()
      const payments = paymentsBalancesOf(ledger, now)
      const available = totalOf(ledger, payments, (balance) => balance.available)
      // The pending total further down is the sum of these records and not a separate conversion,
      // so the days always add up to it, whatever rounding the exchange does.
      const pendingByDate = pendingByDateRecords(payments, ledger.currency)
      const accounts = ledger.financialAccounts.map((account) => accountRecord(ledger, account, now))
      // The payments account shows the payments balance, which must not count twice.
      const inAccounts = accounts
        .filter(({ type }) => type !== 'payments')
        .reduce((sum, { aggregated_available: { value } }) => sum + value, 0)
      // With 500 in the payments balance and 300 in another account, the total is 800. The
      // accounts list still contains the payments account with its 500, so adding up the list also
      // gives 800.
      return {
        __typename: typeOf('BalanceSummary'),
        data: {
          __typename: typeOf('BalanceSummaryResourceData'),
          target_currency: ledger.currency,
          total_aggregated_available: available + inAccounts,
          financial_accounts: accounts,
          payments_balance_summary: {
            __typename: typeOf('PaymentsBalanceSummary'),
            aggregated_available: available,
            aggregated_pending: pendingByDate.reduce((sum, { amount }) => sum + amount, 0),
            aggregated_settlement_reserved_available: 0,
            aggregated_settlement_reserved_pending: 0,
            capabilities: input.fetch_payments_balance_capabilities
              ? {
                  __typename: typeOf('BalanceCapabilities'),
                  settlement_reserve: {
                    __typename: typeOf('SettlementReserveStatus'),
                    settlement_reserve_active: false,
                  },
                }
              : null,
            aggregated_pending_by_date: pendingByDate,
            by_currency: payments.map((balance) => currencyRecord(caller, balance, now)),
          },
        },
      }
    }),
    get('/ajax/settings/payouts', (_input, { business }) => ({
      __typename: 'OpenapiPayoutSettingsPage',
      on_manual_payouts: business.paidOutManually,
    })),
    get('/v1/managed_charge_card/summary', () => {
      // This endpoint answers every caller with the missing error, as there is no charge card to
      // summarise.
      throw missing('charge card')
    }),
    get('/v1/crypto_investment/investment_info', (_input, { ledger }) => ({
      __typename: 'OpenapiGetV1CryptoInvestmentInvestmentInfo',
      data: ledger.financialAccounts.length
        ? [
            {
              __typename: 'OpenapiCryptocurrencyInvestmentsResourceInvestmentInfo',
              id: 'vault_usdc',
              accepted_terms: true,
              apy: 450,
              deposited: null,
              earnings: null,
              total_value: {
                __typename: 'OpenapiCryptocurrencyInvestmentsResourceAmount',
                value: balanceOf(ledger, { kind: 'vault' }, 'usdc', currentTime()).available,
                currency: 'usdc',
              },
              wallet_export_status: null,
            },
          ]
        : [],
    })),
  ],
}

/** The sum over several currencies, in the business's own. */
const totalOf = (ledger: Ledger, all: Balance[], read: (balance: Balance) => number) =>
  all.reduce((sum, balance) => sum + exchange(read(balance), balance.currency, ledger.currency), 0)

/**
 * Describes one account twice over: a single converted total for comparison, and one entry per
 * currency in that currency's own units.
 */
function accountRecord(ledger: Ledger, account: FinancialAccount, now: number) {
  const held = accountBalancesOf(ledger, account, now)
  // All three lists are made from the same balances in the same order, so an index refers to the
  // same currency in each.
  const list = (read: (balance: Balance) => number) =>
    held.map((balance) => ({
      __typename: typeOf('FinancialAccountBalanceResourceResourceFieldsBalanceEntry'),
      value: read(balance),
      currency: balance.currency,
    }))
  return {
    __typename: typeOf('FinancialAccountBalance'),
    id: account.id,
    created: account.created,
    status: account.status,
    display_name: account.name,
    type: account.kind,
    aggregated_available: {
      __typename: typeOf('AggregatedAmount'),
      value: totalOf(ledger, held, ({ available }) => available),
      currency: ledger.currency,
    },
    available: list(({ available }) => available),
    inbound_pending: list(({ incoming }) => incoming),
    outbound_pending: list(({ outgoing }) => outgoing),
  }
}

/**
 * Describes the payments balance of one currency. All amounts stay in that currency, unlike the
 * aggregated figures of the summary around it.
 */
function currencyRecord({ ledger, business }: Caller, balance: Balance, now: number) {
  const { currency, available, incoming } = balance
  // The part of this balance that came from bank accounts, read at the same `now` as the whole so
  // that it can be subtracted from it.
  const fromBanks = balanceOf(ledger, { kind: 'payments', sourceType: 'bank_account' }, currency, now)
  return {
    __typename: typeOf('CurrencyBalanceSummary'),
    currency,
    available: {
      __typename: typeOf('AvailableBalance'),
      amount: available,
      breakdown: {
        __typename: typeOf('BalanceBreakdown'),
        by_source_type: sourceRecords(available, fromBanks.available),
        by_balance_type: [],
      },
    },
    available_instant: {
      __typename: typeOf('AvailableInstant'),
      amount: instantFundsOf(business, ledger, currency, now).amount,
    },
    available_cardora: null,
    pending: {
      __typename: typeOf('PendingBalance'),
      amount: incoming,
      breakdown: {
        __typename: typeOf('PendingBreakdown'),
        by_source_type: sourceRecords(incoming, fromBanks.incoming),
        by_balance_type: [],
        by_date: pendingByDateRecords([balance], currency),
      },
    },
    refund_and_dispute_prefunding: balanceOf(ledger, prefunding, currency, now).available,
    reserves: { __typename: typeOf('Reserves'), amount: 0, breakdown: null },
  }
}

/**
 * Everything that did not come from bank accounts is reported as card money. A total of 1000 with
 * 300 from banks gives 700 for cards and 300 for banks, so the entries always sum to the total.
 */
function sourceRecords(total: number, fromBanks: number) {
  const __typename = typeOf('BalanceBreakdownBySource')
  const cards = { __typename, source_type: 'card', amount: total - fromBanks }
  // The card entry is present even at zero, but a bank entry appears only when there is something
  // to show.
  return fromBanks === 0 ? [cards] : [cards, { __typename, source_type: 'bank_account', amount: fromBanks }]
}

/**
 * Merges the incoming money of several balances into one record per day, in the target currency.
 * Called with a single balance and its own currency, it lists that balance's days.
 */
function pendingByDateRecords(all: Balance[], targetCurrency: string) {
  const amounts = new Map<number, number>()
  for (const { currency, incomingByDay } of all) {
    for (const [date, amount] of incomingByDay) {
      // Amounts are converted before they are added, since different currencies cannot be summed.
      // If one day brings 1000 in the target currency and a foreign amount worth 500, its record
      // shows 1500.
      amounts.set(date, (amounts.get(date) ?? 0) + exchange(amount, currency, targetCurrency))
    }
  }
  // A map keeps the order of insertion, which follows the balances and not the calendar, so the
  // days are sorted from earliest to latest. With nothing pending the list is empty and its sum is
  // 0.
  return [...amounts]
    .sort(([one], [other]) => one - other)
    .map(([date, amount]) => ({ __typename: typeOf('BalanceBreakdownByDate'), date, amount }))
}
