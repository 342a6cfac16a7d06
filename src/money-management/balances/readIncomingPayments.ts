/*
 * Flattens the balance summary into a list of upcoming payments, together with totals and the
 * settlement reserve. Payments are gathered from the breakdown of each currency and sorted, while
 * the aggregates are taken from the response in the target currency. A missing summary or target
 * currency is an error, but a missing payments balance is a normal, empty result.
 */
import type { IncomingPaymentsSummaryQuery } from './useIncomingPaymentsSummaryQuery.generated'

type ByDate = { date: number; amount: number }
export type IncomingPayment = ByDate & { currency: string }

export type IncomingPayments = {
  incomingPayments: IncomingPayment[]
  /** In the target currency, like every amount here that has no `currency` field. */
  aggregatedPendingByDate: ByDate[] | null
  aggregatedPending: number
  settlementReserve: {
    active: boolean
    amount: number
    byCurrency: { currency: string; amount: number }[]
  }
  currency: string
}

/** Reads the pending payments from the response. Throws if the summary or its currency is missing. */
export function readIncomingPayments(
  answer: IncomingPaymentsSummaryQuery | null,
  hasCapabilities: boolean,
): IncomingPayments {
  const summary = expectPart(
    answer?.v1MoneyManagementBalanceSummary?.data,
    'v1MoneyManagementBalanceSummary data',
  )
  // This is checked before the early return below, because even an empty result has to name its
  // currency.
  const currency = expectPart(summary.targetCurrency, 'targetCurrency to be present')
  const balance = summary.paymentsBalanceSummary
  // A business that takes no payments has no such balance, so nothing comes in.
  if (!balance) {
    return {
      incomingPayments: [],
      aggregatedPendingByDate: null,
      aggregatedPending: 0,
      settlementReserve: { active: false, amount: 0, byCurrency: [] },
      currency,
    }
  }
  // The list may be null, which then gives no payments and no reserves by currency.
  const byCurrency = balance.byCurrency ?? []
  // The reserve's amount adds the available and pending parts, so 300 and 200 give 500. It is
  // reported even when `active` is false. A currency without a reserves breakdown counts as 0.
  return {
    incomingPayments: byCurrency
      .flatMap((held) =>
        (held.pending.breakdown?.byDate ?? []).map(({ date, amount }) => ({
          date,
          amount,
          currency: held.currency,
        })),
      )
      .sort(sortUpcomingByDateThenCurrency),
    aggregatedPendingByDate: balance.aggregatedPendingByDate,
    aggregatedPending: balance.aggregatedPending,
    settlementReserve: {
      active: hasCapabilities && balance.capabilities?.settlementReserve?.settlementReserveActive === true,
      amount: balance.aggregatedSettlementReservedAvailable + balance.aggregatedSettlementReservedPending,
      byCurrency: byCurrency.map(({ currency: held, reserves: { breakdown } }) => ({
        currency: held,
        amount: breakdown ? breakdown.settlementReservedAvailable + breakdown.settlementReservedPending : 0,
      })),
    },
    currency,
  }
}

/**
 * The test is for truthiness, so an empty string fails like null. `name` completes the error
 * message.
 */
function expectPart<Part>(part: Part | null | undefined, name: string): Part {
  if (part) return part
  throw new Error(`Expected ${name} in incoming payments response`)
}

/**
 * Equal dates give a difference of 0, so `||` moves on to the currency code and the order stays
 * the same between responses.
 */
const sortUpcomingByDateThenCurrency = (one: IncomingPayment, other: IncomingPayment) =>
  one.date - other.date || one.currency.localeCompare(other.currency)
