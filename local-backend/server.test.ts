/*
 * Sends requests to a test backend and checks sessions, membership, e-mail confirmation, simulated
 * faults and unknown endpoints. Tests add their own people, so they do not depend on each other's
 * data. Endpoints under `/_control` set up what a client could not, and `findUser` reads the
 * stored user directly, which shows whether a request took effect whatever its answer was.
 */
import { findUser } from './auth/sessions'
import { createTestBackend } from './testing'

const { request: ask, addPerson } = createTestBackend()

test('a call without a session is refused, one with a session is answered for its business', async () => {
  expect((await ask('/ajax/tillbook/account')).status).toBe(401)

  const { headers, businesses } = await addPerson()
  const answer = await ask('/ajax/tillbook/account', { headers })
  expect(await answer.json()).toMatchObject({ token: businesses[0]?.id })
})

// The same session is sent each time; only the header differs. Once `sec-fetch-site` marks the
// caller as a browser, the session counts in `x-browser-cookie` and no longer in `cookie`.
test.each([
  { client: 'a phone', name: 'cookie', more: {}, status: 200 },
  { client: 'a browser', name: 'x-browser-cookie', more: { 'sec-fetch-site': 'same-origin' }, status: 200 },
  { client: 'a browser', name: 'cookie', more: { 'sec-fetch-site': 'same-origin' }, status: 401 },
])('a session in the header $name of $client gets $status', async ({ name, more, status }) => {
  const { session } = await addPerson('newcomer')
  const headers = { [name]: `__Host-session=${session.id}`, ...more } as Record<string, string>
  expect((await ask('/ajax/tillbook/account', { headers })).status).toBe(status)
})

test('a user cannot read a business that they are no member of', async () => {
  // Two separate people, so the stranger's business is a real one and the 403 is about membership,
  // not an unknown id.
  const [person, stranger] = [await addPerson(), await addPerson()]
  const headers = { ...person.headers, 'zorvak-account': stranger.businesses[0]?.id ?? '' }
  expect((await ask('/ajax/tillbook/account', { headers })).status).toBe(403)
})

test('whoever is removed from a business is refused where they name it, and can still sign out', async () => {
  const { headers, businesses, email } = await addPerson()
  // Needs a person with at least two businesses. The session is switched to `lost` before the
  // removal, so the later request that names no business has to fall back to `kept`.
  const [lost, kept] = businesses.map(({ id }) => id)
  await ask('/ajax/sessions/merchant', {
    method: 'POST',
    headers,
    body: new URLSearchParams({ merchant: lost! }),
  })
  await ask('/_control/removal', { method: 'POST', body: JSON.stringify({ email, business: lost }) })
  const naming = { ...headers, 'zorvak-account': lost! }
  expect((await ask('/ajax/tillbook/account', { headers: naming })).status).toBe(403)
  // Even signing out is refused while the lost business is named. The sign-out that works comes
  // last, because it ends the session the other requests use.
  expect((await ask('/ajax/sessions', { method: 'DELETE', headers: naming })).status).toBe(403)
  expect(await (await ask('/ajax/tillbook/account', { headers })).json()).toMatchObject({ token: kept })
  expect((await ask('/ajax/sessions', { method: 'DELETE', headers })).status).toBe(200)
})

/**
 * Takes the token from the `t` parameter of the link, as a person would by opening it. Without one
 * the result is an empty string.
 */
async function getConfirmationToken(email: string): Promise<string> {
  const { link } = (await (await ask(`/_control/confirmation_link?email=${email}`)).json()) as {
    link: string
  }
  return new URL(link).searchParams.get('t') ?? ''
}

const confirmEmail = (t: string, headers: Record<string, string>) =>
  ask('/ajax/confirm_email', { method: 'POST', headers, body: new URLSearchParams({ t }) })

test('a confirmation token works once, and only for the person who received it', async () => {
  const [{ headers, email }, other] = [await addPerson('newcomer'), await addPerson('newcomer')]
  const token = await getConfirmationToken(email)
  expect((await confirmEmail('unknown', headers)).status).toBe(400)
  // A try by the wrong person must not use the token up: the rightful one still succeeds with it
  // below.
  expect((await confirmEmail(token, other.headers)).status).toBe(400)
  expect(findUser(email)?.emailConfirmed).toBe(false)
  expect((await confirmEmail(token, headers)).status).toBe(200)
  expect((await confirmEmail(token, headers)).status).toBe(400)
})

// Both faults hit the same call, and the stored user tells them apart. After the 500 the address
// is still unconfirmed and the token still good; after the lost answer the client sees a network
// error although the confirmation was saved.
test('a request can be told to fail, or to be lost after it took effect', async () => {
  const { headers, email } = await addPerson('newcomer')
  const token = await getConfirmationToken(email)
  const confirm = () => confirmEmail(token, headers)
  const fault = (body: object) => ask('/_control/fault', { method: 'POST', body: JSON.stringify(body) })

  await fault({ match: '/ajax/confirm_email', status: 500 })
  expect((await confirm()).status).toBe(500)
  expect(findUser(email)?.emailConfirmed).toBe(false)

  // Also shows that the first fault was spent on one request, as this one ends differently.
  await fault({ match: '/ajax/confirm_email', lost: 'after' })
  await expect(confirm()).rejects.toThrow('fetch failed')
  expect(findUser(email)?.emailConfirmed).toBe(true)
})

test('an unknown endpoint is a JSON 404, never the page of the app', async () => {
  // Keeps warnings out of the test output.
  jest.spyOn(console, 'warn').mockImplementation()
  const answer = await ask('/v1/not_built_yet')
  expect([answer.status, answer.headers.get('content-type')]).toEqual([404, 'application/json'])
})
