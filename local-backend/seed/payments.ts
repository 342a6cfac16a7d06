import { day, type Interval, intervalsOf, startOfUtcDay } from '../calendar'
import type { Customer } from '../ledger/customers'
import { cardPayments, type Dispute, type EntryStatus, outside, type Payment } from '../ledger/entries'
import { book, entriesOf, type Ledger } from '../ledger/ledger'
import { bookRefund, feeOfPayment } from '../ledger/payments'
import type { Catalog } from './catalogs'
import { createCard, createGuest } from './customers'
import type { Random } from './random'

export type SalesOptions = {
  catalog: Catalog
  /** Days of history up to now; 0 is a business that has just opened. */
  days: number
  /** Roughly, on an ordinary day now. The business started with half as many. */
  paymentsADay: number
}

type Sale = { created: number; description: string; amount: number; status: EntryStatus }

/** Books the payments up to now, with their refunds and disputes. The ledger must have its customers already. */
export function seedPayments(ledger: Ledger, random: Random, options: SalesOptions, now: number): void {
  const days = intervalsOf({ start: now - options.days * day, end: now + 1 }, 'day', ledger.timeZone).slice(1)
  days.forEach((date, index) => {
    const growth = 0.5 + (index + 1) / days.length / 2
    const customers = ledger.customers.filter(({ created }) => created <= date.start)
    for (const sale of salesOfDay(random, options.catalog, date, options.paymentsADay * growth)) {
      if (sale.created > now) continue
      const payment = bookPayment(ledger, random, sale, customers, now)
      if (payment.status === 'succeeded') seedRefundOrDispute(ledger, random, payment, now)
    }
  })
  seedOpenDispute(ledger, random, now)
  // One payment is large enough for the approval rules, and old enough to leave the recent charts smooth.
  const largeOrderDay = days.at(-195)
  if (!largeOrderDay) return
  const sale = { created: largeOrderDay.start + day / 2, description: 'Wedding cake', amount: 640_00 }
  bookPayment(ledger, random, { ...sale, status: 'succeeded' }, [], now)
}

/** Sunday first. Neighbours are close, because home compares today with yesterday. */
const weekdayFactors = [1.04, 0.94, 0.95, 0.97, 1, 1.06, 1.14]
const opensAt = 6.5 * 3600
const closesAt = 20 * 3600
const unpaidStatuses = ['failed', 'failed', 'canceled', 'incomplete', 'uncaptured'] as const

/**
 * Each sale's time follows from the share of the day's volume sold before it, so the running total climbs evenly.
 * Renewals at midnight keep it above zero before opening time, when any difference would be a huge percentage.
 */
function salesOfDay(random: Random, catalog: Catalog, date: Interval, usualCount: number): Sale[] {
  const renewals = Math.round(usualCount / 8)
  const sales: Sale[] = Array.from({ length: renewals }, () => ({
    created: date.start,
    description: catalog.renewal.description,
    amount: catalog.renewal.min,
    status: 'succeeded',
  }))

  const products = [...catalog.small, ...catalog.large]
  const averagePrice = products.reduce((sum, { min, max }) => sum + (min + max) / 2, 0) / products.length
  // Local noon is on the same date in UTC for every seeded time zone.
  const weekday = new Date((date.start + day / 2) * 1000).getUTCDay()
  const volume =
    (usualCount - renewals) * averagePrice * (weekdayFactors[weekday] ?? 1) * (0.94 + random.next() * 0.12)
  for (let sold = 0; sold < volume;) {
    const { description, min, max } = random.pick(sold < volume / 5 ? catalog.small : products)
    const amount = random.integer(min, max)
    const status = random.chance(0.97) ? 'succeeded' : random.pick(unpaidStatuses)
    const share = (sold + amount * (0.3 + random.next() * 0.4)) / volume
    if (share > 1) break
    // The exponent makes mornings busier than evenings.
    const created = date.start + Math.floor(opensAt + share ** 1.3 * (closesAt - opensAt))
    sales.push({ created, description, amount, status })
    if (status === 'succeeded') sold += amount
  }
  return sales
}

