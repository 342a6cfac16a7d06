/*
 * Splits the entries of the card balance into payments that became available during a four-day
 * pause and the rest. The rest goes to the bank in automatic weekday payouts, while the paused
 * payments stay behind and, once old and large enough, cover a handful of manual payouts. The
 * entries must already be in the ledger, because the list is taken once at the start.
 */
import { day, isUtcWeekend, startOfUtcDay } from '../calendar'
import { netOf } from '../ledger/balances'
import {
  bankPayments,
  cardPayments,
  countsInBalances,
  type Entry,
  financialAccount,
  outside,
  type Payout,
} from '../ledger/entries'
import { book, type Booking, type Ledger } from '../ledger/ledger'
import { instantFeeOf, payoutAccount, payoutCard } from '../ledger/payouts'
import type { Random } from './random'

const hour = 3600
const bank = outside('bank_account', payoutAccount.id)

/** Books the automatic payouts, leaves money for a manual one at any hour, and adds a payout of every other kind. */
export function seedPayouts(ledger: Ledger, random: Random, now: number, automaticUntil: number): void {
  // The order matters: `seedAutomaticPayouts` walks this list with a cursor and stops at the first
  // entry that is not yet available. `filter` makes a new array, so sorting leaves
  // `ledger.entries` as it was.
  const entries = ledger.entries
    .filter((entry) => countsInBalances(entry) && (entry.from === cardPayments || entry.to === cardPayments))
    .sort((one, other) => one.availableOn - other.availableOn)
  if (!entries[0]) return
  // Automatic payouts were paused for a few days about a month ago, and what was earned then stayed in the balance.
  const pausedFrom = Math.max(entries[0].availableOn, now - 28 * day)
  const pausedUntil = pausedFrom + 4 * day
  // Just payments stay. A refund or dispute from the same days still lowers the automatic payouts.
  const staysInBalance = ({ type, availableOn }: Entry) =>
    type === 'payment' && availableOn >= pausedFrom && availableOn < pausedUntil

  seedAutomaticPayouts(
    ledger,
    random,
    entries.filter((entry) => !staysInBalance(entry)),
    automaticUntil,
  )
  book(ledger, {
    type: 'topup',
    id: random.id('tu'),
    created: pausedFrom,
    from: bank,
    to: bankPayments,
    amount: 750_00,
    currency: ledger.currency,
  })
  const standingSum = netOf(entries.filter(staysInBalance))
  // The oldest manual payout is 6 days old, so the pause must have ended before that for its money
  // to be there.
  if (pausedUntil < now - 7 * day && standingSum >= 100_00)
    seedManualPayouts(ledger, random, standingSum, now)
}

/** At the start of each weekday (UTC), pays out the entries that became available before that day. */
function seedAutomaticPayouts(ledger: Ledger, random: Random, entries: Entry[], until: number): void {
  let due: Entry[] = []
  let next = 0
  let newest: Payout | undefined
  for (let date = startOfUtcDay(entries[0]?.created ?? until); date <= until; date += day) {
    // `next` survives from day to day, so an entry joins `due` once.
    for (let entry = entries[next]; entry && entry.availableOn < date; entry = entries[++next])
      due.push(entry)
    const amount = netOf(due)
    // `due` is kept when a day is skipped: what becomes available on Friday is paid on Monday, and
    // a negative sum is set off against later earnings.
    if (isUtcWeekend(date) || amount <= 0) continue
    newest = book(ledger, {
      type: 'payout',
      id: random.id('po'),
      created: date,
      from: cardPayments,
      to: bank,
      amount,
      currency: ledger.currency,
      availableOn: date + day,
      automatic: true,
      method: 'standard',
    })
    // These are the ledger's own entry objects, so the link to the payout shows wherever the
    // ledger is read.
    for (const entry of due) entry.payoutId = newest.id
    due = []
  }
  if (newest) newest.isReconciling = true
}

/** Together they take about a third of `standingSum`. */
function seedManualPayouts(ledger: Ledger, random: Random, standingSum: number, now: number): void {
  // Rounds to whole currency units: 12 percent of 123_45 is 14.81, which gives 15_00.
  const percent = (share: number) => Math.round((standingSum * share) / 100 / 100) * 100
  function payOut(age: number, amount: number, more: Partial<Booking<'payout'>> = {}) {
    const created = now - age
    book(ledger, {
      type: 'payout',
      id: random.id('po'),
      created,
      from: cardPayments,
      to: bank,
      amount,
      currency: ledger.currency,
      availableOn: startOfUtcDay(created) + day,
      automatic: false,
      method: 'standard',
      ...more,
    })
  }
  payOut(3 * hour, percent(5), { status: 'pending', availableOn: startOfUtcDay(now) + 2 * day })
  payOut(3 * day, percent(12), { status: 'failed' })
  payOut(4 * day, percent(9), { status: 'canceled' })
  // The other way round: this one brings money from the bank back into the balance.
  payOut(5 * day, percent(3), { from: bank, to: cardPayments })
  payOut(2 * day, percent(10), {
    to: outside('bank_account', payoutAccount.payoutMethodId),
    description: 'New oven, first instalment',
    metadata: { purpose: 'Equipment', approved_by: 'Ada Miller', invoice: 'OV-2291' },
  })
  // Only dollar businesses have a debit card and financial accounts.
  const account = ledger.financialAccounts.find(({ kind }) => kind === 'storage')
  if (!account) return
  const amount = percent(7)
  // Created 26 hours ago and available 600 seconds later, where a standard payout waits for the
  // next UTC day.
  payOut(day + 2 * hour, amount, {
    to: outside('card', payoutCard.id),
    method: 'instant',
    fee: instantFeeOf(amount),
    availableOn: now - day - 2 * hour + 600,
  })
  payOut(6 * day, percent(11), { to: financialAccount(account.id), availableOn: now - 6 * day })
}
