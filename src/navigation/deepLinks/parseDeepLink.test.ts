/*
 * Pins down how URLs turn into a target, an account and a source. The first table covers the
 * rewrite rules, the second what is taken off the URL beforehand, and the last test the params
 * that a link may not set. The tests call `parseDeepLink`, so they exercise its steps in their
 * real order.
 */
import { linkRoutes, parseDeepLink } from './parseDeepLink'

const { home, payments, customers, balances, search, activation } = linkRoutes

// A row holds the URL, the list path, the detail path and any further fields; the `map` at the end
// folds these into one expected target. In `/test/test/disputes/create` each of the two parsing
// steps removes one `test`.
test.each(
  [
    ['zorvak://payments/pi_1', payments, 'payment/pi_1'],
    ['https://anywhere.example/charges/ch_1/more#top', payments, 'payment/ch_1'],
    ['/payments/overview', payments, null],
    ['/payments/pi%2F1', payments, 'payment/pi%2F1'],
    ['/test/test/disputes/create', payments, 'dispute/create'],
    ['/invoices/overview', payments, 'invoice/overview', { section: 'invoices' }],
    ['/subscriptions', payments, null, { section: 'subscriptions' }],
    ['/payment-links/pl_1', payments, 'paymentLink/pl_1', { section: 'paymentLinks' }],
    ['/customers/cus_1', customers, 'customer/cus_1'],
    ['/balance/anything', balances, null],
    ['/payouts/overview', balances, null],
    ['/transfers/create', balances, 'payout/create'],
    ['/plexa/transfers/po_1', balances, 'payout/po_1'],
    ['/search?source=push&account=', search, null, { queryString: 'source=push&account=' }],
    ['/confirm_email_mobile', activation, null],
    [
      '/payments/create?amount=100',
      home,
      null,
      { modalPath: `${linkRoutes.createPayment}?source=deep_link`, queryString: 'amount=100' },
    ],
    ['/payment-links/create', home, null, { modalPath: linkRoutes.createPaymentLink }],
    ['/customers/create', home, null, { modalPath: linkRoutes.customerForm }],
    ['/payouts/create', home, null, { modalPath: linkRoutes.createPayout }],
    ['/settings/team', home, null, { modalPath: linkRoutes.settings }],
    ...[
      '',
      '/test',
      '/widgets?a=1',
      '/plexa/payouts/po_1',
      '/test/acct_A/payments',
      '/constructor',
      'http://[',
    ].map((url) => [url, null, null]),
  ].map(([url, listPath, detailPath, more = {}]) => [url, { listPath, detailPath, ...(more as object) }]),
)('%s', (url, targetPath) => {
  expect(parseDeepLink(url as string).targetPath).toEqual(targetPath)
})

// The query's account beats the one in the path, and an empty `account=` falls through to
// `targetAccountToken`. After `test`, an account segment is not read as an account.
test.each([
  ['/acct_A', { targetAccountToken: 'acct_A' }],
  [
    '/acct_A/test/invoices?account=acct_B&foo=1',
    { targetAccountToken: 'acct_B', targetPath: { queryString: 'foo=1' } },
  ],
  ['zorvak://payments?account=&targetAccountToken=acct_C', { targetAccountToken: 'acct_C' }],
  ['/test/acct_A/payments', { targetAccountToken: null }],
  ['zorvak://acct_A?source=today_widget', { targetAccountToken: 'acct_A', source: 'today_widget' }],
])('the account and source of %s', (url, expected) => {
  expect(parseDeepLink(url)).toMatchObject(expected)
})

test('no link can set a reserved param, however it spells it', () => {
  // `deepLink%4Dodal` decodes to `deepLinkModal`, so comparing raw text would miss it. The
  // repeated `email` checks that every occurrence is removed.
  const keys = 'deepLinkDetail deepLinkSection deepLink%4Dodal deepLinkTab offerUrl offerAmount offerCurrency'
  const query = `${keys} screen params initial state email email`.split(' ').map((key) => `${key}=x`)
  // The second `?` starts a third piece when the path is split, and that piece is dropped.
  const { targetPath } = parseDeepLink(`/payments?kept=1&${query.join('&')}?deepLinkModal=x`)
  expect(targetPath.queryString).toBe('kept=1')
})
