/*
 * Builds the businesses first and then the people who belong to them. People of one scenario share
 * the same `Business` objects, so a change that one of them makes is seen by the others, while
 * another call of `createScenario` builds new ones. The businesses differ in age, size, country,
 * currency and approval rules, and the personas in roles and sign-in state, so that a test can
 * pick the combination it needs.
 */
import { type Business, createBusiness } from './business'
import { bakeryCatalog, cateringCatalog, marketCatalog } from './catalogs'

export type User = {
  id: string
  name: string
  email: string
  password: string
  emailConfirmed: boolean
  twoFactorEnabled: boolean
  /** The first is the default business after sign-in. */
  memberships: Membership[]
}

/**
 * Roles belong to the membership and not to the user, so one person can have different roles in
 * different businesses.
 */
export type Membership = { business: Business; roles: string[] }

/** Who a test or a person can sign in as. `staff` works on Tillbook itself, and sees the bakery's sandbox. */
export type Persona = 'owner' | 'analyst' | 'cardHolder' | 'newcomer' | 'marketOwner' | 'staff'

/**
 * Shared defaults, spread first into a history so that later fields can replace them, as the
 * market does with its catalog.
 */
const newYork = { currency: 'usd', timeZone: 'America/New_York', catalog: bakeryCatalog }
const admin = ['urole_admin']

/**
 * A fresh set of users and businesses. Each test gets its own, so tests do not share data;
 * `suffix` makes the e-mail addresses and ids unique.
 */
export function createScenario(suffix: string): Record<Persona, User> {
  // Every business id ends in the suffix, so two scenarios collide if they are given the same one.
  const id = (name: string) => `acct_${name}${suffix}`
  // Created before the bakery, which takes it as its sandbox.
  const lab = createBusiness({
    id: id('Lab'),
    name: 'Recipe Lab',
    testModeOnly: true,
    history: { ...newYork, days: 20, paymentsADay: 3, customers: 4 },
  })
  // The main business, with two years of history, cards and recipients. Its rules all concern the
  // operator role, so the owner and the analyst meet different limits on the same data. Amounts
  // are in cents: 500_01 is one cent above 500.00.
  const bakery = createBusiness({
    id: id('Bakery'),
    name: 'Harbour Street Bakery',
    address: { line1: '12 Harbour Street', city: 'New York', state: 'NY', postalCode: '10004' },
    gates: [
      'enable_payment_method_api_check_scan',
      'enable_payment_method_api_check_scan_testmode',
      'mobile_ios_native_ai_assistant',
    ],
    history: {
      ...newYork,
      days: 730,
      paymentsADay: 24,
      customers: 240,
      cards: true,
      recipients: true,
      prefunded: 350_00,
    },
    sandboxes: [lab],
    approvalRules: [
      { action: 'refund', role: 'urole_operator', fromAmount: 500_01, outcome: 'blocked' },
      {
        action: 'refund',
        role: 'urole_operator',
        fromAmount: 50_01,
        outcome: 'approval',
        instruction: 'Say what went wrong with the order.',
      },
      { action: 'payment', role: 'urole_operator', fromAmount: 5_000_00, outcome: 'approval' },
      { action: 'subscription', role: 'urole_operator', fromAmount: 100_01, outcome: 'approval' },
      { action: 'subscription_cancellation', role: 'urole_operator', fromAmount: 0, outcome: 'approval' },
    ],
  })
  // The one business outside the US, with its own currency and time zone, and a positive balance
  // in a second currency.
  const catering = createBusiness({
    id: id('Catering'),
    name: 'Harbour Street Catering',
    country: 'DE',
    gates: ['mobile_mirrel_promo'],
    approvalRules: [{ action: 'refund', role: 'urole_admin', fromAmount: 500_01, outcome: 'onlyReviewer' }],
    history: {
      currency: 'eur',
      timeZone: 'Europe/Berlin',
      catalog: cateringCatalog,
      days: 200,
      paymentsADay: 2,
      customers: 12,
      alsoHolds: { gbp: 1_240_00 },
    },
  })
  const training = createBusiness({
    id: id('Training'),
    name: 'Baking School, tests',
    testModeOnly: true,
    history: { ...newYork, days: 10, paymentsADay: 2, customers: 3 },
  })
  // No days, payments or customers: the empty state that the newcomer sees.
  const studio = createBusiness({
    id: id('Studio'),
    name: 'Fresh Start Studio',
    activated: false,
    history: { ...newYork, days: 0, paymentsADay: 0, customers: 0 },
  })
  // The largest history, and the case of a negative balance: it owes 86.40 in euros.
  const market = createBusiness({
    id: id('Market'),
    name: 'Grand Market',
    isPlatform: true,
    flags: ['enable_money_management_transactions_search_list_view'],
    history: {
      ...newYork,
      catalog: marketCatalog,
      days: 1460,
      paymentsADay: 60,
      customers: 800,
      paidOutManually: true,
      alsoHolds: { eur: -86_40 },
    },
  })

  // The first word of the name goes into the id as written and into the e-mail address in lower
  // case, so two people in one scenario need different first names. `more` comes last and can
  // replace any default.
  const person = (name: string, memberships: Membership[], more: Partial<User> = {}): User => {
    const first = name.split(' ')[0] ?? name
    return {
      id: `usr_${first}${suffix}`,
      name,
      email: `${first.toLowerCase()}${suffix}@tillbook.test`,
      password: 'correct horse',
      emailConfirmed: true,
      twoFactorEnabled: true,
      memberships,
      ...more,
    }
  }
  // The order of memberships matters, since the first is the default business: the owner starts in
  // the bakery.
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
    marketOwner: person('Elias Grand', [{ business: market, roles: admin }]),
    staff: person(
      'Fay Ito',
      [
        { business: bakery, roles: admin },
        { business: catering, roles: admin },
      ],
      { email: `fay${suffix}@zorvak.com` },
    ),
  }
}
