/*
 * Sends form-encoded product events to the analytics host and reads them back through a control
 * endpoint.
 */
import { createTestBackend } from '../testing'

const { request } = createTestBackend()

test('product events can be read back, unless the host was told to refuse them', async () => {
  const send = async (name: string) => {
    const { status } = await request('/0', {
      method: 'POST',
      body: new URLSearchParams({ event_name: name, user: 'usr_1', platform: 'Android' }),
    })
    return status
  }
  // The fault affects one request only: the first event gets 503 and is not stored, and the second
  // gets 200.
  await request('/_control/fault', { method: 'POST', body: '{"match":"/0","status":503}' })
  expect([await send('refused'), await send('taken')]).toEqual([503, 200])
  const events = await request('/_control/events?user=usr_1')
  expect(await events.json()).toMatchObject([{ event_name: 'taken', platform: 'Android' }])
})
