/*
 * Makes up customers, cards and guest payers from the random generator it is given, then reshapes
 * a filled ledger so that rarer cases exist too. createCustomer draws a name, dates and an address
 * and calls createCard for its one payment method; createGuest makes a payer without a customer
 * record. Values are drawn in the order in which the code runs, so adding or moving a draw changes
 * what follows it. seedSpecialCustomers expects customers sorted newest first and payments already
 * booked.
 */
import { day } from '../calendar'
import type { Customer, PaymentMethod } from '../ledger/customers'
import { entriesOf, type Ledger } from '../ledger/ledger'
import { hasGuest } from '../ledger/payments'
import type { Random } from './random'

/**
 * Sixteen first and sixteen last names make 256 pairs, so two customers can share a name; tell
 * them apart by id.
 */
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

/**
 * Times are in seconds. A draw of 0.25 has a square root of 0.5 and lands halfway between opened
 * and now; when both are equal, created is simply now.
 */
export function createCustomer(random: Random, currency: string, opened: number, now: number): Customer {
  const first = random.pick(firstNames)
  const last = random.pick(lastNames)
  return {
    id: random.id('cus'),
    // The square root puts more sign-ups in recent months.
    created: Math.floor(opened + Math.sqrt(random.next()) * (now - opened)),
    name: `${first} ${last}`,
    email: `${first}.${last}${random.integer(1, 99)}@example.com`.toLowerCase(),
    description: null,
    metadata: {},
    currency,
    phone: random.chance(0.6) ? `+1212555${random.integer(1000, 9999)}` : null,
    address: {
      line1: `${random.integer(1, 180)} ${random.pick(streets)}`,
      city: 'New York',
      state: 'NY',
      postalCode: String(random.integer(10_001, 10_040)),
      country: 'US',
    },
    methods: [createCard(random, now)],
  }
}

/**
 * The expiry year is at least next year, so a card from here has not expired; expired or declining
 * cards are made by overriding its fields.
 */
export function createCard(random: Random, now: number): PaymentMethod {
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

/**
 * The number in the address has three digits, while createCustomer uses at most two, so a guest
 * never gets the address of a generated customer.
 */
export function createGuest(random: Random): { name: string; email: string } {
  const [first, last] = [random.pick(firstNames), random.pick(lastNames)]
  return {
    name: `${first} ${last}`,
    email: `${first}.${last}${random.integer(100, 999)}@example.com`.toLowerCase(),
  }
}

/** The cases that a random customer never is. They have fixed names, so that a person or a test can find them. */
export function seedSpecialCustomers(ledger: Ledger, random: Random, now: number): void {
  // The list is newest first, so the last one is the oldest. It is changed in place and keeps its
  // id, and with it the payments booked for it.
  const oldest = ledger.customers.at(-1)
  if (!oldest) return
  Object.assign(oldest, {
    name: 'Marta Lindqvist',
    email: 'marta@lindqvist.example.com',
    description: 'Orders for the café on Mill Lane',
    metadata: { delivery: 'Back door, before 7', account_manager: 'Ada' },
  })

  // Spreading fields last lets each case override what was drawn. The push ignores the order of
  // the list, which the sort below restores.
  const add = (hoursAgo: number, fields: Partial<Customer>) => {
    const created = now - hoursAgo * 3600
    ledger.customers.push({ ...createCustomer(random, ledger.currency, now, now), created, ...fields })
  }
  add(26, { name: 'Felix Brandt', email: 'felix@example.com', currency: null, methods: [] })
  add(30, { name: 'Rosa Quintero', email: null })
  const lastYear = new Date(now * 1000).getUTCFullYear() - 1
  const expired = { ...createCard(random, now), expYear: lastYear, declineCode: 'expired_card' }
  const declined = { ...createCard(random, now), declineCode: 'insufficient_funds' }
  add(38, { name: 'Hana Sato', email: 'hana@example.com', methods: [declined] })
  add(34, { name: 'Walter Ames', email: 'walter@example.com', methods: [expired] })
  // seedInvoices takes the oldest customers from the end of this list, so the order must hold
  // again before it runs.
  ledger.customers.sort((one, other) => other.created - one.created)

  // This is a separate array, so the positions used below stay the same while payments are edited.
  const ofGuests = entriesOf(ledger, 'payment').filter(
    (payment) => hasGuest(payment) && payment.status === 'succeeded' && payment.children.length === 0,
  )
  // Neither customer nor guest.
  for (const payment of [ofGuests[1], ofGuests[3], ofGuests[5]]) {
    if (payment) payment.payer = { name: payment.payer.name, email: null }
  }
  // Skipping the first six keeps clear of the payments that just lost their email.
  const ofDeleted = ofGuests.slice(6).find(({ created }) => created < now - 2 * day)
  // The fresh id matches no customer in the ledger, which is how seedInvoices later finds this
  // payment.
  if (ofDeleted) ofDeleted.customerId = random.id('cus')
}
