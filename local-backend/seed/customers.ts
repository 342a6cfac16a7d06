import type { Customer, PaymentMethod } from '../ledger/customers'
import type { Random } from './random'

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

export function createCustomer(random: Random, opened: number, now: number): Customer {
  const first = random.pick(firstNames)
  const last = random.pick(lastNames)
  return {
    id: random.id('cus'),
    // The square root puts more sign-ups in recent months.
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
    methods: [createCard(random, now)],
  }
}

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

export function createGuest(random: Random): { name: string; email: string } {
  const [first, last] = [random.pick(firstNames), random.pick(lastNames)]
  return {
    name: `${first} ${last}`,
    email: `${first}.${last}${random.integer(100, 999)}@example.com`.toLowerCase(),
  }
}
