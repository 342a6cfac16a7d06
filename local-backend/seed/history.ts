import { day } from '../calendar'
import { createLedger, type Ledger } from '../ledger/ledger'
import { seedCards } from './cards'
import { seedCatalogue } from './catalogue'
import { createCustomer, seedSpecialCustomers } from './customers'
import { seedFinancialAccounts } from './financialAccounts'
import { seedInvoices } from './invoices'
import { type OtherFunds, seedOtherFunds } from './otherFunds'
import { type SalesOptions, seedPaymentInPerson, seedPayments } from './payments'
import { seedPayouts } from './payouts'
import { createRandom } from './random'
import { seedRecipients } from './recipients'
import { seedSubscriptions } from './subscriptions'

export type HistoryOptions = SalesOptions &
  OtherFunds & {
    seed: number
    currency: string
    timeZone: string
    customers: number
    /** Whether it has issued cards. */
    cards?: boolean
    /** Whether it pays recipients. */
    recipients?: boolean
    /** It was paid out automatically until ten days ago. */
    paidOutManually?: boolean
  }

/** A ledger with a made-up history that ends at `now`. The same options and time give the same data. */
export function seedLedger(options: HistoryOptions, now: number): Ledger {
  const random = createRandom(options.seed)
  const ledger = createLedger(options.currency, options.timeZone)
  const opened = now - options.days * day
  ledger.customers = Array.from({ length: options.customers }, () =>
    createCustomer(random, options.currency, opened, now),
  ).sort((one, other) => other.created - one.created)
  // Before the payments, whose number depends on the time: the accounts keep their ids across restarts.
  if (options.currency === 'usd' && options.days > 0) seedFinancialAccounts(ledger, random, now)
  if (options.recipients) seedRecipients(ledger, now)
  if (options.cards) seedCards(ledger, createRandom(options.seed + 3), now)
  seedPayments(ledger, random, options, now)
  if (options.days > 0) seedPaymentInPerson(ledger, createRandom(options.seed + 2), now)
  seedPayouts(ledger, random, now, options.paidOutManually ? now - 10 * day : now)
  seedOtherFunds(ledger, createRandom(options.seed + 4), options, now)
  if (options.days > 0) {
    // A generator of their own, which the number of payments does not advance: their ids survive a restart too.
    const own = createRandom(options.seed + 1)
    seedCatalogue(ledger, own, options.catalog, opened)
    seedSpecialCustomers(ledger, own, now)
    seedSubscriptions(ledger, own, now)
    seedInvoices(ledger, own, now)
  }
  return ledger
}
