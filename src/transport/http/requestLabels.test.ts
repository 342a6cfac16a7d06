/*
 * Checks the labels under which requests appear in logs and analytics, and the language header
 * they carry. Paths must lose their identifiers, URLs must shrink to scheme, host and masked path,
 * and unusable input must give a placeholder instead of an exception.
 */
import { getLocales } from 'expo-localization'
import { getAcceptLanguage } from './getAcceptLanguage'
import { getSafeUrlMetadata } from './getSafeUrlMetadata'
import { normalizeRequestRoute } from './normalizeRequestRoute'

jest.mock('expo-localization', () => ({ getLocales: jest.fn() }))

// An underscore alone does not make an identifier: `abc_def1` is masked, `ab_cd` and `a_b1` are
// not. The malformed escape `%zz` must be masked without throwing.
test.each([
  ['/v1/customers/cus_ABC/sources/123', '/v1/customers/:id/sources/:id'],
  ['/v1/in_progress/payment_methods/2024', '/v1/:id/payment_methods/:id'],
  ['/x/0F8FAD5B-d9cb-469f-a165-70867728950e/zoe%40example.com/%zz', '/x/:id/:id/:id'],
  ['/x/abc_def1/ab_cd/a_b1?email=zoe', '/x/:id/ab_cd/a_b1'],
  ['/ajax/user_devices/a1b2c3', '/ajax/user_devices/:id'],
  ['', '/'],
])('identifiers are masked in the path %s', (path, safe) => {
  // The host keeps its port, while the query and the fragment disappear.
  expect(getSafeUrlMetadata(`https://example.com:8443${path}#token`)).toEqual({
    scheme: 'https',
    host: 'example.com:8443',
    path: safe,
  })
})

test.each([
  ['otpauth://totp/Zoe?secret=x', 'otpauth', '<redacted>'],
  ['mailto:zoe@example.com', 'mailto', '<redacted>'],
  ['not a url', 'unknown', 'unknown'],
  [undefined, 'unknown', 'unknown'],
])('any other kind of URL shows at most its scheme: %s', (address, scheme, path) => {
  expect(getSafeUrlMetadata(address)).toMatchObject({ scheme, path })
})

// A route omits Tillbook's own host and, unlike the metadata above, drops the port of any other. A
// `mailto:` address has no host, so its scheme stands in front.
test.each([
  ['/ajax/tillbook/account', '/ajax/tillbook/account'],
  ['https://tillbook.zorvak.com/v1/charges/ch_1?x=1', '/v1/charges/:id'],
  [new URL('https://files.zorvak.com:1/v1/files'), 'files.zorvak.com/v1/files'],
  [{ url: 'https://files.zorvak.com/v1/files' }, 'files.zorvak.com/v1/files'],
  ['mailto:zoe@example.com', 'mailto:<redacted>'],
  [5, '<unknown>'],
  ['https://', '<unknown>'],
])('the route of %s is %s', (input, route) => {
  expect(normalizeRequestRoute(input)).toBe(route)
})

test('languages are listed by preference, none with a weight below 0.1', () => {
  const locales = (count: number) =>
    Array.from({ length: count }, (_, index) => ({ languageTag: `l${index}` }))
  const preferred = jest.mocked(getLocales) as unknown as jest.Mock
  preferred.mockReturnValueOnce(locales(3))
  expect(getAcceptLanguage()).toBe('l0, l1;q=0.9, l2;q=0.8')
  // Weights fall by 0.1 per position, so the eleventh language would reach 0. It and the twelfth
  // stay at 0.1.
  preferred.mockReturnValueOnce(locales(12))
  expect(getAcceptLanguage()).toMatch(/l9;q=0.1, l10;q=0.1, l11;q=0.1$/)
  preferred.mockReturnValueOnce([])
  expect(getAcceptLanguage()).toBe('en-US')
})
