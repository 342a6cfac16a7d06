import { day, startOfUtcDay } from '../calendar'
import { netOf } from '../ledger/balances'
import { cardPayments, countsInBalances, type Entry, outside } from '../ledger/entries'
import { book, type Ledger } from '../ledger/ledger'
import type { Random } from './random'

/** The bank account that every business is paid out to. */
export const payoutAccount = {
  bank_name: 'Hudson Savings Bank',
  last4: '6789',
  country: 'US',
  routing_number: '021000021',
}

/**
 * At the start of each weekday (UTC), pays out the card money that became available before that day. What becomes
 * available on the day itself stays, so the balance is never swept empty.
 */
export function seedPayouts(ledger: Ledger, random: Random, now: number): void {
  const entries = ledger.entries
    .filter((entry) => countsInBalances(entry) && (entry.from === cardPayments || entry.to === cardPayments))
    .sort((one, other) => one.availableOn - other.availableOn)
  let due: Entry[] = []
  let next = 0
  for (let date = startOfUtcDay(entries[0]?.created ?? now); date <= now; date += day) {
    for (let entry = entries[next]; entry && entry.availableOn < date; entry = entries[++next])
      due.push(entry)
    const weekday = new Date(date * 1000).getUTCDay()
    const amount = netOf(due)
    if (weekday === 0 || weekday === 6 || amount <= 0) continue
    const { id } = book(ledger, {
      type: 'payout',
      id: random.id('po'),
      created: date,
      from: cardPayments,
      to: outside('bank_account'),
      amount,
      currency: ledger.currency,
      availableOn: date + day,
      automatic: true,
      method: 'standard',
    })
    for (const entry of due) entry.payoutId = id
    due = []
  }
}
