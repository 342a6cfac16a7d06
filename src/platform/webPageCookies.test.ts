/*
 * Checks that the cookie header and the cookie script give cookies to the same hosts, and that a
 * header parses back into cookies. The script runs as text against a fake page. One shared value
 * holds a quote and a call, which would run if the script did not escape it.
 */
import { cookieHeader, cookieHost, cookieScript, parseCookieHeader } from './webPageCookies'

const cookies = [
  { name: 'session', value: 'a"; alert(1)//' },
  { name: 'cid', value: '1' },
]

/** Runs the script as a page at this URL and returns the cookies that it sets. */
function visit(address: string, domain: string, given = cookies): string[] {
  const written: string[] = []
  // The setter records the full text, with attributes that reading a real `document.cookie` would
  // not return.
  const page = { set cookie(text: string) { written.push(text) } } // prettier-ignore
  // oxlint-disable-next-line no-implied-eval -- a web view runs it as text, too
  new Function('document', 'location', cookieScript(domain, given))(page, new URL(address))
  return written
}

// "eviltillbook.test" ends with the domain, but the character before it is "l" and not a dot.
// "test" is shorter than the domain, so the script's start index is 4 - 13 = -9 and the first
// comparison fails.
test.each([
  ['https://tillbook.test/login', true],
  ['https://help.tillbook.test/', true],
  ['https://eviltillbook.test/', false],
  ['https://tillbook.test.evil.test/', false],
  ['https://test/', false],
])('a page at %s gets the cookies of tillbook.test: %p', (address, isGiven) => {
  const domain = cookieHost('https://tillbook.test/login', '.tillbook.test')
  expect(cookieHeader(address, domain, cookies) !== undefined).toBe(isGiven)
  expect(visit(address, domain)).toEqual(
    isGiven ? ['session=a"; alert(1)//; path=/; secure', 'cid=1; path=/; secure'] : [],
  )
})

test('the session cookie stays secure on a local page without HTTPS, or the web view would reject it', () => {
  const given = [
    { name: '__Host-session', value: '1' },
    { name: 'cid', value: '2' },
  ]
  expect(visit('http://localhost:8083/', 'localhost', given)).toEqual([
    '__Host-session=1; path=/; secure',
    'cid=2; path=/',
  ])
})

// The first "=" ends the name, so "a==" stays whole. "theme" has none and is dropped, as is the
// single empty piece of an empty header.
test('parses what the web view would send', () => {
  expect(parseCookieHeader('')).toEqual([])
  expect(parseCookieHeader('session=a==; cid=; theme')).toEqual([
    { name: 'session', value: 'a==' },
    { name: 'cid', value: '' },
  ])
})
