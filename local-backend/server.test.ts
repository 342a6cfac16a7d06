import { startBackend } from './server'

let backend: Awaited<ReturnType<typeof startBackend>>
beforeAll(async () => {
  backend = await startBackend({ port: 0 })
})
afterAll(() => backend.close())

const ask = (path: string, init?: RequestInit) => fetch(backend.addresses.app + path, init)

test('a call without a session is refused, one with a session is answered for its business', async () => {
  expect((await ask('/ajax/tillbook/account')).status).toBe(401)

  const made = await ask('/_control/business', { method: 'POST', body: '{}' })
  const { business, session } = (await made.json()) as { business: { id: string }; session: { key: string } }
  const answer = await ask('/ajax/tillbook/account', { headers: { authorization: `Bearer ${session.key}` } })
  expect(await answer.json()).toMatchObject({ token: business.id })
})

test('an unknown endpoint is a JSON 404, never the page of the app', async () => {
  jest.spyOn(console, 'warn').mockImplementation()
  const answer = await ask('/v1/not_built_yet')
  expect([answer.status, answer.headers.get('content-type')]).toEqual([404, 'application/json'])
})
