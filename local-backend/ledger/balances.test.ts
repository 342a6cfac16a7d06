/*
 * Tests balances, refunds, list order and the refusal of faulty bookings on small ledgers built in
 * memory. The main test books and cancels at random, and after each step compares what the ledger
 * reports with totals tallied separately from figures worked out by hand. That tally must not call
 * the balance code, or both could share a mistake. The remaining tests use fixed entries with
 * known results.
 */
import { day } from '../calendar'
import { createRandom, type Random } from '../seed/random'
import { accountBalancesOf, type BalanceFilter, balanceOf, movementsOf, paymentsBalancesOf } from './balances'
import {
  cardPayments,
  countsInBalances,
  type Entry,
  type EntryType,
  financialAccount,
  outside,
  type Side,
} from './entries'
import { book, type Booking, createLedger, entriesOf, type Ledger } from './ledger'
import { bookRefund, isRefundable, refundedOf } from './payments'

const now = 1000 * day
const currencies = ['usd', 'eur']
const sides = {
  cards: cardPayments,
  banks: { kind: 'payments', sourceType: 'bank_account' },
  first: financialAccount('first'),
  second: financialAccount('second'),
  outside: outside('bank_account'),
} satisfies Record<string, Side>
type Name = keyof typeof sides

/**
 * The ids equal those in `sides`, since a booking that names an unknown account throws. Both
 * accounts hold both currencies, so each random case can be booked in either.
 */
function ledgerWithAccounts(): Ledger {
  const ledger = createLedger('usd', 'UTC')
  for (const id of ['first', 'second']) {
    ledger.financialAccounts.push({
      id,
      created: 0,
      name: id,
      kind: 'storage',
      status: 'open',
      currencies,
      addresses: [],
    })
  }
  return ledger
}

/** For an amount of 1,000, a fee of 30 and 900 after conversion: what each side loses and gains, worked out by hand. */
const cases: [type: EntryType, from: Name, loses: number, to: Name, gains: number, converts?: true][] = [
  ['payment', 'outside', 0, 'cards', 970],
  ['payment', 'outside', 0, 'banks', 870, true],
  ['refund', 'cards', 1030, 'outside', 0],
  ['dispute', 'cards', 1030, 'outside', 0],
  ['payout', 'banks', 1030, 'outside', 0],
  ['payout', 'cards', 1030, 'first', 1000],
  ['topup', 'second', 1030, 'cards', 1000],
  ['transfer', 'first', 1030, 'second', 1000],
  ['transfer', 'outside', 0, 'second', 970],
  ['outbound_payment', 'first', 1030, 'outside', 0, true],
  ['conversion', 'first', 1030, 'first', 900, true],
  ['conversion', 'cards', 1030, 'cards', 900, true],
  ['card_spend', 'first', 1030, 'outside', 0],
]

/** Running totals, kept as each booking is made and undone, without reading the ledger. */
function createExpectation() {
  // Keys read like `cards usd available`. A key that was never added counts as 0.
  const totals = new Map<string, number>()
  const add = (key: string, amount: number) => totals.set(key, (totals.get(key) ?? 0) + amount)
  const read = (names: Name[], currency: string) => {
    const sum = (part: string) =>
      names.reduce((total, name) => total + (totals.get(`${name} ${currency} ${part}`) ?? 0), 0)
    return { currency, available: sum('available'), incoming: sum('incoming'), outgoing: sum('outgoing') }
  }
  return { add, read }
}

/** Books a random case. Returns the entry, and a function that adds (1) or removes (-1) its expected effect. */
function bookAtRandom(ledger: Ledger, random: Random, add: (key: string, amount: number) => unknown) {
  // A fee is paid on top by one of the business's own sides, so it loses 1,030. When the payer is
  // outside, the fee comes off what arrives: 1,000 gives 970, or 870 after conversion to 900.
  const [type, from, loses, to, gains, converts] = random.pick(cases)
  const [currency, other] = random.pick([
    ['usd', 'eur'],
    ['eur', 'usd'],
  ] as const)
  // Scales amount, fee and conversion alike, so the figures by hand stay exact: at 3, a gain of
  // 870 becomes 2,610, with no rounding.
  const scale = random.integer(1, 999)
  const status = random.pick([
    'succeeded',
    'succeeded',
    'succeeded',
    'pending',
    'failed',
    'canceled',
    'uncaptured',
  ] as const)
  // Covers both sides of the boundary: `now` itself counts as arrived, and 1 later is still in
  // transit.
  const availableOn = now + random.pick([-day, 0, 1, 2 * day])
  const entry = book(ledger, {
    type,
    status,
    availableOn,
    currency,
    created: now - random.integer(1, 50) * day,
    from: sides[from],
    to: sides[to],
    amount: 1000 * scale,
    fee: 30 * scale,
    converted: converts ? { amount: 900 * scale, currency: other } : null,
  } as Booking<EntryType>)
  const inTransit = status === 'pending' || availableOn > now
  // A debit leaves `available` at once, even in transit, and is then also shown as `outgoing`; a
  // credit is either `incoming` or `available`. A pending payout from cards to the first account
  // at scale 2 takes 2,060 from `available`, adds 2,060 to `outgoing` and 2,000 to the account's
  // `incoming`. The closure keeps the status from the booking, so -1 still takes back the right
  // amounts after the entry's own status has changed.
  const apply = (sign: 1 | -1) => {
    if (status !== 'succeeded' && status !== 'pending') return
    add(`${from} ${currency} available`, -sign * loses * scale)
    if (inTransit) add(`${from} ${currency} outgoing`, sign * loses * scale)
    add(`${to} ${converts ? other : currency} ${inTransit ? 'incoming' : 'available'}`, sign * gains * scale)
  }
  return { entry, apply }
}

