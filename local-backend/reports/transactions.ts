/*
 * Turns movements of money into rows for the transaction reports. The rows come from two sources,
 * the flows of the financial accounts and, on request, the movements of the payments balance. Both
 * go through `toTransaction`, which derives status, category, fee and counterparty, so a change
 * there affects both. The caller passes in `now`, which decides what has arrived.
 */
import { type Movement, movementsOf } from '../ledger/balances'
import { counterpartyOf } from '../ledger/counterparties'
import { countsInBalances, hasArrived, idOfHalf, type Side } from '../ledger/entries'
import { flowsOf } from '../ledger/flows'
import type { Ledger } from '../ledger/ledger'

/** A movement of one balance, as the transaction reports see it. Amounts are minor units, negative for a debit. */
export type Transaction = {
  id: string
  accountId: string
  accountType: string
  /**
   * Set only for movements of the payments balance.
   */
  sourceType: string | null
  category: string
  /**
   * For the payments balance, this is the id of one half of an entry instead of a flow's id.
   */
  flowId: string
  flowType: string
  status: 'pending' | 'posted' | 'void' | 'failed'
  /** After the fee. */
  amount: number
  fee: number
  currency: string
  created: number
  /**
   * Null until the money has arrived, and for rows that failed or are void.
   */
  postedAt: number | null
  description: string | null
  counterparty: string | null
}

/** Where a category differs from the type of its flow or entry. */
const categories: Record<string, string> = {
  bankweave_fee: 'zorvak_fee',
  payout_link: 'outbound_payment',
  payout_intent: 'outbound_payment',
  payment: 'charge',
  dispute_reversal: 'dispute',
}

/** Of the financial accounts and, if asked, of the payments balance. */
export function transactionsOf(ledger: Ledger, now: number, withPayments: boolean): Transaction[] {
  const accounts = new Map(ledger.financialAccounts.map((account) => [account.id, account]))
  const paymentsAccountId = ledger.financialAccounts.find(({ kind }) => kind === 'payments')?.id ?? ''

  function nameOf(side: Side): string | null {
    if (side.kind === 'financial_account') return accounts.get(side.id)?.name ?? null
    if (side.kind === 'outside')
      return counterpartyOf(side)?.name ?? (side.party === 'bank_account' ? 'Bank account' : null)
    if (side.kind === 'prefunding') return 'Refunds and disputes'
    return side.kind === 'vault' ? 'Vault' : 'Payments balance'
  }

  function toTransaction(
    movement: Movement,
    accountId: string,
    flowId: string,
    flowType: string,
  ): Transaction {
    const { entry, side, direction, amount, currency } = movement
    const status = statusOf(movement, now)
    // The other side is where a debit goes to or where a credit comes from.
    const otherSide = direction === 'debit' ? entry.to : entry.from
    // Card spending keeps its own category whatever its flow is; other types go through
    // `categories`, so `payout_link` becomes `outbound_payment`, and unlisted types stay as they
    // are. The fee appears on a debit, or on a credit from outside. A transfer between two of the
    // ledger's accounts with a fee of 50 thus shows 50 on the debit and 0 on the credit, and is
    // not counted twice. Only conversions get a description, such as "USD to EUR".
    return {
      id: `trxn_${flowId}`,
      accountId,
      accountType: accounts.get(accountId)?.kind ?? 'payments',
      sourceType: side.kind === 'payments' ? side.sourceType : null,
      category: entry.type === 'card_spend' ? entry.type : (categories[flowType] ?? flowType),
      flowId,
      flowType: flowType === 'bankweave_fee' ? 'fee_transaction' : flowType,
      status,
      amount,
      fee: direction === 'debit' || entry.from.kind === 'outside' ? entry.fee : 0,
      currency,
      created: entry.created,
      postedAt: status === 'posted' ? entry.availableOn : null,
      description:
        entry.converted && `${entry.currency.toUpperCase()} to ${entry.converted.currency.toUpperCase()}`,
      counterparty: entry.type === 'payment' ? entry.payer.name : nameOf(otherSide),
    }
  }

  const ofAccounts = flowsOf(ledger, now)
    .filter(({ side }) => side.kind === 'financial_account')
    .map((flow) => toTransaction(flow, flow.accountId, flow.id, flow.type))
  if (!withPayments) return ofAccounts
  // A declined or unfinished payment never touched the balance.
  const ofPayments = movementsOf(ledger, { kind: 'payments' })
    .filter(({ entry }) => entry.type !== 'payment' || countsInBalances(entry))
    .map((movement) => {
      const { entry, direction } = movement
      const id = idOfHalf(entry, direction)
      const type = entry.type === 'conversion' ? 'currency_conversion' : entry.type
      // The id that `toTransaction` made is replaced, so rows of the payments balance start with
      // `txn_` and those of financial accounts with `trxn_`.
      return { ...toTransaction(movement, paymentsAccountId, id, type), id: `txn_${id}` }
    })
  return [...ofAccounts, ...ofPayments]
}

function statusOf({ entry }: Movement, now: number): Transaction['status'] {
  // Has to be decided before arrival: an entry that does not count in balances is failed or void,
  // however much time has passed. Only one that counts can be pending and later posted.
  if (!countsInBalances(entry)) return entry.status === 'failed' ? 'failed' : 'void'
  return hasArrived(entry, now) ? 'posted' : 'pending'
}