const declineCodes = ['insufficient_funds', 'expired_card', 'do_not_honor', 'incorrect_cvc'] as const

function bookPayment(
  ledger: Ledger,
  random: Random,
  sale: Sale,
  customers: Customer[],
  now: number,
): Payment {
  const { created, amount, status, description } = sale
  const customer = customers.length > 0 && random.chance(0.7) ? random.pick(customers) : undefined
  return book(ledger, {
    type: 'payment',
    id: random.id('pi'),
    created,
    status,
    from: outside('customer', customer?.id),
    to: cardPayments,
    amount,
    currency: ledger.currency,
    fee: status === 'succeeded' ? feeOfPayment(amount) : 0,
    availableOn: startOfUtcDay(created) + 2 * day,
    chargeId: random.id('ch'),
    customerId: customer?.id ?? null,
    payer: customer ?? createGuest(random),
    method: customer?.methods[0] ?? createCard(random, now),
    description,
    risk: random.chance(0.01) ? 'highest' : random.chance(0.03) ? 'elevated' : 'normal',
    declineCode: status === 'failed' ? random.pick(declineCodes) : null,
  })
}

/** Paid with a card that must be held against a reader again for a refund. */
export function seedPaymentInPerson(ledger: Ledger, random: Random, now: number): void {
  const created = now - 4 * day
  const amount = 48_00
  book(ledger, {
    type: 'payment',
    id: random.id('pi'),
    created,
    from: outside('customer'),
    to: cardPayments,
    amount,
    currency: ledger.currency,
    fee: feeOfPayment(amount),
    availableOn: startOfUtcDay(created) + 2 * day,
    chargeId: random.id('ch'),
    customerId: null,
    payer: { name: 'Claire Tremblay', email: null },
    method: { ...createCard(random, now), brand: 'interac', country: 'CA', wallet: null },
    kind: 'interac_present',
    description: 'Picnic basket',
    risk: 'normal',
    declineCode: null,
  })
}

const responseTime = 14 * day

function seedRefundOrDispute(ledger: Ledger, random: Random, payment: Payment, now: number): void {
  const created = payment.created + random.integer(day, 5 * day)
  if (created > now) return
  if (random.chance(0.015)) {
    bookRefund(ledger, payment, {
      id: random.id('re'),
      created,
      amount: random.chance(0.6) ? payment.amount : Math.round(payment.amount / 2),
      reason: random.pick(['requested_by_customer', 'duplicate', null]),
    })
  } else if (random.chance(0.003)) {
    const isOpen = created + responseTime > now
    bookDispute(ledger, random, payment, created, isOpen ? 'under_review' : random.pick(['won', 'lost']))
  }
}

/** Exactly one dispute needs a response, whatever the date. */
function seedOpenDispute(ledger: Ledger, random: Random, now: number): void {
  const payment = entriesOf(ledger, 'payment').find(
    ({ created, status, customerId, children }) =>
      created < now - 3 * day && status === 'succeeded' && customerId && children.length === 0,
  )
  if (payment) bookDispute(ledger, random, payment, now - day, 'needs_response')
}

function bookDispute(
  ledger: Ledger,
  random: Random,
  payment: Payment,
  created: number,
  disputeStatus: Dispute['disputeStatus'],
): void {
  const { from: payer, to: balance, amount, currency } = payment
  const common = { parent: payment, amount, currency }
  const respondBy = created + responseTime
  const reason = random.pick<Dispute['reason']>([
    'fraudulent',
    'product_not_received',
    'duplicate',
    'product_unacceptable',
  ])
  book(ledger, {
    ...common,
    type: 'dispute',
    id: random.id('dp'),
    created,
    from: balance,
    to: payer,
    reason,
    disputeStatus,
    respondBy,
  })
  if (disputeStatus === 'won') {
    book(ledger, {
      ...common,
      type: 'dispute_reversal',
      id: random.id('dpr'),
      created: respondBy,
      from: payer,
      to: balance,
    })
  }
}
