import { type Feature, get } from '../api/endpoints'
import { missing } from '../api/errors'
import { pageAfter } from '../api/lists'
import { balanceOf, day, type Ledger, netOf, type Payout, settlingTime } from '../ledger/ledger'
import { holdingsOf, inDollars, treasuryOf } from '../ledger/treasury'
import { payoutAccount } from '../seed/payoutAccount'

const typeOf = <const Name extends string>(name: Name) => `OpenapiMoneyManagementResource${name}` as const

export const balances: Feature = {
  rest: [
    get('/v1/money_management/balance_summary', (input, { ledger, business }) => {
      const { available, pending } = balanceOf(ledger, Date.now() / 1000)
      const accounts = treasuryOf(ledger).accounts.map((account) => {
        const holdings = holdingsOf(ledger, account)
        const list = (read: (holding: (typeof holdings)[number]) => number) =>
          holdings.map((holding) => ({
            __typename: typeOf('FinancialAccountBalanceResourceResourceFieldsBalanceEntry'),
            value: read(holding),
            currency: holding.currency,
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
            value: holdings.reduce((sum, held) => sum + inDollars(held.available, held.currency), 0),
            currency: ledger.currency,
          },
          available: list((held) => held.available),
          inbound_pending: list((held) => held.incoming),
          outbound_pending: list((held) => held.outgoing),
        }
      })
      // The payments account is the payments balance by another name.
      const held = accounts
        .filter(({ type }) => type !== 'payments')
        .reduce((sum, { aggregated_available: { value } }) => sum + value, 0)
      const byDate = pendingByDate(ledger)
      const wantsCapabilities = input.fetch_payments_balance_capabilities
      return {
        __typename: typeOf('BalanceSummary'),
        data: {
          __typename: typeOf('BalanceSummaryResourceData'),
          target_currency: ledger.currency,
          total_aggregated_available: available + held,
          financial_accounts: accounts,
          payments_balance_summary: {
            __typename: typeOf('PaymentsBalanceSummary'),
            aggregated_available: available,
            aggregated_pending: pending,
            aggregated_settlement_reserved_available: 0,
            aggregated_settlement_reserved_pending: 0,
            capabilities: wantsCapabilities
              ? {
                  __typename: typeOf('BalanceCapabilities'),
                  settlement_reserve: {
                    __typename: typeOf('SettlementReserveStatus'),
                    settlement_reserve_active: false,
                  },
                }
              : null,
            aggregated_pending_by_date: byDate,
            by_currency: [
              {
                __typename: typeOf('CurrencyBalanceSummary'),
                currency: ledger.currency,
                available: {
                  __typename: typeOf('AvailableBalance'),
                  amount: available,
                  breakdown: {
                    __typename: typeOf('BalanceBreakdown'),
                    by_source_type: [fromCards(available)],
                    by_balance_type: [],
                  },
                },
                available_instant: {
                  __typename: typeOf('AvailableInstant'),
                  amount: business.activated ? Math.max(available, 0) : 0,
                },
                available_cardora: null,
                pending: {
                  __typename: typeOf('PendingBalance'),
                  amount: pending,
                  breakdown: {
                    __typename: typeOf('PendingBreakdown'),
                    by_source_type: [fromCards(pending)],
                    by_balance_type: [],
                    by_date: byDate,
                  },
                },
                refund_and_dispute_prefunding: null,
                reserves: { __typename: typeOf('Reserves'), amount: 0, breakdown: null },
              },
            ],
          },
        },
      }
    }),
    get('/v1/managed_charge_card/summary', () => {
      throw missing('charge card')
    }),
    get('/v1/crypto_investment/investment_info', (_input, { ledger }) => ({
      __typename: 'OpenapiGetV1CryptoInvestmentInvestmentInfo',
      data: treasuryOf(ledger).accounts.length
        ? [
            {
              __typename: 'OpenapiCryptocurrencyInvestmentsResourceInvestmentInfo',
              id: 'vault_usdc',
              accepted_terms: true,
              apy: 450,
              total_value: {
                __typename: 'OpenapiCryptocurrencyInvestmentsResourceAmount',
                value: 1_204_310_000,
                currency: 'usdc',
              },
              wallet_export_status: null,
            },
          ]
        : [],
    })),
    get('/v1/payouts', (input, { ledger }) => {
      const known = ledger.payouts.filter(({ currency }) => !input.currency || input.currency === currency)
      const { page, has_more } = pageAfter(known, input)
      return { __typename: 'OpenapiGetV1Payouts', data: page.map(payoutRecord), has_more }
    }),
  ],
}

const fromCards = (amount: number) => ({
  __typename: typeOf('BalanceBreakdownBySource'),
  source_type: 'card',
  amount,
})

function pendingByDate(ledger: Ledger) {
  const now = Date.now() / 1000
  const amounts = new Map<number, number>()
  for (const payment of ledger.payments) {
    const settles = payment.created + settlingTime
    if (settles <= now) break
    const date = Math.floor(settles / day) * day
    if (payment.payoutId === null) amounts.set(date, (amounts.get(date) ?? 0) + netOf(payment))
  }
  return [...amounts]
    .filter(([, amount]) => amount !== 0)
    .sort(([one], [other]) => one - other)
    .map(([date, amount]) => ({ __typename: typeOf('BalanceBreakdownByDate'), date, amount }))
}

function payoutRecord(payout: Payout) {
  return {
    __typename: 'OpenapiPayout' as const,
    id: payout.id,
    object: 'payout',
    amount: payout.amount,
    currency: payout.currency,
    created: payout.created,
    arrival_date: payout.arrival,
    automatic: payout.automatic,
    method: 'standard',
    status: payout.status,
    type: 'bank_account',
    payout_method: null,
    sent_out_of_band: false,
    failure_code: payout.status === 'failed' ? 'account_closed' : null,
    bank_account: null,
    card: null,
    payout_method_details: {
      __typename: 'OpenapiPayoutPayoutMethodDetails' as const,
      type: 'bank_account',
      bank_account: {
        __typename: 'OpenapiPayoutPayoutMethodDetailsResourceBankAccount' as const,
        ...payoutAccount,
      },
      card: null,
    },
    blockchain_address: null,
    destination: null,
  }
}
