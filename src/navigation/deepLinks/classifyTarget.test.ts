/*
 * Runs links through `parseDeepLink` and compares what the classifiers make of them with tables of
 * expected results. Separate tables cover the classic look, the 2026 look, links from
 * notifications and the test mode, and one test covers cardholder-only users. `opens` builds the
 * expected path result.
 */
import { classifyTarget, classifyTargetForNewUI, getTargetTestMode } from './classifyTarget'
import { linkRoutes, parseDeepLink } from './parseDeepLink'

const { home, payments, search, settings } = linkRoutes
const site = 'https://tillbook.zorvak.com'
const offer = `${site}/b/acct_1?destination=/fundry&offer_amount=500&offer_currency=usd`

/**
 * Mirrors the two forms of an href: a plain string when there are no params, otherwise an object.
 */
const opens = (pathname: string, params?: object) => ({
  kind: 'path',
  href: params ? { pathname, params } : pathname,
})
const verifies = { kind: 'email_verification', token: 'abc' }
const unrecognized = { kind: 'unrecognized' }

// The rows also fix where a query ends up: in the href of a list or a directly opened modal, or
// inside `deepLinkModal` for a modal over home.
test.each([
  ['/payments?status=failed', opens(`${payments}?status=failed`)],
  ['/invoices/in_1?x=1', opens(payments, { deepLinkDetail: 'invoice/in_1', deepLinkSection: 'invoices' })],
  [
    '/payments/create?amount=1',
    opens(home, { deepLinkModal: `${linkRoutes.createPayment}?source=deep_link&amount=1` }),
  ],
  ['/payouts/create?currency=usd', opens(`${linkRoutes.createPayout}?currency=usd`)],
  ['/settings', opens(home, { deepLinkModal: settings })],
  ['zorvak://confirm_email?t=abc', verifies],
  [`${site}/confirm_email_mobile?t=abc`, verifies],
  ['zorvak://confirm_email', opens(linkRoutes.activation)],
  ['zorvak://acct_1?source=today_widget', opens(home)],
  ['zorvak://acct_1', opens(home)],
  [
    offer,
    opens(home, {
      deepLinkModal: linkRoutes.fundryOffer,
      offerUrl: offer,
      offerAmount: '500',
      offerCurrency: 'usd',
    }),
  ],
  [offer.replace(site, 'https://stranger.example'), unrecognized],
  [offer.replace('/fundry', '/elsewhere'), unrecognized],
  [`${site}/reports`, unrecognized],
])('classic: %s', (url, expected) => {
  expect(classifyTarget(parseDeepLink(url), false)).toEqual(expected)
})

// The last two rows stay as in the classic look, because payouts are not in the search tab and a
// link with a modal is left alone.
test.each([
  ['/payments?x=1', opens(search, { deepLinkTab: 'payments' })],
  ['/payment-links', opens(search, { deepLinkTab: 'payment_links' })],
  ['/customers', opens(search, { deepLinkTab: 'customers' })],
  ['/invoices/in_1', opens(search, { deepLinkDetail: 'invoice/in_1' })],
  ['/payouts/po_1', opens(linkRoutes.balances, { deepLinkDetail: 'payout/po_1' })],
  ['/customers/create', opens(home, { deepLinkModal: linkRoutes.customerForm })],
])('2026: %s', (url, expected) => {
  expect(classifyTargetForNewUI(parseDeepLink(url), false)).toEqual(expected)
})

test.each([classifyTarget, classifyTargetForNewUI])('a cardholder can open only the settings', (classify) => {
  // The settings come back as a plain href without home beneath them. The other three, a payment,
  // the payout form and an offer, are unavailable.
  const targets = ['/settings', '/payments/pi_1', '/payouts/create', offer].map((url) =>
    classify(parseDeepLink(url), true),
  )
  expect(targets).toEqual([opens(settings), ...Array(3).fill({ kind: 'unavailable' })])
})

// The row with two leading slashes names a foreign host, although it starts like a bare path, so
// it must not be read as a page of ours.
test.each([
  ['/reports?year=2026', { kind: 'web_page', url: `${site}/reports?year=2026` }],
  ['https://support.zorvak.com/a', { kind: 'web_page', url: 'https://support.zorvak.com/a' }],
  ['https://stranger.example/reports', unrecognized],
  ['//stranger.example/reports', unrecognized],
  ['zorvak://reports', unrecognized],
])("a notification's unknown link goes to the browser only if it is ours: %s", (url, expected) => {
  expect(classifyTarget({ ...parseDeepLink(url), kind: 'notification' }, false)).toEqual(expected)
})

test.each([
  ['zorvak://test/charges/ch_1', true],
  ['/acct_1/test/payments', true],
  [`${site}/acct_1/payments/test`, false],
  ['zorvak://payments', false],
  ['/payments', undefined],
  ['zorvak://acct_1?source=today_widget', undefined],
])('%s asks for test mode: %s', (url, expected) => {
  expect(getTargetTestMode(parseDeepLink(url))).toBe(expected)
})
