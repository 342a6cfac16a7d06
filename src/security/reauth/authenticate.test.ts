/*
 * Tests `authenticate` from the outside: real Response objects go in through a fake fetch, and the
 * tests look at the result, the form that was sent and the two stored session keys. The SMS
 * mutation, the security key session and the parse failure tracker are fakes too. Both keys start
 * each test as 'old', so an unchanged pair shows that nothing was stored.
 */
import { openAuthSession } from '@/platform/authSession'
import { SecureStorageKeys } from '@/storage/keyNames'
import { getStorageStateSnapshot, updateStorageState } from '@/storage/useStorageState'
import type { KelmorFetch } from '@/transport/http/KelmorFetch'
import { trackJsonParseFailure } from '@/transport/http/trackRequestFetchError'
import { authenticate, type AuthenticationInput } from './authenticate'

// Jest hoists these calls above the imports, so `authenticate` is loaded with the fakes in place.
jest.mock('@/platform/secureStore')
jest.mock('@/platform/authSession', () => ({ openAuthSession: jest.fn() }))
jest.mock('@/transport/http/trackRequestFetchError', () => ({ trackJsonParseFailure: jest.fn() }))

const { sessionAPIKey, sessionID } = SecureStorageKeys
const request = jest.fn<ReturnType<KelmorFetch>, Parameters<KelmorFetch>>()
const analytics = { track: jest.fn(async () => true) }
const sendPhoneCode = jest.fn()
const webAuthnToken = jest.fn()
/**
 * A continuation by default, so a fresh verification in a result must come from the security key
 * path.
 */
const input: AuthenticationInput = { email: 'a@b.c', password: 'p&w', verificationSource: 'continuation' }

const answer = (status: number, body: unknown, cookie?: string) =>
  new Response(JSON.stringify(body), { status, headers: cookie ? { 'Set-Cookie': cookie } : {} })
/**
 * The session cookie stands second and has an attribute behind it, so the parser has to find it by
 * name and stop at the semicolon.
 */
const accepted = () => answer(200, { session_api_key: 'key' }, 'a=b; Path=/, __Host-session=sid; Secure')
/**
 * Called without options, it leads to the security key, the choice when neither phone nor totp is
 * offered.
 */
const needOtp = (...options: string[]) =>
  answer(401, { error: { message: 'More', error_type: 'need_otp', two_factor_options: options } })

/**
 * Test mode is on here, which is why the SMS request is expected to carry FORCE_TEST.
 */
const run = (more: Partial<AuthenticationInput> = {}, isCurrent?: () => boolean) =>
  authenticate(request, { ...input, ...more }, analytics, { sendPhoneCode, webAuthnToken }, true, isCurrent)
const getStored = () => [sessionAPIKey, sessionID].map(getStorageStateSnapshot)
/**
 * Call 0 is the first request. Call 1 is the repeated one that carries the security key's
 * response.
 */
const getForm = (call = 0) => request.mock.calls[call]?.[1]?.body as string

beforeEach(() => {
  jest.clearAllMocks()
  // Clearing mocks removes recorded calls but keeps implementations and queued answers. The reset
  // drops those as well, so no answer leaks into the next test.
  request.mockReset()
  jest.spyOn(console, 'log').mockImplementation()
  jest.spyOn(console, 'error').mockImplementation()
  for (const key of [sessionAPIKey, sessionID]) updateStorageState(key, 'old')
  sendPhoneCode.mockResolvedValue({ data: { ajaxSessionsSendPhoneCode: { id: '1', errorType: null } } })
  webAuthnToken.mockResolvedValue({ data: { ajaxSessionsWebauthnChallengeIosToken: { bearerToken: 't' } } })
})

test('success stores the new session', async () => {
  request.mockResolvedValueOnce(accepted())
  const more = { scaResource: 'sca', verificationCode: '123', twoFAType: 'app' } as const
  expect(await run(more)).toEqual({ success: true, freshVerification: false })
  expect(getStored()).toEqual(['key', 'sid'])
  // The token is read back from the form, so the comparison fixes the order, the field names and
  // the encoding without depending on the token's value.
  const csrf = new URLSearchParams(getForm()).get('csrf_token')
  expect(getForm()).toBe(`email=a%40b.c&password=p%26w&csrf_token=${csrf}&sca_resource=sca&otp_code=123`)
})

// The cases are a missing key, a missing cookie and an empty cookie value. In the last, cutting ';
// Secure' at the semicolon leaves an empty string, which counts as no session ID. The key is valid
// there, so the test also shows that it is not stored alone.
test.each([
  [answer(200, {}, '__Host-session=sid'), 'Invalid authentication response'],
  [answer(200, { session_api_key: 'key' }), 'Cannot find session ID in response cookies'],
  [answer(200, { session_api_key: 'key' }, '__Host-session=; Secure'), 'Cannot find session ID'],
])('an incomplete session rejects and stores nothing: %#', async (response, message) => {
  request.mockResolvedValueOnce(response)
  await expect(run()).rejects.toThrow(message)
  expect(getStored()).toEqual(['old', 'old'])
})

