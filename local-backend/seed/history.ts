import {
  type Customer,
  day,
  type Dispute,
  type Ledger,
  netOf,
  type Payment,
  type PaymentMethod,
  type Payout,
  settlingTime,
} from '../ledger/ledger'
import { createRandom, type Random } from './random'

export type HistoryOptions = {
  seed: number
  currency: string
  timeZone: string
  /** Days of history up to now; 0 is a business that has just opened. */
  days: number
  /** Payments on an ordinary day when the options ends; it grew to that from about half. */
  paymentsADay: number
  customers: number
}

const firstNames = [
  'Maya',
  'Liam',
  'Nora',
  'Omar',
  'Ivy',
  'Hugo',
  'Zoe',
  'Theo',
  'Ana',
  'Kenji',
  'Lucia',
  'Amir',
  'Elsa',
  'Noah',
  'Priya',
  'Tom',
] as const
const lastNames = [
  'Okafor',
  'Silva',
  'Novak',
  'Larsen',
  'Chen',
  'Garcia',
  'Haddad',
  'Byrne',
  'Rossi',
  'Kim',
  'Weber',
  'Patel',
  'Moreau',
  'Jensen',
  'Costa',
  'Reed',
] as const
const streets = ['Harbour Street', 'Mill Lane', 'Oak Avenue', 'Station Road', 'Garden Row'] as const
const orders = [
  'Sourdough subscription',
  'Birthday cake',
  'Catering, office breakfast',
  'Pastry box',
  'Wedding cake deposit',
  'Coffee beans, 1 kg',
  'Bread for the week',
  'Baking class',
] as const
const declines = ['insufficient_funds', 'expired_card', 'do_not_honor', 'incorrect_cvc'] as const

/** The same seed tells the same options; only its end moves with today. */
export function seedLedger(options: HistoryOptions, now: number): Ledger {
  const random = createRandom(options.seed)
  const opened = now - options.days * day
  const customers = Array.from({ length: options.customers }, () => meetCustomer(random, opened, now))
  const payments: Payment[] = []
  const today = Math.floor(now / day)
  for (let date = today - options.days + 1; date <= today; date++) {
    const age = (date - (today - options.days)) / Math.max(options.days, 1)
    for (const created of visits(random, date * day, options.paymentsADay * (0.5 + age / 2))) {
      const payment = pay(random, options.currency, customers, created, now)
      if (created <= now) payments.push(payment)
    }
  }
  payments.reverse()
  const ledger: Ledger = {
    currency: options.currency,
    timeZone: options.timeZone,
    customers: customers.sort((a, b) => b.created - a.created),
    payments,
    payouts: [],
    owed: 0,
    extra: new Map(),
  }
  ledger.payouts = payOut(random, ledger, now)
  return ledger
}

/** Moments of a day on which people buy: mornings and late afternoons, weekends most of all. */
function visits(random: Random, midnight: number, usual: number): number[] {
  const weekday = new Date(midnight * 1000).getUTCDay()
  const busy = usual * (weekday === 6 ? 1.6 : weekday === 0 ? 1.3 : weekday === 1 ? 0.6 : 1)
  const count = Math.round(busy * (0.6 + random.next() * 0.8))
  const hours = Array.from({ length: count }, () =>
    random.chance(0.6) ? 12 + random.next() * 4 : 17 + random.next() * 6,
  )
  return hours.sort((a, b) => a - b).map((hour) => Math.floor(midnight + hour * 3600))
}

function meetCustomer(random: Random, opened: number, now: number): Customer {
  const first = random.pick(firstNames)
  const last = random.pick(lastNames)
  return {
    id: random.id('cus'),
    // More of them lately, as the business grew.
    created: Math.floor(opened + Math.sqrt(random.next()) * (now - opened)),
    name: `${first} ${last}`,
    email: `${first}.${last}${random.integer(1, 99)}@example.com`.toLowerCase(),
    phone: random.chance(0.6) ? `+1212555${random.integer(1000, 9999)}` : null,
    address: {
      line1: `${random.integer(1, 180)} ${random.pick(streets)}`,
      city: 'New York',
      state: 'NY',
      postalCode: String(random.integer(10_001, 10_040)),
      country: 'US',
    },
    methods: [newMethod(random, now)],
  }
}

