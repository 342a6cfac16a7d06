/*
 * Describes walks through the app as data, for bench/taps.ts to perform and time. A route tells
 * where to start and which taps to make, and each tap pairs the element to press with text that
 * shows its screen has loaded. The taps of a route share one page and run in order, so each target
 * is looked for on the screen that the tap before it opened. Some starting addresses are looked up
 * in the backend, since they need a record with enough data behind it.
 */
import type { Locator, Page } from 'playwright-core'

/**
 * The target is a function, so that a tap can be declared before there is a page to look in.
 * `opens` becomes its name in the report.
 */
export type Tap = {
  opens: string
  target: (page: Page) => Locator
  /** Text that the tap adds to the page once the data is there: not a title, nor what a loading state shows. */
  content: RegExp
}

/**
 * Without `from` the route starts at the app's bare address. The body type given to `get` is taken
 * on trust: nothing compares the answer with it.
 */
export type TapRoute = {
  /** The address to start at, when it is not home. `get` reads the backend as the signed-in user. */
  from?: (get: <Body>(path: string) => Promise<Body>) => Promise<string>
  taps: Tap[]
}

/**
 * Playwright also matches elements that are in the page but hidden. Filtering them out here makes
 * `first` and `last` below choose among what can be seen.
 */
const visible = (locator: Locator) => locator.locator('visible=true')
/**
 * A string matches any part of the name, whatever its case; only a regular expression can pin the
 * start or the end. The same goes for `button` and `text`.
 */
export const tab = (name: string | RegExp) => (page: Page) => visible(page.getByRole('tab', { name })).first()
/**
 * Takes the last match where `tab` and `text` take the first, which matters when several visible
 * buttons fit the name.
 */
export const button = (name: string | RegExp) => (page: Page) =>
  visible(page.getByRole('button', { name })).last()
export const text = (words: string | RegExp) => (page: Page) => visible(page.getByText(words)).first()

/**
 * Needs a digit right after the dollar sign: "$1,275.00" matches at "$1", a lone "$" does not.
 */
const amount = /\$\d/

type Payments = { data: { id: string; customer_id: string | null }[] }
/**
 * Has a query already, so callers add their filters with `&`.
 */
const paymentsPath = '/ajax/payment_intents_with_legacy_charges?limit=1000'

export const payments: TapRoute = {
  taps: [
    { opens: 'Payments tab', target: tab('Payments'), content: /Succeeded/ },
    { opens: 'Payment', target: text(/^Succeeded$/), content: /(pi|ch)_\w+/ },
  ],
}

const card: TapRoute = {
  // A regular customer's card has more payments than its page shows.
  from: async (get) => {
    const { data } = await get<Payments>(`${paymentsPath}&status[]=successful`)
    const countFor = (customer: string) => data.filter(({ customer_id }) => customer_id === customer).length
    // Payments without a customer are skipped first, or together they would count as those of one
    // customer. The count covers this one answer and must exceed 5: a customer with five payments
    // is passed over, one with six is taken.
    const payment = data.find(({ customer_id }) => customer_id && countFor(customer_id) > 5)
    return `/payments/payment/${payment?.id}`
  },
  taps: [
    { opens: 'Payment method', target: text(/••••/), content: /Fingerprint/ },
    { opens: "A card's payments", target: button(/^View all/), content: /Succeeded/ },
  ],
}

type Invoices = { data: { customer: string | { id: string } }[] }

// More invoices than a customer's page shows, and so also more payments.
const fromCustomerWithManyInvoices: TapRoute['from'] = async (get) => {
  const { data } = await get<Invoices>('/v1/invoices?limit=300')
  const ids = data.map(({ customer }) => (typeof customer === 'string' ? customer : customer.id))
  // Takes the first id that occurs at least four times: among a, b, a, a, a it is a, since 4 > 3.
  // With no such id the address ends in `undefined`.
  return `/payments/customer/${ids.find((id) => ids.filter((other) => other === id).length > 3)}`
}

const customerPayments: TapRoute = {
  from: fromCustomerWithManyInvoices,
  taps: [{ opens: "A customer's payments", target: button('View all Payments'), content: /Succeeded/ }],
}

