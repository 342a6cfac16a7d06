/*
 * Books money that comes from no sale, dated 16 days before `now`. Balances above zero in other
 * currencies arrive as top-ups from the bank, the others become adjustments towards the platform,
 * and a prefunded sum is topped up in the ledger's own currency.
 */
import { day } from '../calendar'
import { cardPayments, outside, prefunding } from '../ledger/entries'
import { book, type Ledger } from '../ledger/ledger'
import type { Random } from './random'

export type OtherFunds = {
  /** What the payments balance holds in other currencies. Below zero, the business owes it. */
  alsoHolds?: Record<string, number>
  /** What it set aside for refunds and disputes. */
  prefunded?: number
}

export function seedOtherFunds(
  ledger: Ledger,
  random: Random,
  { alsoHolds = {}, prefunded = 0 }: OtherFunds,
  now: number,
): void {
  const created = now - 16 * day
  const bank = outside('bank_account')
  for (const [currency, held] of Object.entries(alsoHolds)) {
    // The direction of the entry carries the sign, so -86_40 is booked as 86_40 leaving
    // `cardPayments`.
    const amount = Math.abs(held)
    if (held > 0) {
      const id = random.id('tu')
      book(ledger, { type: 'topup', id, created, from: bank, to: cardPayments, amount, currency })
    } else {
      const to = outside('platform')
      const id = random.id('adj')
      book(ledger, { type: 'adjustment', id, created, from: cardPayments, to, amount, currency })
    }
  }
  if (prefunded > 0) {
    const { currency } = ledger
    const id = random.id('tu')
    book(ledger, { type: 'topup', id, created, from: bank, to: prefunding, amount: prefunded, currency })
  }
}
