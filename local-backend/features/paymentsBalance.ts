/*
 * Reports what the payments balance holds and which movements led to it. Amounts are worked out
 * from the ledger on each request, per currency, and nothing is stored here. The transaction list
 * takes the movements of that balance and pairs each with the record that caused it, which is
 * built when it is read.
 */
import type { OpenapiBalanceTransaction } from '@contracts/v1.generated'
import type { Caller } from '../api/caller'
import { type Feature, get } from '../api/endpoints'
import { missing } from '../api/errors'
import { pageAfter } from '../api/lists'
import { currentTime } from '../calendar'
import { balanceOf, movementsOf, paymentsBalancesOf } from '../ledger/balances'
import { countsInBalances, type Entry, prefunding } from '../ledger/entries'
import { entriesOf, type Ledger } from '../ledger/ledger'
import { disputeOf } from '../ledger/payments'
import { type Funds, instantFundsOf, standardFundsOf } from '../ledger/payouts'
import {
  balanceTransactionIdOf,
  balanceTransactionRecord,
  chargeRecord,
  disputeRecord,
  refundRecord,
} from './paymentRecords'
import { payoutRecord } from './payoutRecords'

/** The payments balance and its transactions. */
export const paymentsBalance: Feature = {
  rest: [
    get('/v1/balance', (input, { business, ledger }) => {
      // Read once and passed on, so that all figures of the answer belong to the same moment.
      const now = currentTime()
      const currencies = balancesOf(ledger, input.currency, now).map(({ currency }) => currency)
      return {
        __typename: 'OpenapiBalance',
        available: currencies.map((currency) => ({
          __typename: 'OpenapiBalanceAmount',
          ...fundsRecord(standardFundsOf(ledger, currency, now), currency),
        })),
        instant_available: currencies.map((currency) => ({
          __typename: 'OpenapiBalanceAmountNet',
          ...fundsRecord(instantFundsOf(business, ledger, currency, now), currency),
        })),
      }
    }),
    get('/v1/balance/summary', (input, { business, ledger }) => {
      const now = currentTime()
      // `total` adds what is still coming in: 500 available and 200 incoming make 700. Money on
      // its way out is shown in `in_transit` but is not part of the sum.
      return {
        __typename: 'OpenapiGetV1BalanceSummary',
        data: balancesOf(ledger, input.currency, now).map(({ currency, available, incoming, outgoing }) => ({
          __typename: 'OpenapiBalanceSummary',
          currency,
          available,
          available_by_source_type: sourcesOf(standardFundsOf(ledger, currency, now)),
          available_instant: instantFundsOf(business, ledger, currency, now).amount,
          available_soon: incoming,
          in_transit: outgoing,
          risk_reserved: 0,
          plexa_reserved: 0,
          refund_and_dispute_prefunding: balanceOf(ledger, prefunding, currency, now).available,
          estimated_future_payouts: incoming,
          payout_plan_changed_on: null,
          payout_plan_recently_changed: false,
          total: available + incoming,
        })),
        has_more: false,
      }
    }),
    get('/v1/balance_transactions', (input, caller) => {
      const { payout } = input
      // Without this test an unknown payout would look like one with no transactions.
      if (payout && !entriesOf(caller.ledger, 'payout').some(({ id }) => id === payout))
        throw missing('payout')
      // For a payout, the list holds the entries it paid out and the payout itself, without asking
      // `countsInBalances`. Otherwise that test decides. The transaction id is added before
      // paging, because it is the id that callers see and it differs from the id of the entry.
      const found = movementsOf(caller.ledger, { kind: 'payments' })
        .filter(({ entry }) =>
          payout ? entry.payoutId === payout || entry.id === payout : countsInBalances(entry),
        )
        .map(({ entry, direction }) => ({ id: balanceTransactionIdOf(entry, direction), entry, direction }))
      const { page, has_more } = pageAfter(found, input)
      return {
        __typename: 'OpenapiGetV1BalanceTransactions',
        data: page.map(({ entry, direction }) =>
          balanceTransactionRecord(entry, sourceOf(caller, entry), direction),
        ),
        has_more,
      }
    }),
  ],
}

/**
 * A missing currency keeps them all; one without a balance gives an empty list, not an error.
 */
const balancesOf = (ledger: Ledger, only: string | null | undefined, now: number) =>
  paymentsBalancesOf(ledger, now).filter(({ currency }) => !only || currency === only)

const sourcesOf = ({ card, bank_account }: Funds) => ({ card, bank_account })

/**
 * Everything in the funds besides the amount is passed on as a source type, so a field added to
 * `Funds` would appear in the answer.
 */
const fundsRecord = ({ amount, ...sources }: Funds, currency: string) => ({
  amount,
  currency,
  source_types: { __typename: 'OpenapiBalanceAmountBySource' as const, ...sources },
})

/**
 * Each branch narrows the type of the entry for the builder it calls. A child of a payment that is
 * not a refund is explained by the dispute of that payment, if there is one. Whatever remains,
 * such as a conversion, falls through to a plain record with just its id, type and time.
 */
function sourceOf(caller: Caller, entry: Entry): OpenapiBalanceTransaction['source'] {
  const { id, type, created, parent } = entry
  if (entry.type === 'payment') return () => chargeRecord(caller, entry)
  if (entry.type === 'payout') return () => payoutRecord(caller, entry)
  if (parent?.type === 'payment') {
    if (entry.type === 'refund') return () => refundRecord(caller, parent, entry)
    const dispute = disputeOf(parent)
    if (dispute) return () => disputeRecord(caller, dispute)
  }
  return () => ({
    __typename: 'OpenapiOtherBalanceTransactionSource',
    id,
    object: type,
    created,
    created_at: null,
  })
}
