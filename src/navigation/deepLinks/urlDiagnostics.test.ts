/*
 * Checks which links may be logged and in what reduced form, then which local ports count as ours.
 */
import { getUrlDiagnostics } from './urlDiagnostics'

const site = 'tillbook.zorvak.com'

// `Payouts` differs in case from the kept word and `%zz` cannot be decoded, so both become `:id`.
test.each([
  ['/payouts/po_1?t=secret#x', '/payouts/:id', 'payouts'],
  [`https://${site}:443/ACCT_1/test/payments/create`, '/test/payments/create', 'payments'],
  ['ZORVAK://acct_1/payouts/po_1', 'payouts/:id', 'payouts'],
  ['/Payouts/%zz', '/:id/:id', undefined],
  ['/acct_1', '/', undefined],
])('%s is logged as %s', (url, safeUrl, resourcePath) => {
  expect(getUrlDiagnostics(url)).toEqual({ safeUrl, resourcePath })
})

test.each([
  undefined,
  '',
  '//payouts',
  'zorvak://acct_1',
  'zorvak://payouts:1',
  'https://stranger.example/payouts',
  `https://ada@${site}/payouts`,
  `https://${site}:8443/payouts`,
  `ftp://${site}/payouts`,
  '/a'.repeat(33),
])('%s is unknown', (url) => {
  expect(getUrlDiagnostics(url)).toEqual({ safeUrl: 'unknown' })
})

test('on a local backend, the port tells our pages from a stranger', () => {
  jest.isolateModules(() => {
    const settings = { tillbook: 'http://localhost:8080', pages: 'http://localhost:8083' }
    // `doMock` is not hoisted, so it must precede the `require`.
    jest.doMock('@/platform/settings', () => ({ settings }))
    const { isSupportedUrl } = require('./urlDiagnostics') as typeof import('./urlDiagnostics')
    const urls = [':8080', ':8083', ':9999', ''].map((port) => `http://localhost${port}/payouts`)
    expect(urls.map(isSupportedUrl)).toEqual([true, true, false, false])
  })
})
