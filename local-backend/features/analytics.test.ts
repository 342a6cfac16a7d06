import { startBackend } from '../server'

let backend: Awaited<ReturnType<typeof startBackend>>
beforeAll(async () => {
  backend = await startBackend({ port: 0 })
})
afterAll(() => backend.close())

test('product events can be read back, unless the host was told to refuse them', async () => {
  const { app } = backend.addresses
  const send = async (name: string) => {
    const { status } = await fetch(`${app}/0`, {
      method: 'POST',
      body: new URLSearchParams({ event_name: name, user: 'usr_1', platform: 'Android' }),
    })
    return status
  }
  await fetch(`${app}/_control/fault`, { method: 'POST', body: '{"match":"/0","status":503}' })
  expect([await send('refused'), await send('taken')]).toEqual([503, 200])
  const events = await fetch(`${app}/_control/events?user=usr_1`)
  expect(await events.json()).toMatchObject([{ event_name: 'taken', platform: 'Android' }])
})
