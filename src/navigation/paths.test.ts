/*
 * Pins down how screens map to the stack that owns them and how paths are built back from that
 * owner. The first table goes from route segments to an owner; the later tests go from an owner to
 * a path, including the kinds and tabs that must borrow another tab's stack. The rest covers the
 * error for a missing owner and the comparison of paths by segment.
 */
import {
  detailHref,
  isPathWithin,
  pathToDetail,
  pathToInvoicePayments,
  pathToList,
  pathToPaymentMethodSearch,
  pathToPayoutTransactions,
} from './paths'
import { getRouteOwner, tabs } from './routeOwner'

const merchant = ['(signedIn)', '(merchant_root)']

// An owner counts only in its proper place: `recentActivity` below `settings` gives null, and so
// does a tab root with no tab after it.
test.each([
  [[...merchant, '(root)', 'home', 'payment', '[paymentId]'], 'home'],
  [[...merchant, 'recentActivity', 'payout', '[payoutId]'], 'recentActivity'],
  [[...merchant, '(root)', 'notifications'], null],
  [[...merchant, '(root)'], null],
  [[...merchant, 'createPayment'], null],
  [['(signedIn)', 'settings', 'recentActivity'], null],
  [undefined, null],
])('a screen at %j belongs to %s', (segments, owner) => {
  expect(getRouteOwner(segments)).toBe(owner)
})

test('a tab and the recent activity each open details in their own stack', () => {
  expect(pathToDetail('home', 'payment')).toBe('/home/payment/[paymentId]')
  expect(pathToDetail('recentActivity', 'customer')).toBe(
    '/(signedIn)/(merchant_root)/recentActivity/customer/[customerId]',
  )
  expect(pathToList('balances', 'activity')).toBe('/(signedIn)/(merchant_root)/(root)/balances/activity')
  expect(pathToPayoutTransactions('cards')).toBe('/cards/payout/[payoutId]/transactions')
  expect(pathToInvoicePayments('search')).toBe('/search/invoice/[invoiceId]/payments')
})

// Only the cards tab keeps an activity detail for itself, so home is redirected to balances; a
// payment link opened from recent activity goes to payments.
test.each([
  ['search', 'payment', '/search/payment/[paymentId]'],
  ['cards', 'activity', '/cards/activity/[activityId]'],
  ['home', 'activity', '/balances/activity/[activityId]'],
  ['recentActivity', 'paymentLink', '/payments/paymentLink/[paymentLinkId]'],
] as const)('from %s, a detail of the kind %s opens at %s', (owner, kind, pathname) => {
  expect(detailHref(owner, kind, 'id_1')).toEqual({ pathname, params: { [`${kind}Id`]: 'id_1' } })
})

test('tabs that cannot search by payment method leave it to the payments tab', () => {
  // The leading slash makes the first piece empty, so index 4 is the tab after the three groups.
  // The expected list follows the order of `tabs`.
  const owners = tabs.map((tab) => pathToPaymentMethodSearch(tab).split('/')[4])
  expect(owners).toEqual(['payments', 'payments', 'payments', 'home', 'payments', 'search'])
})

// Each call is wrapped in a function so that it throws inside `expect`, not while the table is
// built.
test.each([
  [() => pathToDetail(null, 'payment'), 'Cannot generate a detail path for null tab'],
  [() => pathToList(null, 'payments'), 'Cannot generate a list path for null tab'],
  [() => pathToPayoutTransactions(null), 'Cannot generate a payout transactions path for null tab'],
  [() => pathToInvoicePayments(null), 'Cannot generate an invoice payments path for null tab'],
  [() => pathToPaymentMethodSearch(null), 'Cannot generate a payment method search path for null tab'],
])('building a path outside any stack throws', (makePath, message) => {
  expect(makePath).toThrow(message)
})

// The query is cut off before comparing, and empty segments are dropped, so a trailing slash on
// the folder makes no difference.
test.each([
  ['/(signedIn)/settings/debug?a=/b', '/(signedIn)/settings', true],
  ['/cardsettings', '/cards', false],
  ['/cards', '/cards/', true],
  ['/cards', '/cards/transactions', false],
])('%s lies within %s: %s', (path, folder, isWithin) => {
  expect(isPathWithin(path, folder)).toBe(isWithin)
})
