/*
 * Opens the financial accounts and books half a year of money moving between them and outside
 * parties. Each account goes onto the ledger first, and its id is then wrapped into the side that
 * entries name as from or to. The operating account is the hub: bank money arrives there, and
 * parts of it go on to taxes and to a recipient. Later bookings add savings, a conversion and a
 * stablecoin balance.
 */
import { day } from '../calendar'
import { counterparties } from '../ledger/counterparties'
import { financialAccount, outside, type Side } from '../ledger/entries'
import { exchange } from '../ledger/exchangeRates'
import { type FinancialAccount, openAddress } from '../ledger/financialAccounts'
import { book, type Ledger } from '../ledger/ledger'
import { seedAccountActivity } from './accountActivity'
import { createRandom, type Random, seedOf } from './random'

/** Opens the accounts and books their last half year. */
export function seedFinancialAccounts(ledger: Ledger, random: Random, now: number): void {
  const start = now - 180 * day
  function open(name: string | null, kind: FinancialAccount['kind'], currencies: string[]) {
    // At least one day before the first booking, so no account receives money before it exists.
    const created = start - day * random.integer(1, 20)
    const account: FinancialAccount = {
      id: random.id('fa'),
      created,
      name,
      kind,
      status: 'open',
      currencies,
      addresses: [],
    }
    ledger.financialAccounts.push(account)
    return account
  }
  open(null, 'payments', ['usd'])
  const operatingAccount = open('Operating account', 'storage', ['usd', 'eur', 'usdc'])
  openAddress(operatingAccount, { currency: 'usd' }).opens = 0
  openAddress(operatingAccount, { currency: 'usdc', network: 'base' }).opens = 0
  const operating = financialAccount(operatingAccount.id)
  const taxes = financialAccount(open('Taxes', 'storage', ['usd']).id)
  const savings = financialAccount(open('Rainy days', 'savings', ['usd']).id)
  const bank = outside('bank_account')

  function transfer(from: Side, to: Side, created: number, amount: number, currency = 'usd') {
    // The check is by identity, so callers must pass the shared bank constant. Money from the bank
    // is available a day later, other transfers at once.
    const availableOn = from === bank ? created + day : created
    book(ledger, { type: 'transfer', id: random.id('tr'), created, from, to, amount, currency, availableOn })
  }
  // Twelve rounds, from 180 down to 165 days ago and so on, the last one 15 days ago.
  for (let date = start; date < now; date += 15 * day) {
    const income = random.integer(1100, 2900) * 100
    // Two days later, when the income has been available for a day. Of 200,000 cents, 30,000 go to
    // taxes and about 90,000 to the recipient, so some 80,000 stay.
    const created = date + 2 * day
    transfer(bank, operating, date, income)
    transfer(operating, taxes, created, Math.round(income * 0.15))
    book(ledger, {
      type: 'outbound_payment',
      id: random.id('obp'),
      created,
      from: operating,
      to: outside('recipient', counterparties.mill.id),
      amount: Math.round(income * 0.45) + random.integer(0, 99),
      currency: 'usd',
      availableOn: created + day,
    })
  }
  transfer(bank, savings, now - 90 * day, 1_250_000)
  // Both sides are the same account: only the currency changes, not the holder.
  book(ledger, {
    type: 'conversion',
    id: random.id('cnvr'),
    created: now - 40 * day,
    from: operating,
    to: operating,
    amount: 200_000,
    currency: 'usd',
    fee: 1000,
    converted: { amount: exchange(200_000, 'usd', 'eur'), currency: 'eur' },
  })
  book(ledger, {
    type: 'received_credit',
    id: random.id('rcvcr'),
    created: now - 25 * day,
    from: outside('wallet', counterparties.wallet.id),
    to: operating,
    amount: 3_700_000_000,
    currency: 'usdc',
  })
  // Must come after the credit of 25 days ago, which it draws on: 3,700,000,000 less 1,200,000,000
  // leaves 2,500,000,000.
  transfer(operating, { kind: 'vault' }, now - 20 * day, 1_200_000_000, 'usdc')
  // With a generator of its own, the draws made there do not shift the ids drawn from random here.
  seedAccountActivity(ledger, { operating, taxes, savings }, createRandom(seedOf(operatingAccount.id)), now)
  // Still in transit.
  transfer(bank, operating, now - 3600, 48_000)
  // Never used, so it can be closed.
  open('Summer market stall', 'storage', ['usd']).created = now - 30 * day
}
