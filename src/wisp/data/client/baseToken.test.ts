/*
 * Checks that narrowing a token keeps its extra fields and returns a stable object, and that
 * missing or insufficient tokens are refused.
 */
import { checkPermissions, getUnverifiedToken, getVerifiedToken, isTokenUnionMember } from './baseToken'

// Like the token library, spread the base token and add more fields.
const token = { ...getVerifiedToken(['A', 'B']), ID: 'acct_1' }

test('a narrowed token keeps its fields, and the same narrowing gives the same token', () => {
  const narrowed = checkPermissions(token, { A: true })
  expect(narrowed).toMatchObject({ ID: 'acct_1', narrowedTo: { A: true } })
  expect(checkPermissions(token, { A: true })).toBe(narrowed)
  expect(checkPermissions(narrowed, { B: true })).toMatchObject({ narrowedTo: { B: true } })
})

// The last token holds A but not B, so a single missing permission is enough. The unverified one
// has no list at all.
test.each([undefined, null, false as const, getUnverifiedToken(), getVerifiedToken(['A'])])(
  '%j gives no token for permissions it lacks',
  (given) => {
    expect(checkPermissions(given, { A: true, B: true })).toBeUndefined()
    expect(isTokenUnionMember(given, { A: true, B: true })).toBe(false)
  },
)