const balances: [BalanceFilter, Name[]][] = [
  [{ kind: 'payments' }, ['cards', 'banks']],
  [{ kind: 'payments', sourceType: 'card' }, ['cards']],
  [{ kind: 'payments', sourceType: 'bank_account' }, ['banks']],
  [{ kind: 'financial_account', id: 'first' }, ['first']],
  [{ kind: 'financial_account', id: 'second' }, ['second']],
]

test.each([1, 2, 3])(
  'after any bookings and cancellations, every balance is the sum of its entries (seed %i)',
  (seed) => {
    const random = createRandom(seed)
    const ledger = ledgerWithAccounts()
    const expected = createExpectation()
    const booked: { entry: Entry; apply: (sign: 1 | -1) => void }[] = []
    for (let step = 0; step < 120; step++) {
      // While nothing is booked, `splice` returns an empty list, `undone` is undefined and the
      // step books instead.
      const [undone] = random.chance(0.2) ? booked.splice(random.integer(0, booked.length), 1) : []
      if (undone) {
        // Changing the entry in place is enough, because balances are added up from the entries on
        // each call.
        undone.entry.status = random.pick(['failed', 'canceled'])
        undone.apply(-1)
      } else {
        const booking = bookAtRandom(ledger, random, expected.add)
        booking.apply(1)
        booked.push(booking)
      }

      for (const [filter, names] of balances) {
        for (const currency of currencies) {
          // The tally knows no days, so `incomingByDay` is set apart and only its sum is checked.
          const { incomingByDay, ...balance } = balanceOf(ledger, filter, currency, now)
          expect(balance).toEqual(expected.read(names, currency))
          expect([...incomingByDay.values()].reduce((sum, amount) => sum + amount, 0)).toBe(balance.incoming)
          // Movements include failed and canceled entries, which have to go before adding up.
          // `outgoing` is left out of the sum below, as `available` has already lost it.
          const listed = movementsOf(ledger, filter).filter(
            (one) => one.currency === currency && countsInBalances(one.entry),
          )
          expect(listed.reduce((sum, { amount }) => sum + amount, 0)).toBe(
            balance.available + balance.incoming,
          )
        }
      }
    }
    // The order counts too: the ledger's own `usd` comes first, then `eur`.
    expect(paymentsBalancesOf(ledger, now)).toMatchObject(
      currencies.map((one) => expected.read(['cards', 'banks'], one)),
    )
    expect(accountBalancesOf(ledger, ledger.financialAccounts[1]!, now)).toMatchObject(
      currencies.map((one) => expected.read(['second'], one)),
    )
  },
)

test('refunds of a converted payment take back what it brought, in the currency that it arrived in', () => {
  const ledger = ledgerWithAccounts()
  const payment = book(ledger, {
    type: 'payment',
    created: now,
    from: outside('customer'),
    to: cardPayments,
    amount: 3000,
    currency: 'jpy',
    converted: { amount: 2000, currency: 'usd' },
  } as Booking<'payment'>)
  // Each refund is a third of the payment, 666.67 of the 2,000 that arrived. The rounded parts
  // must still add up to 2,000, or the balance would not end at 0.
  for (let part = 0; part < 3; part++)
    bookRefund(ledger, payment, { amount: 1000, reason: null, created: now })
  expect([refundedOf(payment), isRefundable(payment)]).toEqual([3000, false])
  expect(paymentsBalancesOf(ledger, now)).toMatchObject([{ currency: 'usd', available: 0 }])
})

const transfer = {
  type: 'transfer',
  from: sides.first,
  to: sides.second,
  amount: 100,
  currency: 'usd',
} as const

test('a list is newest first and shows each new booking, whenever it is dated', () => {
  const ledger = ledgerWithAccounts()
  // `b` is older than `a` and goes last, `c` is the newest and goes first. `d` has the same date
  // as `a` and goes before it: of equal dates, the later booking leads.
  const lists = Object.entries({ a: 20, b: 10, c: 30, d: 20 }).map(([id, created]) => {
    book(ledger, { ...transfer, id, created })
    return entriesOf(ledger, 'transfer')
      .map((entry) => entry.id)
      .join('')
  })
  expect(lists).toEqual(['a', 'ab', 'cab', 'cdab'])
})

test.each([
  [{ amount: 0.5 }, 'whole minor units'],
  [{ fee: -1 }, 'not negative'],
  [{ from: sides.outside, to: sides.outside }, 'neither side'],
  [{ from: financialAccount('unknown') }, 'no such financial account'],
  [{ converted: { amount: 80, currency: 'gbp' } }, 'holds this currency'],
])('a booking with %j throws and adds nothing', (fault, message) => {
  const ledger = ledgerWithAccounts()
  expect(() => book(ledger, { ...transfer, ...fault })).toThrow(message)
  // A booking has to be checked in full before it is added, so that a throw leaves no trace.
  expect(ledger.entries).toEqual([])
})
