import { findUser } from './people/registry'
import { startBackend } from './server'

let backend: Awaited<ReturnType<typeof startBackend>>
beforeAll(async () => {
  backend = await startBackend({ port: 0 })
})
afterAll(() => backend.close())

type Person = { email: string; session: { key: string }; businesses: { id: string }[] }
const newPerson = async (as = 'owner') =>
  (await (await ask('/_control/person', { method: 'POST', body: JSON.stringify({ as }) })).json()) as Person
const ask = (path: string, init?: RequestInit) => fetch(backend.addresses.app + path, init)

test('a call without a session is refused, one with a session is answered for its business', async () => {
  expect((await ask('/ajax/tillbook/account')).status).toBe(401)

  const { session, businesses } = await newPerson()
  const answer = await ask('/ajax/tillbook/account', { headers: { authorization: `Bearer ${session.key}` } })
  expect(await answer.json()).toMatchObject({ token: businesses[0]?.id })
})

test('nobody reaches a business in which they do not work', async () => {
  const [{ session }, stranger] = [await newPerson(), await newPerson()]
  const headers = {
    authorization: `Bearer ${session.key}`,
    'zorvak-account': stranger.businesses[0]?.id ?? '',
  }
  expect((await ask('/ajax/tillbook/account', { headers })).status).toBe(403)
})

test('a request can be told to fail, or to be lost after it took effect', async () => {
  const { session, email } = await newPerson('newcomer')
  const confirm = () =>
    ask('/ajax/confirm_email', { method: 'POST', headers: { authorization: `Bearer ${session.key}` } })
  const fault = (body: object) => ask('/_control/fault', { method: 'POST', body: JSON.stringify(body) })

  await fault({ match: '/ajax/confirm_email', status: 500 })
  expect((await confirm()).status).toBe(500)
  expect(findUser(email)?.emailConfirmed).toBe(false)

  await fault({ match: '/ajax/confirm_email', lost: 'after' })
  await expect(confirm()).rejects.toThrow('fetch failed')
  expect(findUser(email)?.emailConfirmed).toBe(true)
})

test('an unknown endpoint is a JSON 404, never the page of the app', async () => {
  jest.spyOn(console, 'warn').mockImplementation()
  const answer = await ask('/v1/not_built_yet')
  expect([answer.status, answer.headers.get('content-type')]).toEqual([404, 'application/json'])
})
