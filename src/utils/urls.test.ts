/*
 * Checks which URLs `isOpenableUrl` lets through and what `reduceUrl` leaves of an authenticator
 * link.
 */
import { isOpenableUrl, reduceUrl } from './urls'

// `URL` lowercases the scheme, so "HTTP:" passes. The last two cases fail because they do not
// parse without a base URL.
test.each([
  ['https://example.com/a?b', true],
  ['HTTP://example.com', true],
  ['mailto:ada@example.com', true],
  ['tel:+15550100', true],
  ['zorvak://settings', false],
  ['intent://scan#Intent;scheme=https;end', false],
  [' java\nscript:alert("https://example.com")', false],
  ['file:///etc/hosts', false],
  ['httpsx://example.com', false],
  ['//example.com', false],
  ['', false],
])('%j may be opened: %s', (url, isOpenable) => {
  expect(isOpenableUrl(url)).toBe(isOpenable)
})

test('an authenticator link is reduced to its scheme, as it names the account and holds the secret', () => {
  expect(reduceUrl('otpauth://totp/Zorvak:ada@example.com?secret=ABC')).toBe('otpauth:')
})