function newMethod(random: Random, now: number): PaymentMethod {
  return {
    id: random.id('pm'),
    brand: random.pick(['visa', 'visa', 'mastercard', 'mastercard', 'amex', 'discover']),
    last4: String(random.integer(0, 9999)).padStart(4, '0'),
    expMonth: random.integer(1, 12),
    expYear: new Date(now * 1000).getUTCFullYear() + random.integer(1, 4),
    funding: random.pick(['credit', 'debit']),
    country: 'US',
    fingerprint: random.id('fp'),
    wallet: random.pick([null, null, 'apple_pay', 'google_pay']),
  }
}

function pay(random: Random, currency: string, customers: Customer[], created: number, now: number): Payment {
  const known = customers.filter((customer) => customer.created <= created)
  const customer = known.length > 0 && random.chance(0.7) ? random.pick(known) : null
  const guest = `${random.pick(firstNames)} ${random.pick(lastNames)}`
  const amount = random.chance(0.08) ? random.integer(120, 900) * 100 : random.integer(450, 6400)
  const status = random.chance(0.93)
    ? 'succeeded'
    : random.pick(['failed', 'failed', 'canceled', 'incomplete', 'uncaptured'] as const)
  const succeeded = status === 'succeeded'
  return {
    id: random.id('pi'),
    chargeId: random.id('ch'),
    created,
    amount,
    currency,
    status,
    customerId: customer?.id ?? null,
    payer: customer ?? { name: guest, email: `${guest.replace(' ', '.')}@example.com`.toLowerCase() },
    method: customer?.methods[0] ?? newMethod(random, now),
    description: random.pick(orders),
    risk: random.chance(0.02) ? 'highest' : random.chance(0.05) ? 'elevated' : 'normal',
    declineCode: status === 'failed' ? random.pick(declines) : null,
    fee: succeeded ? Math.round(amount * 0.029) + 30 : 0,
    refunds: succeeded && random.chance(0.03) ? [refund(random, amount, created, now)] : [],
    dispute: succeeded && random.chance(0.006) ? dispute(random, amount, created, now) : null,
    payoutId: null,
  }
}

function refund(random: Random, amount: number, paid: number, now: number): Payment['refunds'][number] {
  return {
    id: random.id('re'),
    created: Math.min(paid + random.integer(1, 5) * day, now),
    amount: random.chance(0.6) ? amount : Math.round(amount / 2),
    reason: random.pick(['requested_by_customer', 'duplicate', null]),
    status: 'succeeded',
  }
}

function dispute(random: Random, amount: number, paid: number, now: number): Dispute {
  const created = Math.min(paid + random.integer(2, 12) * day, now)
  const respondBy = created + 14 * day
  return {
    id: random.id('dp'),
    created,
    amount,
    reason: random.pick(['fraudulent', 'product_not_received', 'duplicate', 'product_unacceptable']),
    status: respondBy > now ? random.pick(['needs_response', 'under_review']) : random.pick(['won', 'lost']),
    respondBy,
  }
}

/** Each working night, everything that has settled goes to the bank and arrives the next day. */
function payOut(random: Random, ledger: Ledger, now: number): Payout[] {
  const waiting = [...ledger.payments].reverse().filter((payment) => netOf(payment) > 0)
  const payouts: Payout[] = []
  const first = waiting[0]
  if (!first) return payouts
  let next = 0
  for (let night = (Math.floor(first.created / day) + 1) * day; night <= now; night += day) {
    const weekday = new Date(night * 1000).getUTCDay()
    if (weekday === 0 || weekday === 6) continue
    const id = random.id('po')
    let amount = 0
    for (
      let payment = waiting[next];
      payment && payment.created <= night - settlingTime;
      payment = waiting[++next]
    ) {
      payment.payoutId = id
      amount += netOf(payment)
    }
    if (amount === 0) continue
    const arrival = night + day
    payouts.unshift({
      id,
      created: night,
      arrival,
      amount,
      currency: ledger.currency,
      status: arrival > now ? 'in_transit' : 'paid',
      automatic: true,
    })
  }
  return payouts
}
