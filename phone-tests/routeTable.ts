// What the test cannot tell from a route's file. A route that needs nothing of this is opened without an entry.
import type { Api, Who } from './backend'

// Written as in backend.ts, for the same reason.
const { env } = process

type Params = Record<string, string | number>

/**
 * The fields steer testEveryRoute: `as` picks the group of tests, and so the user, under which a
 * route is opened, and `redirects` names the path that must be reached instead of the route's own.
 * A route with `failsWith` or `open` counts as spoiling the running app, so it is sorted last in
 * its group and the app is launched again before the next route.
 */
export type RouteEntry = {
  /** Who opens it; the owner unless given. */
  as?: Who | 'signedOut'
  /** Further params, without which the screen would leave at once. */
  params?: (api: Api) => Promise<Params>
  /** The look in which it leads elsewhere, where to, and why. */
  redirects?: { in: 'classic' | '2026' | 'both'; to: string; because: string }
  /** It moves on by itself while the app is still loading the user's other businesses. */
  isPassedAtStart?: boolean
  /** For a route that navigating alone does not reach. */
  open?: () => void
  /** The problems that it shows on purpose. */
  failsWith?: RegExp
}

type Charge = {
  id: string
  amount: number
  currency: string
  payment_method: string
}

/**
 * Takes the first succeeded row that fits its callers. The id must start with "pi_" because
 * charge() puts it into a /v1/payment_intents/ path, and the customer must be set because
 * customerId and the subscription flow read it from here.
 */
const payment = (api: Api) =>
  api.first<{ id: string; display_status: string; customer_id: string | null }>(
    '/ajax/payment_intents_with_legacy_charges?limit=100',
    (row) => row.display_status === 'succeeded' && row.id.startsWith('pi_') && row.customer_id !== null,
  )

/**
 * Finds a payment first, then reads that one again with its latest charge expanded into an object,
 * since the callers need the charge's own id, amount, currency and payment method.
 */
async function charge(api: Api): Promise<Charge> {
  const path = `/v1/payment_intents/${(await payment(api)).id}?expand[]=latest_charge`
  return (await api.get<{ latest_charge: Charge }>(path)).latest_charge
}

/**
 * Shared by /refund and /refund/success. The charge's amount is passed on whole, with
 * `amountRefunded` fixed at 0 rather than read from the backend.
 */
async function refundParams(api: Api): Promise<Params> {
  const { id, amount, currency } = await charge(api)
  return { chargeId: id, amount, amountRefunded: 0, currency }
}

/**
 * `paymentId` is here the id of the charge, not of the payment intent, and has to agree with the
 * `paymentType` of "charge".
 */
async function receiptParams(api: Api): Promise<Params> {
  const { id, amount, currency } = await charge(api)
  return { paymentType: 'charge', paymentId: id, amount, currency }
}

/**
 * The alias in the query names the key that is read from the answer. With no storage account in
 * the seed, `data[0]` is undefined and reading its id throws, which fails the test that asked.
 */
async function firstAccountId(api: Api): Promise<string> {
  const { accounts } = await api.query<{ accounts: { data: [{ id: string }] } }>(
    '{ accounts: v2ListFinancialAccounts(context: {}, types: [storage]) { data { id } } }',
  )
  return accounts.data[0].id
}

/**
 * Only builds the lookup: the path is fixed when the table is created, and the request goes out
 * when a test calls the result with its api.
 */
const firstId = (path: string) => async (api: Api) => (await api.first(path)).id

/** A seeded record for each [parameter] in a route's path. */
export const records: Record<string, (api: Api) => Promise<string>> = {
  activityId: async (api) => {
    // The type searched for here must stay the same as the `flowType` given to
    // /balances/activity/[activityId] below.
    const { flows } = await api.query<{ flows: { data: [{ id: string }] } }>(
      '{ flows: v2SearchFlows(context: {}, types: [received_credit]) { data { id } } }',
    )
    return flows.data[0].id
  },
  // A card with disputes, whose list then has rows.
  cardId: async (api) => {
    const path = '/v1/cardora/disputes?expand[]=data.transaction.card'
    return (await api.first<{ id: string; transaction: { card: { id: string } } }>(path)).transaction.card.id
  },
  // A fixed name rather than a record, so it needs no request; it is async only to fit the table's
  // type.
  chartType: async () => 'gross_volume',
  couponId: firstId('/v1/tillbook_search?query=is:coupons'),
  // payment() has already passed over rows without a customer, so String() only satisfies the type
  // and does not turn a null into the text "null".
  customerId: async (api) => String((await payment(api)).customer_id),
  disputeId: firstId('/v1/disputes'),
  financialAccountId: firstAccountId,
  invoiceId: firstId('/v1/invoices'),
  paymentId: async (api) => (await payment(api)).id,
  paymentLinkId: firstId('/v1/payment_links'),
  paymentMethodId: async (api) => (await charge(api)).payment_method,
  payoutId: firstId('/v1/payouts'),
  priceId: firstId('/v1/tillbook_search?query=is:prices'),
  // The search text is a card's fingerprint, reached in three steps: a payment, its latest charge,
  // then that charge's payment method.
  query: async (api) => {
    const path = `/v1/payment_methods/${(await charge(api)).payment_method}`
    return (await api.get<{ card: { fingerprint: string } }>(path)).card.fingerprint
  },
  subscriptionId: firstId('/v1/subscriptions'),
}

