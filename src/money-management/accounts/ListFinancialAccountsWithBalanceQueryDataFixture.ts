/*
 * Builds a typed sample answer of the account list for tests and wraps it in `data`. Both sample
 * accounts are open storage accounts made by one helper, which turns a short description into the
 * full shape. They differ in structure, usage and amounts.
 */
import type { ListFinancialAccountsWithBalanceQuery } from './useListFinancialAccountsWithBalanceQuery.generated'

type Account = NonNullable<ListFinancialAccountsWithBalanceQuery['v2ListFinancialAccounts']>['data'][number]
type Holding = { id: string; structure: string; usage: string | null; amounts: Record<string, number> }

function storageAccount({ id, structure, usage, amounts }: Holding): Account {
  const currencies = Object.keys(amounts)
  // Makes one entry per held currency. With usd 250_000 and eur 40_000, `available` gets those two
  // amounts, and each pending list gets a usd and a eur entry of 0.
  const entries = (amountIn: (currency: string) => number) =>
    currencies.map((currency) => ({ value: { currency, value: amountIn(currency) } }))
  return {
    id,
    type: 'storage',
    status: 'open',
    country: 'US',
    displayName: null,
    featureDetails: {
      storageFinancialAddresses: { aba: { id: 'storage_financial_addresses_aba', status: 'active' } },
    },
    storage: { holdsCurrencies: currencies, fundsHoldingStructure: structure, fundsUsageType: usage },
    payments: null,
    credit: null,
    multiprocessorSettlement: null,
    balance: {
      available: entries((currency) => amounts[currency] ?? 0),
      inboundPending: entries(() => 0),
      outboundPending: entries(() => 0),
    },
  }
}

const sample: ListFinancialAccountsWithBalanceQuery = {
  v2ListFinancialAccounts: {
    data: [
      storageAccount({
        id: 'fa_checking',
        structure: 'demand_deposit_account',
        usage: null,
        amounts: { usd: 250_000, eur: 40_000 },
      }),
      storageAccount({
        id: 'fa_business',
        structure: 'for_benefit_of',
        usage: 'business',
        amounts: { usd: 10_000 },
      }),
    ],
  },
}

/**
 * The overrides are merged at the top level only, so passing `v2ListFinancialAccounts` replaces
 * both sample accounts.
 */
export const ListFinancialAccountsWithBalanceQueryDataFixture = (
  overrides: Partial<ListFinancialAccountsWithBalanceQuery> = {},
) => ({ data: { ...sample, ...overrides } })
