/*
 * Runs the session loader against a fake `fetch` that picks its answer by path, so that the real
 * parsing, error and listing code is exercised. The cases cover how fields are normalized, which
 * error a bad answer turns into, and how the other businesses arrive after the session.
 */
import fetchSessionInfo from './fetchSessionInfo'
import type { SessionFetch } from './parseResponse'
import type { SessionInfo } from './SessionInfo'

const user = {
  name: 'Ada',
  email_confirmed: true,
  permissions: 'member',
  token: 'usr_1',
  two_factor_enabled: true,
}
const account = {
  activated: true,
  created: 1,
  token: 'acct_1',
  timezone: 'Europe/Berlin',
  nickname: 'Bakery',
  user,
}

const answer = (status: number, body: unknown) => ({
  ok: status < 300,
  status,
  // A string is sent as it is, which allows bodies that are not JSON.
  text: () => Promise.resolve(typeof body === 'string' ? body : JSON.stringify(body)),
})

/**
 * The question mark matters: the account request also contains `other_accounts`, in its query as
 * `no_other_accounts=true`, and would match without it.
 */
const serve =
  (accountAnswer: ReturnType<typeof answer>, others = answer(200, { nodes: [] })): SessionFetch =>
  (path) =>
    Promise.resolve(path.includes('other_accounts?') ? others : accountAnswer)

const load = (body: unknown, status = 200) =>
  fetchSessionInfo(serve(answer(status, body)), { skipOtherAccounts: true })

test('an absent field takes its default, a null stays null, and null lists are empty', async () => {
  const { account: read, user: reader } = await load({
    ...account,
    charges_enabled: null,
    full_permission_set: ['payout_write', 'from_the_future'],
    enabled_gates: null,
    payment_permissions: {
      tap_to_pay_status: 'paused',
      payment_acceptance_status: 'paused',
      can_create_payment: null,
    },
  })
  expect(read).toMatchObject({
    charges_enabled: null,
    full_permission_set: ['payout_write'],
    enabled_gates: [],
    enabled_feature_flags: [],
    payment_permissions: {
      tap_to_pay_status: 'unknown',
      payment_acceptance_status: '__UNKNOWN_ENUM_VALUE__',
      refund_creation_enabled: true,
      can_create_payment: null,
    },
  })
  expect(reader.roles).toEqual([])
  expect((await load(account)).account.charges_enabled).toBe(true)
})

// In the last row the empty code is not replaced by the type 'x'; it ends as the unknown code,
// while the message is kept.
test.each([
  ['a page instead of JSON', '<html>', 'unknown_error', 'An unknown error occurred'],
  ['an error without a code', { error: { message: 'Hm' } }, 'unknown_error', 'An unknown error occurred'],
  ['a type but no code', { error: { error_type: 'unauthorized', message: 'Hm' } }, 'unauthorized', 'Hm'],
  ['an empty code', { error: { code: '', error_type: 'x', message: 'Hm' } }, 'unknown_error', 'Hm'],
])('an error response with %s becomes an APIError', async (_case, body, code, message) => {
  await expect(load(body, 400)).rejects.toMatchObject({ name: 'APIError', status: 400, code })
  await expect(load(body, 400)).rejects.toThrow(`message: ${message}`)
})

test('a response without a required field is a validation error, not a session', async () => {
  // `JSON.stringify` leaves out undefined values, so the key is absent from the body.
  await expect(load({ ...account, token: undefined })).rejects.toMatchObject({
    name: 'ValidationError',
    issues: [expect.objectContaining({ path: ['token'] })],
  })
})

test('the other businesses follow later, without the current one, and may fail', async () => {
  const nodes = [{ token: 'acct_1' }, { token: 'acct_2', nickname: null, display_name: 'North' }]
  // Resolves from the callback, so `later` is the second session and not the one that the loader
  // returns.
  const later = await new Promise<SessionInfo>((onOtherAccountsLoaded) => {
    void fetchSessionInfo(serve(answer(200, account), answer(200, { nodes })), { onOtherAccountsLoaded })
  })
  // 'acct_1' is in the served list too but appears once, under the account's own nickname.
  // 'acct_2' has a null nickname and shows its `display_name`.
  expect(later.otherAccounts.map(({ token, nickname }) => [token, nickname])).toEqual([
    ['acct_1', 'Bakery'],
    ['acct_2', 'North'],
  ])
  // The failed list request does not reject the load; the session holds just the current business.
  const alone = await fetchSessionInfo(serve(answer(200, account), answer(500, '')))
  expect(alone.otherAccounts).toHaveLength(1)
})
