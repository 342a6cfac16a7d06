import { randomUUID } from 'node:crypto'
import { currentTime } from '../calendar'
import type { Customer } from './customers'
import {
  type Entry,
  type EntryDetails,
  type EntryFields,
  type EntryType,
  receivedOf,
  type Side,
} from './entries'
import type { FinancialAccount } from './financialAccounts'

/** The data of one business in one mode (live or test). */
export type Ledger = {
  currency: string
  timeZone: string
  customers: Customer[]
  financialAccounts: FinancialAccount[]
  /** Every movement of money, oldest first. Only `book` adds to it; balances are computed from it and never stored. */
  readonly entries: readonly Entry[]
  /** Data of single features: see `stateOf`. */
  extra: Map<string, unknown>
}

export function createLedger(currency: string, timeZone: string): Ledger {
  return { currency, timeZone, customers: [], financialAccounts: [], entries: [], extra: new Map() }
}

/** A feature's own data, created on first use. */
export function stateOf<State>(ledger: Ledger, name: string, create: (ledger: Ledger) => State): State {
  if (!ledger.extra.has(name)) ledger.extra.set(name, create(ledger))
  return ledger.extra.get(name) as State
}

export const newId = (prefix: string) => `${prefix}_${randomUUID().replaceAll('-', '').slice(0, 16)}`

export const idPrefixes: Record<EntryType, string> = {
  payment: 'pi',
  refund: 're',
  dispute: 'dp',
  dispute_reversal: 'dpr',
  payout: 'po',
  topup: 'tu',
  transfer: 'tr',
  outbound_payment: 'obp',
  received_credit: 'rcvcr',
  received_debit: 'rcvdb',
  debit_dispute: 'ddp',
  adjustment: 'adj',
  earned_credit: 'ecr',
  bankweave_fee: 'bwfee',
  tax_fund: 'txf',
  conversion: 'cnvr',
  card_spend: 'ipi',
}

/** Unless it says otherwise, a booking is made now, succeeds, has no fee and arrives at once. */
export type Booking<Type extends EntryType> = { type: Type } & Pick<
  EntryFields,
  'from' | 'to' | 'amount' | 'currency'
> &
  Partial<Omit<EntryFields, 'children' | 'payoutId'>> &
  EntryDetails[Type]

/** Adds an entry. It does not check for sufficient funds: each endpoint has its own rule and error for that. */
export function book<Type extends EntryType>(ledger: Ledger, booking: Booking<Type>): Entry<Type> {
  const { created = currentTime(), parent = null } = booking
  // Object.assign is much faster than a spread here, and seeding calls this for every payment.
  const entry = Object.assign({}, booking, {
    id: booking.id ?? newId(idPrefixes[booking.type]),
    created,
    status: booking.status ?? 'succeeded',
    converted: booking.converted ?? null,
    fee: booking.fee ?? 0,
    availableOn: booking.availableOn ?? created,
    payoutId: null,
    parent,
    children: [],
  }) as Entry
  assertValid(ledger, entry)
  const entries = ledger.entries as Entry[]
  entries.splice(
    countWhile(entries, (known) => known.created <= created),
    0,
    entry,
  )
  ;(parent?.children as Entry[] | undefined)?.unshift(entry)
  listsByType.delete(ledger)
  return entry as Entry<Type>
}

/** An entry that fails here is a bug in a handler or in the seed data: its money would show in no balance. */
function assertValid({ financialAccounts }: Ledger, entry: Entry): void {
  const { type, from, to, amount, currency, fee } = entry
  const received = receivedOf(entry)
  const holds = (side: Side, held: string) =>
    side.kind !== 'financial_account' ||
    financialAccounts.some(
      ({ id, kind, currencies }) => id === side.id && kind !== 'payments' && currencies.includes(held),
    )
  if (![amount, received.amount, fee].every((value) => Number.isSafeInteger(value) && value >= 0)) {
    throw new Error(`Cannot book ${type}: amounts must be whole minor units and not negative`)
  }
  if (from.kind === 'outside' && to.kind === 'outside') {
    throw new Error(`Cannot book ${type}: neither side is a balance of the business`)
  }
  if (!holds(from, currency) || !holds(to, received.currency)) {
    throw new Error(`Cannot book ${type}: no such financial account holds this currency`)
  }
}

/** Binary search: the number of leading entries that pass the test. */
function countWhile(entries: readonly Entry[], test: (entry: Entry) => boolean): number {
  let [low, high] = [0, entries.length]
  while (low < high) {
    const middle = (low + high) >>> 1
    const entry = entries[middle]
    if (entry && test(entry)) low = middle + 1
    else high = middle
  }
  return low
}

// One response can ask for the same list once per row, and the largest business has some 80,000 entries.
const listsByType = new WeakMap<Ledger, Map<EntryType, readonly Entry[]>>()

/** The entries of one type, newest first. */
export function entriesOf<Type extends EntryType>(ledger: Ledger, type: Type): readonly Entry<Type>[] {
  const lists = listsByType.get(ledger) ?? new Map<EntryType, readonly Entry[]>()
  const list = lists.get(type) ?? ledger.entries.filter((entry) => entry.type === type).reverse()
  listsByType.set(ledger, lists.set(type, list))
  return list as readonly Entry<Type>[]
}

/** The entries created from `start` up to, not including, `end`; oldest first. */
export const entriesBetween = ({ entries }: Ledger, start: number, end: number): Entry[] =>
  entries.slice(
    countWhile(entries, ({ created }) => created < start),
    countWhile(entries, ({ created }) => created < end),
  )
