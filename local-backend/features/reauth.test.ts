/*
 * Tests signing in again and the challenges that hold back a request until it is answered. The
 * control endpoints stand in for the outside world: one reveals the current code, the other makes
 * matching requests fail. The order of calls matters, since codes and challenges are state in the
 * backend.
 */
import { createTestBackend } from '../testing'

const { request, addPerson, getAddresses } = createTestBackend()

/**
 * Uses fetch with a full address so that a test can also reach the server for the pages, not just
 * the app.
 */
async function post<Answer>(path: string, body: object, from = getAddresses().app, headers = {}) {
  const answer = await fetch(from + path, { method: 'POST', body: JSON.stringify(body), headers })
  return { status: answer.status, headers: answer.headers, body: (await answer.json()) as Answer }
}
const signIn = (body: object) =>
  post<{ session_api_key?: string; error?: Record<string, unknown> }>('/ajax/sessions/ios', body)
const factorOf = async (email: string, kind?: string) =>
  (await post<{ code: string }>('/_control/second_factor', { email, kind })).body.code

test('a person signs in again with a password and a code that works once', async () => {
  const { email, password } = await addPerson()
  const person = { email, password }
  expect((await signIn({ email, password: 'wrong' })).body.error?.error_type).toBe('login_failure')
  expect((await signIn(person)).body.error).toMatchObject({
    error_type: 'need_otp',
    two_factor_options: ['phone'],
  })
  // Creates the code, so it must come before factorOf reads it.
  await post('/ajax/sessions/send_phone_code', person)
  const phone_code = await factorOf(email)
  const renewed = await signIn({ ...person, phone_code })
  expect(renewed.body.session_api_key).toBeTruthy()
  expect(renewed.headers.get('x-browser-set-cookie')).toMatch(/^__Host-session=sess_/)
  // The same code again: the sign-in above has spent it.
  expect((await signIn({ ...person, phone_code })).body.error?.error_type).toBe('bad_otp')
})

test('a request is refused until its challenge is passed', async () => {
  const { session, email, password, ...person } = await addPerson('newcomer')
  const ask = (id: string, more = {}) => {
    const headers = {
      ...person.headers,
      'x-browser-cookie': `__Host-session=${id}`,
      ...more,
    }
    return request('/ajax/tillbook/account', { headers })
  }
  await post('/_control/fault', { match: '/ajax/tillbook', challenge: 'session' })
  // Asked twice to show that the challenge stays until it is passed, rather than failing a single
  // request.
  expect([(await ask(session.id)).status, (await ask(session.id)).status]).toEqual([401, 401])
  await signIn({ email, password })
  expect((await ask('another')).status).toBe(200)

  await post('/_control/fault', { match: '/ajax/tillbook', challenge: 'acf' })
  const refused = (await (await ask(session.id, { 'x-zorvak-acf-secret': 'guess' })).json()) as object
  expect(refused).toMatchObject({ error: { message_code: 'auth_challenge_failed' } })
  const { pages } = getAddresses()
  // Without the session cookie the page gives out no secret; with it, the secret lets the same
  // session's request through.
  expect((await post('/acf_challenge', {}, pages)).status).toBe(401)
  const cookie = `__Host-session=${session.id}`
  const passed = await post<{ digest: { secret: string } }>('/acf_challenge', {}, pages, { cookie })
  const secret = { 'x-zorvak-acf-secret': passed.body.digest.secret }
  expect((await ask(session.id, secret)).status).toBe(200)
})
