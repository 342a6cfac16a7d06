import { addBusinessDays, startOfUtcDay } from '../calendar'
import {
  cardPayments,
  type Entry,
  financialAccount,
  type OutsideSide,
  type OwnSide,
  type Side,
} from './entries'
import type { FinancialAccount } from './financialAccounts'
import { book, type Ledger } from './ledger'

/** The payments account is a view of the payments balance. */
export const sideOf = ({ id, kind }: FinancialAccount): OwnSide =>
  kind === 'payments' ? cardPayments : financialAccount(id)

type Move = {
  from: OwnSide
  to: OwnSide | OutsideSide
  amount: number
  currency: string
  description?: string | null
}

/** Business days until a bank has the money. */
export const flightTimeDays = 2

/** Within the business, at once. */
export const arrivalAt = (to: Side, now: number) =>
  to.kind === 'outside' ? addBusinessDays(startOfUtcDay(now), flightTimeDays) : now

/** What leaves the payments balance is a payout and what enters it a top-up, whichever API was asked. */
export function move(ledger: Ledger, { description, ...sides }: Move, now: number): Entry {
  const booking = { ...sides, created: now, availableOn: arrivalAt(sides.to, now) }
  if (sides.from.kind === 'payments' || sides.from.kind === 'prefunding') {
    return book(ledger, { ...booking, type: 'payout', automatic: false, method: 'standard', description })
  }
  return book(ledger, { ...booking, type: sides.to.kind === 'payments' ? 'topup' : 'transfer' })
}