/**
 * Opened directly, such a step has nothing stored to show, so the test expects it to end at `to`
 * in both looks. For example, /transferFlow/review must arrive at /transferFlow/input.
 */
const needsEarlierStep = (to: string): RouteEntry => ({
  redirects: { in: 'both', to, because: 'It shows what an earlier step of the flow has stored.' },
})

/** By the route's path without groups, or by a group. A key that ends in "/*" also covers everything below. */
export const routeTable: Record<string, RouteEntry> = {
  '(signedOut)': { as: 'signedOut' },
  '(cardholder_root)': { as: 'cardHolder' },
  '/+not-found': { redirects: { in: 'both', to: '/home', because: 'An unknown address leads home.' } },
  '/balances/activity': { params: async () => ({ tab: 'financial_account' }) },
  '/balances/activity/[activityId]': {
    // Only the id in the path comes from the backend; the amount and status are fixed and need not
    // match that record.
    params: async () => ({
      flowType: 'received_credit',
      amountValue: 127_500,
      amountCurrency: 'usd',
      status: 'pending',
    }),
  },
  '/addCurrencyFlow/failure': needsEarlierStep('/addCurrencyFlow'),
  '/addCurrencyFlow/*': {
    params: async (api) => ({ financialAccountId: await firstAccountId(api), currency: 'gbp' }),
  },
  '/createPayment/chooseMethod': needsEarlierStep('/createPayment'),
  '/createPayment/paymentSuccessful': {
    // The id belongs to a seeded payment, while the amount is ready-made text that is not derived
    // from it.
    params: async (api) => ({
      formattedAmount: '$12.50',
      paymentType: 'card_payment',
      paymentIntentId: (await payment(api)).id,
    }),
  },
  '/createPayment/paymentUnsuccessful': {
    params: async () => ({ paymentType: 'card_payment', errorMessage: 'Your card was declined.' }),
  },
  '/createPayment/receiptSent': { params: async () => ({ email: 'ada@example.com' }) },
  '/createPayment/sendReceipt': { params: receiptParams },
  '/createPaymentLink/paymentLinkCreated': {
    params: async () => ({ displayName: 'Baking class', url: 'https://buy.example/class' }),
  },
  '/createSubscription/*': {
    // The customer comes from the same lookup as records.customerId, and the product id from the
    // backend too. The currency and the product's name are fixed.
    params: async (api) => ({
      customerId: String((await payment(api)).customer_id),
      customerCurrency: 'usd',
      productId: (await api.first('/v1/products')).id,
      productName: 'Bread',
    }),
  },
  '/sharePaymentLink': {
    params: async () => ({ displayName: 'Baking class', url: 'https://buy.example/class' }),
  },
  '/fundryOffer': {
    // The pages' address is read when a test asks for the params, not when this table is built.
    params: async () => ({
      offerUrl: `${env.EXPO_PUBLIC_PAGES_URL}/fundry/offer`,
      offerAmount: 2_500_000,
      offerCurrency: 'usd',
    }),
  },
  '/home/recentActivity': {
    redirects: { in: '2026', to: '/recentActivity', because: 'It opens over the tabs there.' },
  },
  '/home/reports': {
    redirects: { in: 'classic', to: '/home', because: 'Home itself shows the charts there.' },
  },
  '/intro': {
    as: 'signedOut',
    redirects: { in: 'both', to: '/', because: 'It shows only while the app starts.' },
  },
  '/notifications': { failsWith: /Failed to parse module content/ },
  '/refund': { params: refundParams },
  '/refund/success': { params: refundParams },
  '/sendMoneyFlow/cancelPayout': needsEarlierStep('/sendMoneyFlow/selectRecipient'),
  '/sendMoneyFlow/payoutDetails': needsEarlierStep('/sendMoneyFlow/selectRecipient'),
  '/sendMoneyFlow/result': needsEarlierStep('/sendMoneyFlow/selectRecipient'),
  '/sendMoneyFlow/review': needsEarlierStep('/sendMoneyFlow/selectRecipient'),
  '/sendReceipt': { params: receiptParams },
  '/sendReceipt/receiptSent': { params: async () => ({ email: 'ada@example.com' }) },
  '/settings/inAppBrowser': {
    params: async () => ({ url: `${env.EXPO_PUBLIC_PAGES_URL}/support/contact` }),
  },
  '/settings/debug/*': { as: 'staff' },
  '/settings/debug/renderCrash': { failsWith: /./ },
  '/todayWidgetConfiguration': { params: async () => ({ widgetId: 1 }), isPassedAtStart: true },
  '/todayWidgetConfiguration/selectStats': {
    params: async () => ({ widgetId: 1, selectedAccountId: 'acct_1' }),
  },
  '/transferFlow/failure': needsEarlierStep('/transferFlow/input'),
  '/transferFlow/review': needsEarlierStep('/transferFlow/input'),
  '/transferFlow/success': needsEarlierStep('/transferFlow/input'),
  '/updateRequired': {
    as: 'signedOut',
    // Runs in place of router.navigate, so no params are looked up for this route. Loading the
    // module inside the function keeps the app's code from being loaded merely by importing this
    // table.
    open: () =>
      jest.requireActual('@/transport/http/updateRequired').navigateToUpdateRequired('rest_response'),
  },
}