// Details inside `error` win over those beside it, and the outer ones fill the gaps. A missing
// type, a `redact_code` that is not a boolean or a body that is no object fails the whole parse,
// giving 'unknown' and one tracked failure.
test.each([
  [{ error: { message: 'No', error_type: 'bad_otp' }, error_type: 'outer' }, 'bad_otp', undefined],
  [{ error: { message: 'No' }, error_type: 'rate_limit', redact_code: true }, 'rate_limit', true],
  [{ error: { message: 'No' } }, 'unknown', undefined],
  [{ error: { message: 'No', error_type: 'bad_otp', redact_code: 'yes' } }, 'unknown', undefined],
  ['?', 'unknown', undefined],
])('the error response %j is read as %s', async (body, errorType, shouldObfuscate2FA) => {
  request.mockResolvedValueOnce(answer(400, body))
  expect(await run()).toMatchObject({
    success: false,
    errorType,
    ...(shouldObfuscate2FA && { shouldObfuscate2FA }),
  })
  expect(trackJsonParseFailure).toHaveBeenCalledTimes(errorType === 'unknown' ? 1 : 0)
})

test('an SMS code is preferred to an authenticator app', async () => {
  // A response body can be read only once, so the fake builds a new answer for each call.
  request.mockImplementation(async () => needOtp('totp', 'phone'))
  expect(await run()).toMatchObject({ errorType: 'need_otp', twoFAType: 'sms' })
  expect(sendPhoneCode.mock.calls[0]?.[0]).toEqual({
    variables: {
      input: { email: 'a@b.c', password: 'p&w' },
      v1Context: { accountId: '', id: '', liveMode: 'FORCE_TEST' },
    },
  })
  request.mockImplementation(async () => needOtp('totp'))
  expect(await run()).toMatchObject({ errorType: 'need_otp', twoFAType: 'app' })
  expect(sendPhoneCode).toHaveBeenCalledTimes(1)
})

test('a failure to send the code is reported, and a code can still be entered', async () => {
  request.mockImplementation(async () => needOtp('phone'))
  sendPhoneCode.mockResolvedValueOnce({ data: { ajaxSessionsSendPhoneCode: { errorType: 'rate_limit' } } })
  expect(await run()).toMatchObject({ errorType: 'need_otp', smsErrorType: 'rate_limit' })
  // An answer without a refusal type is no refusal, so it rejects instead of becoming an
  // `smsErrorType`.
  sendPhoneCode.mockResolvedValueOnce({ errors: [{}] })
  await expect(run()).rejects.toThrow('Failed to send authentication SMS')
})

// Its base64 contains a plus sign, which query parsing turns into a space.
const keyAnswer = '{"a":"~~~?>>"}'
// The response may come in the fragment or in the query. When both are present, as in the third
// case, the fragment wins.
test.each([
  `zorvak://#${btoa(keyAnswer)}`,
  `zorvak://done?webauthn_response=${btoa(keyAnswer)}`,
  `zorvak://done?webauthn_response=other#${btoa(keyAnswer)}`,
])('a security key signs in by way of %s', async (url) => {
  // The first answer asks for a second factor, and the second accepts the request that carries the
  // key's response.
  request.mockResolvedValueOnce(needOtp()).mockResolvedValueOnce(accepted())
  jest.mocked(openAuthSession).mockResolvedValueOnce({ type: 'success', url })
  expect(await run()).toEqual({ success: true, freshVerification: true })
  expect(new URLSearchParams(getForm(1)).get('webauthn_response')).toBe(keyAnswer)
})

test('cancelling the security key falls back to a code; other outcomes are failures', async () => {
  request.mockImplementation(async () => needOtp())
  // Cancelling is the user's choice and gives a normal refusal. A locked session, or a callback
  // URL without a response, rejects.
  jest.mocked(openAuthSession).mockResolvedValueOnce({ type: 'cancel' })
  expect(await run()).toMatchObject({ errorType: 'need_otp', twoFAType: 'webauthn' })
  jest.mocked(openAuthSession).mockResolvedValueOnce({ type: 'locked' })
  await expect(run()).rejects.toThrow('WebAuthn challenge failed: locked')
  jest.mocked(openAuthSession).mockResolvedValueOnce({ type: 'success', url: 'zorvak://done' })
  await expect(run()).rejects.toThrow('WebAuthn response not found in callback URL')
})

test('nothing is stored once the caller is no longer current', async () => {
  let isHere = true
  request.mockImplementation(async () => {
    // The caller leaves while the request is under way, so even an accepted answer must come back
    // as cancelled.
    isHere = false
    return accepted()
  })
  expect(await run({}, () => isHere)).toEqual({ success: false, errorType: 'cancelled' })

  const leaving = new AbortController()
  request.mockImplementation(async () => {
    leaving.abort()
    // The error thrown by the aborted request must not reach the caller: the cancelled result
    // replaces it.
    throw new Error('aborted')
  })
  expect(await run({ signal: leaving.signal })).toEqual({ success: false, errorType: 'cancelled' })
  expect(getStored()).toEqual(['old', 'old'])
})