/**
 * The number in the name tells this button from the one in `customerPayments`: "View all 12 total"
 * fits, "View all Payments" does not.
 */
const customerInvoices: TapRoute = {
  from: fromCustomerWithManyInvoices,
  taps: [{ opens: "A customer's invoices", target: button(/^View all \d+ total/), content: /INV-\d/ }],
}

const dispute: TapRoute = {
  from: async (get) =>
    `/payments/payment/${(await get<Payments>(`${paymentsPath}&status[]=disputed`)).data[0]?.id}`,
  taps: [
    {
      opens: 'Dispute',
      target: text(/^(Won|Lost|Needs Response|Under Review)$/),
      content: /Disputed payment/,
    },
  ],
}

export const customers: TapRoute = {
  // Starts on the payments screen, so that opening it is not timed with the first tap. The address
  // is fixed, and the backend is not asked.
  from: async () => '/payments',
  taps: [
    { opens: 'Customers', target: tab('Customers'), content: /Guest/ },
    { opens: 'Customer', target: text(/^Guest$/), content: /gcus_\w+/ },
  ],
}

export const paymentLinks: TapRoute = {
  from: async () => '/payments',
  taps: [
    { opens: 'Payment links', target: tab('Payment Links'), content: /Customer chooses price/ },
    { opens: 'Payment link', target: text(/^Active$/), content: /Quantity: \d/ },
  ],
}

export const invoices: TapRoute = {
  from: async () => '/payments',
  taps: [
    { opens: 'Invoices', target: tab('Invoices'), content: /INV-\d/ },
    { opens: 'Invoice', target: text(/^INV-\d/), content: /Amount remaining/ },
  ],
}

export const subscriptions: TapRoute = {
  from: async () => '/payments',
  taps: [
    { opens: 'Subscriptions', target: tab('Subscriptions'), content: /Coffee and cake club/ },
    { opens: 'Subscription', target: text(/^Active$/), content: /sub_\w+/ },
  ],
}

type Subscriptions = { data: { id: string; discounts: object[] }[] }

/**
 * Shared by the price and coupon routes, which each open this subscription anew. It has to carry a
 * discount, or the coupon route would have nothing to tap.
 */
const fromSubscriptionWithCoupon: TapRoute['from'] = async (get) => {
  const { data } = await get<Subscriptions>('/v1/subscriptions?limit=300')
  return `/payments/subscription/${data.find(({ discounts }) => discounts.length > 0)?.id}`
}

const price: TapRoute = {
  from: fromSubscriptionWithCoupon,
  taps: [{ opens: 'Price', target: text(/ \/ month since /), content: /price_\w+/ }],
}

const coupon: TapRoute = {
  from: fromSubscriptionWithCoupon,
  taps: [{ opens: 'Coupon', target: text(/^Redeemed \d+ times$/), content: /coupon_\w+/ }],
}

export const balances: TapRoute = {
  taps: [
    { opens: 'Balances tab', target: tab(/^(Balances|Holdra)$/), content: amount },
    {
      opens: 'Settings',
      target: (page) => visible(page.getByTestId('settings-header-button')),
      content: /Test mode/,
    },
  ],
}

export const financialAccount: TapRoute = {
  from: async () => '/balances',
  taps: [
    {
      opens: 'Financial account',
      target: (page) =>
        page.getByTestId('account-rows').filter({ hasText: 'Operating account' }).getByRole('button').first(),
      content: /Routing number/,
    },
  ],
}

export const reports: TapRoute = {
  taps: [
    {
      opens: 'Report',
      target: (page) => page.getByTestId('report-card-successful_charge_count'),
      content: amount,
    },
    { opens: "A report's list", target: button(/^View all/), content: amount },
  ],
}

export const activity: TapRoute = {
  taps: [{ opens: 'Recent activity', target: button('Recent activity'), content: /payment received/ }],
}

/**
 * The amount to tap is a plain string, because `+` and `$` have meanings of their own in a regular
 * expression.
 */
export const flows: TapRoute = {
  from: async () => '/balances/activity',
  taps: [
    { opens: 'Account activity', target: tab('Financial account'), content: /Meadow Dairy/ },
    { opens: 'Flow', target: text('+$1,275.00'), content: /Estimated availability date/ },
  ],
}

