import { type Business, openBusiness } from './business'

export type User = {
  id: string
  name: string
  email: string
  password: string
  emailConfirmed: boolean
  twoFactorEnabled: boolean
  /** The businesses this person works in, the one they land in first. */
  memberships: Membership[]
}

export type Membership = { business: Business; roles: string[] }

/** Who a test or a person can sign in as. `staff` works on Tillbook itself, and sees the bakery's sandbox. */
export type Part = 'owner' | 'analyst' | 'cardHolder' | 'newcomer' | 'magnate' | 'staff'

const newYork = { currency: 'usd', timeZone: 'America/New_York' }
const admin = ['urole_admin']

/**
 * One town of people and their businesses. Every test moves into a new one, so that none meets another's traces;
 * `mark` keeps their e-mail addresses and ids apart.
 */
export function settle(mark: string): Record<Part, User> {
  const id = (name: string) => `acct_${name}${mark}`
  const lab = openBusiness({
    id: id('Lab'),
    name: 'Recipe Lab',
    testModeOnly: true,
    story: { ...newYork, days: 20, paymentsADay: 3, customers: 4 },
  })
  const bakery = openBusiness({
    id: id('Bakery'),
    name: 'Harbour Street Bakery',
    story: { ...newYork, days: 730, paymentsADay: 9, customers: 240 },
    sandboxes: [lab],
  })
  const catering = openBusiness({
    id: id('Catering'),
    name: 'Harbour Street Catering',
    country: 'DE',
    story: { currency: 'eur', timeZone: 'Europe/Berlin', days: 200, paymentsADay: 2, customers: 12 },
  })
  const training = openBusiness({
    id: id('Training'),
    name: 'Baking School, tests',
    testModeOnly: true,
    story: { ...newYork, days: 10, paymentsADay: 2, customers: 3 },
  })
  const studio = openBusiness({
    id: id('Studio'),
    name: 'Fresh Start Studio',
    activated: false,
    story: { ...newYork, days: 0, paymentsADay: 0, customers: 0 },
  })
  const market = openBusiness({
    id: id('Market'),
    name: 'Grand Market',
    isPlatform: true,
    story: { ...newYork, days: 1460, paymentsADay: 60, customers: 800 },
  })

  const person = (name: string, memberships: Membership[], more: Partial<User> = {}): User => {
    const first = name.split(' ')[0] ?? name
    return {
      id: `usr_${first}${mark}`,
      name,
      email: `${first.toLowerCase()}${mark}@tillbook.test`,
      password: 'correct horse',
      emailConfirmed: true,
      twoFactorEnabled: true,
      memberships,
      ...more,
    }
  }
  return {
    owner: person('Ada Miller', [
      { business: bakery, roles: admin },
      { business: catering, roles: admin },
      { business: training, roles: admin },
    ]),
    analyst: person('Ben Osei', [{ business: bakery, roles: ['urole_operator'] }]),
    cardHolder: person('Cleo Martin', [{ business: bakery, roles: ['urole_cardholder'] }]),
    newcomer: person('Dana Fox', [{ business: studio, roles: admin }], {
      emailConfirmed: false,
      twoFactorEnabled: false,
    }),
    magnate: person('Elias Grand', [{ business: market, roles: admin }]),
    staff: person('Fay Ito', [{ business: bakery, roles: admin }], { email: `fay${mark}@zorvak.com` }),
  }
}
