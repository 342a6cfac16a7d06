import type { V2FlowSearchFlowSearchFlowType as FlowType } from '@contracts/v2.generated'
import type { Feature } from '../api/endpoints'
import { currentTime, toIsoTime } from '../calendar'
import { type Movement, movementsOf } from '../ledger/balances'
import { countsInBalances, type Entry, hasArrived } from '../ledger/entries'
import type { Ledger } from '../ledger/ledger'

/** The activity of the financial accounts. An entry between two of them, or two currencies, is two flows. */
export const flows: Feature = {
  query: {
    v2SearchFlows: ({ statuses, types, created, amount, limit }, { ledger }) => {
      // Entries have whole seconds only.
      const since = created?.created_gte ? Math.floor(Date.parse(created.created_gte) / 1000) : 0
      const found = flowsOf(ledger).filter(
        (flow) =>
          (!statuses || statuses.includes(statusOf(flow.entry))) &&
          (!types || types.includes(flow.type)) &&
          flow.entry.created >= since &&
          (!amount?.amount || Math.abs(flow.amount) === Number(amount.amount)) &&
          (!amount?.currency || flow.currency === amount.currency),
      )
      return {
        __typename: 'V2FlowSearchResponse',
        data: found
          .slice(0, limit ?? 20)
          .map(({ id, type }) => ({ __typename: 'V2FlowSearchFlowReference', id, type })),
      }
    },
    v2ListTransactions: ({ flow }, { ledger }) => ({
      __typename: 'V2TransactionsListTransactionsResponse',
      data: flowsOf(ledger)
        .filter(({ id }) => !flow || id === flow)
        .slice(0, 20)
        .map(({ id, type, direction, entry }) => ({
          __typename: 'V2TransactionsTransaction',
          id: `trxn_${id}`,
          category: type,
          status_transitions: {
            __typename: 'V2TransactionsStatusTransitions',
            posted_at: hasArrived(entry, currentTime()) ? toIsoTime(entry.availableOn) : null,
          },
          schedule_funds_availability:
            direction === 'credit' && countsInBalances(entry)
              ? [
                  {
                    __typename: 'V2TransactionsScheduledFundsAvailability',
                    effective_at: toIsoTime(entry.availableOn),
                  },
                ]
              : null,
        })),
    }),
  },
}

const flowsOf = (ledger: Ledger) =>
  movementsOf(ledger, { kind: 'financial_account' }).map((movement) => ({
    ...movement,
    id: flowIdOf(movement),
    type: flowTypeOf(movement),
  }))

function flowIdOf({ entry: { id, type, from }, direction }: Movement): string {
  // The app tells a conversion's two legs apart by these prefixes.
  if (type === 'conversion') return id.replace('cnvr_', direction === 'debit' ? 'cnvrd_' : 'cnvrc_')
  return direction === 'credit' && from.kind === 'financial_account' ? `rcvcr_${id}` : id
}

function flowTypeOf({ entry: { type, from, to }, direction }: Movement): FlowType {
  if (type === 'conversion') return 'currency_conversion'
  if (direction === 'credit') {
    if (from.kind === 'vault') return 'crypto_investment_withdrawal'
    return type === 'transfer' && from.kind === 'outside' ? 'inbound_transfer' : 'received_credit'
  }
  if (to.kind === 'vault') return 'crypto_investment_deposit'
  if (type === 'outbound_payment') return type
  return type === 'transfer' ? 'outbound_transfer' : 'received_debit'
}

function statusOf(entry: Entry) {
  if (entry.status === 'failed' || entry.status === 'canceled' || entry.status === 'pending')
    return entry.status
  return hasArrived(entry, currentTime()) ? 'succeeded' : 'processing'
}