/**
 * Used by both looks, whose routes differ only in how they reach the list of cards.
 */
const issuedCard: Tap = {
  opens: 'Issued card',
  target: text(/^Flour and sugar/),
  content: /The card was created/,
}

const cardTransactions: Tap = {
  opens: "An issued card's transactions",
  target: button(/Transactions$/),
  content: /Pier Hardware/,
}

export const issuedCards: TapRoute = {
  taps: [
    { opens: 'Cards tab', target: tab('Cards'), content: /spent this month/ },
    issuedCard,
    cardTransactions,
  ],
}

const classicIssuedCards: TapRoute = {
  from: async () => '/balances',
  taps: [
    { opens: 'All cards', target: button('Show all'), content: /Inactive/ },
    issuedCard,
    cardTransactions,
  ],
}

type IssuedCards = { data: { id: string; nickname: string | null }[] }

/**
 * A function, because the two looks keep their cards under different addresses; the rest of the
 * route is the same.
 */
const cardDisputes = (cards: '/cards' | '/balances/cards'): TapRoute => ({
  from: async (get) => {
    const { data } = await get<IssuedCards>('/v1/cardora/cards?limit=50')
    // Goes by the exact nickname, so the route depends on such a card being in the answer.
    return `${cards}/${data.find(({ nickname }) => nickname === 'Market errands')?.id}`
  },
  taps: [{ opens: "An issued card's disputes", target: button(/Disputes$/), content: /Unsubmitted/ }],
})

export const search: TapRoute = {
  taps: [
    { opens: 'Search tab', target: tab('Search'), content: /Payment links/ },
    { opens: 'A category of search', target: button('Invoices'), content: /INV-\d/ },
  ],
}

const classicSearch: TapRoute = {
  taps: [{ opens: 'Search tab', target: tab('Search'), content: /Find payments/ }],
}

export const notifications: TapRoute = {
  taps: [{ opens: 'Notifications tab', target: tab('Notifications'), content: /Action required/ }],
}

export const payouts: TapRoute = {
  from: async () => '/balances',
  taps: [
    { opens: 'Payouts', target: button('View all Recent activity'), content: /Paid/ },
    { opens: 'Payout', target: text(/^Paid$/), content: /po_\w+/ },
  ],
}

type Payouts = { data: { id: string; reconciliation_status: string }[] }

const payoutTransactions: TapRoute = {
  from: async (get) => {
    const { data } = await get<Payouts>('/v1/payouts?limit=20')
    return `/balances/payout/${data.find((payout) => payout.reconciliation_status === 'completed')?.id}`
  },
  taps: [{ opens: "A payout's transactions", target: button('Transactions'), content: /Charge/ }],
}

/**
 * The order matters: the conversation is picked from the list that the second tap opens.
 */
const assistant: TapRoute = {
  taps: [
    { opens: 'Mirrel tab', target: tab('Mirrel'), content: /Ask about your Zorvak data/ },
    { opens: 'Past conversations', target: tab('Recent conversations'), content: /Busiest hours/ },
    { opens: 'Past conversation', target: text('Busiest hours'), content: /between 9 and 11/ },
  ],
}

/** Every tab, list and detail that is built, as the taps that lead there. A new screen extends a route or adds one. */
export const tapRoutes: Record<'2026' | 'classic', TapRoute[]> = {
  '2026': [
    payments,
    notifications,
    card,
    dispute,
    customers,
    customerPayments,
    customerInvoices,
    paymentLinks,
    invoices,
    subscriptions,
    price,
    coupon,
    balances,
    financialAccount,
    issuedCards,
    cardDisputes('/cards'),
    payouts,
    payoutTransactions,
    reports,
    activity,
    search,
    flows,
  ],
  classic: [
    payments,
    notifications,
    card,
    dispute,
    customers,
    customerPayments,
    customerInvoices,
    paymentLinks,
    invoices,
    subscriptions,
    price,
    coupon,
    balances,
    financialAccount,
    classicIssuedCards,
    cardDisputes('/balances/cards'),
    payouts,
    payoutTransactions,
    classicSearch,
    flows,
    assistant,
  ],
}
