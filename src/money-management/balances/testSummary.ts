/**
 * Builds balance summary responses for tests from a few amounts per currency and a short
 * description of each account. Omitted amounts are 0 and omitted account fields get defaults, so a
 * test states only what it is about. Keys are in snake case as in the response, while the code
 * that reads them uses camel case. The aggregated totals are fixed and do not follow the amounts
 * passed in.
 */
type Amounts = { available?: number; pending?: number; reserves?: number; settlement?: number }

/**
 * In seconds, like the dates in the response.
 */
const day = 86_400
/** The start of a day, as the server sends it. */
export const tomorrow = 1_767_312_000

/**
 * Pending money is split in half over two days, with the later day first, so that a reader has to
 * sort: 12_000 becomes 6_000 on each. `settlement` is used for both parts, so 50 adds up to 100.
 */
const currencyBalance = (
  currency: string,
  { available = 0, pending = 0, reserves = 0, settlement = 0 }: Amounts,
) => ({
  currency,
  available: { amount: available, breakdown: { by_source_type: [], by_balance_type: [] } },
  available_instant: { amount: available },
  pending: {
    amount: pending,
    breakdown: {
      by_source_type: [],
      by_balance_type: [],
      by_date: [
        { date: tomorrow + day, amount: pending / 2 },
        { date: tomorrow, amount: pending / 2 },
      ],
    },
  },
  reserves: {
    amount: reserves,
    breakdown: {
      risk_reserves: reserves,
      plexa_reserves: 0,
      payment_network_reserves: [],
      settlement_reserved_available: settlement,
      settlement_reserved_pending: settlement,
    },
  },
})

type Account = { id: string; type?: string; status?: string; created?: number; held?: Record<string, number> }

const amounts = (held: Record<string, number>) =>
  Object.entries(held).map(([currency, value]) => ({ currency, value }))

/**
 * The first currency in `held` serves as the aggregate, with no conversion of the others; an empty
 * `held` gives 0 usd.
 */
const accountBalance = ({ id, type = 'storage', status = 'open', created = 1, held = {} }: Account) => ({
  id,
  created,
  status,
  display_name: null,
  type,
  aggregated_available: { value: Object.values(held)[0] ?? 0, currency: Object.keys(held)[0] ?? 'usd' },
  available: amounts(held),
  inbound_pending: [],
  outbound_pending: [],
})

/** Builds a response of GET /v1/money_management/balance_summary. */
export const balanceSummary = (currencies: Record<string, Amounts>, accounts: Account[] = []) => ({
  data: {
    target_currency: 'usd',
    total_aggregated_available: 105_000,
    payments_balance_summary: {
      aggregated_available: 50_000,
      aggregated_pending: 12_000,
      aggregated_settlement_reserved_available: 300,
      aggregated_settlement_reserved_pending: 200,
      capabilities: { settlement_reserve: { settlement_reserve_active: true } },
      aggregated_pending_by_date: [{ date: tomorrow, amount: 12_000 }],
      by_currency: Object.entries(currencies).map(([currency, held]) => currencyBalance(currency, held)),
    },
    financial_accounts: accounts.map(accountBalance),
  },
})

/**
 * The key under which tests register this response with `createTestLogic`.
 */
export const summaryCall = 'GET /v1/money_management/balance_summary'
