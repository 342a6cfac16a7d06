/*
 * Turns ledger entries into the list of flows that the gateway reports, computed afresh on each
 * call and stored nowhere. `flowsOf` gathers movements, each an entry seen from one side with a
 * direction, and adds an id, type, subtype and status to each. The type is worked out first,
 * because the subtype and the status depend on it. Status also depends on `now`, so the same entry
 * can change status without being touched.
 */
import type { V2FlowSearchFlowSearchFlowType as FlowType } from '@contracts/v2.generated'
import { type Movement, movementsIn, movementsOf } from './balances'
import { authorizationIdOf, isDeclined } from './cards'
import { counterpartyOf } from './counterparties'
import { hasArrived, idOfHalf, type Side } from './entries'
import { entriesOf, type Ledger } from './ledger'

export type FlowStatus = 'succeeded' | 'processing' | 'pending' | 'scheduled' | 'failed' | 'canceled'

/** A movement of a financial account, as the gateway names it. */
export type Flow = Movement & {
  id: string
  type: FlowType
  /** For received credits and debits. */
  subtype: string | null
  status: FlowStatus
  accountId: string
  /** Where the money came from or went to. */
  otherSide: Side
}

/**
 * Newest first. An entry between two financial accounts, or two currencies, is two flows. Of the payments balance, only
 * payments to recipients are flows.
 */
export function flowsOf(ledger: Ledger, now: number): Flow[] {
  const ofAccounts = movementsOf(ledger, { kind: 'financial_account' })
  const ofPayments = movementsIn(entriesOf(ledger, 'outbound_payment'), { kind: 'payments' })
  // Both lists are merged by creation time. Without payments to recipients nothing is sorted, so
  // the order is the one `movementsOf` gives.
  const movements = ofPayments.length
    ? [...ofPayments, ...ofAccounts].sort((one, other) => other.entry.created - one.entry.created)
    : ofAccounts
  // A side of kind `payments` has no id, so its flows are listed under the account that is a view
  // of that balance.
  const paymentsAccountId = ledger.financialAccounts.find(({ kind }) => kind === 'payments')?.id ?? ''
  return movements.map((movement) => {
    const { entry, side, direction } = movement
    const type = typeOf(movement)
    const otherSide = direction === 'debit' ? entry.to : entry.from
    return {
      ...movement,
      id: idOf(movement),
      type,
      subtype:
        type === 'received_credit' || type === 'received_debit' ? subtypeOf(movement, otherSide) : null,
      status: statusOf(movement, type, now),
      accountId: side.kind === 'financial_account' ? side.id : paymentsAccountId,
      otherSide,
    }
  })
}

function idOf({ entry, direction }: Movement): string {
  const { id, type, from } = entry
  if (isDeclined(entry)) return authorizationIdOf(id)
  if (type === 'conversion') return idOfHalf(entry, direction)
  // The receiving half gets a prefix so that the two flows of one entry differ: `obp_1` leaves as
  // `obp_1` and arrives as `rcvcr_obp_1`.
  return direction === 'credit' && from.kind === 'financial_account' ? `rcvcr_${id}` : id
}

function typeOf({ entry, direction }: Movement): FlowType {
  if (isDeclined(entry)) return 'cardora_authorization'
  switch (entry.type) {
    case 'conversion':
      return 'currency_conversion'
    case 'adjustment':
    case 'bankweave_fee':
    case 'debit_dispute':
    case 'earned_credit':
    case 'tax_fund':
      return entry.type
    case 'outbound_payment':
      if (direction === 'credit') return 'received_credit'
      if (entry.via === 'link') return 'payout_link'
      return entry.via === 'schedule' ? 'payout_intent' : 'outbound_payment'
    case 'transfer':
      if (entry.from.kind === 'vault') return 'crypto_investment_withdrawal'
      if (entry.to.kind === 'vault') return 'crypto_investment_deposit'
      if (entry.from.kind === 'outside') return 'inbound_transfer'
      if (entry.to.kind === 'outside') return 'outbound_transfer'
  }
  // Also reached by a transfer between two financial accounts, which matches none of the cases
  // above: one flow of each type.
  return direction === 'credit' ? 'received_credit' : 'received_debit'
}

function subtypeOf({ entry }: Movement, otherSide: Side): string {
  if (entry.type === 'card_spend') return 'card_spend'
  if (otherSide.kind === 'payments') return 'balance_transfer'
  if (otherSide.kind === 'outside' && otherSide.party === 'wallet') return 'crypto_wallet_transfer'
  return counterpartyOf(otherSide)?.profile ? 'zorvak_network_transfer' : 'bank_transfer'
}

function statusOf({ entry }: Movement, type: FlowType, now: number): FlowStatus {
  if (entry.status === 'failed' || entry.status === 'canceled') return entry.status
  if (hasArrived(entry, now)) return 'succeeded'
  // A succeeded entry gets here while `availableOn` is still ahead: incoming money is then
  // pending, outgoing money processing.
  if (entry.status === 'pending' || type === 'received_credit') return 'pending'
  // Tests the entry's type, not the flow's: card spending also shows as `received_debit`, but is
  // processing rather than scheduled.
  return entry.type === 'received_debit' ? 'scheduled' : 'processing'
}
