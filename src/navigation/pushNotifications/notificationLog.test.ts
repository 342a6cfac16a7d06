/*
 * Checks the log against real storage calls: what it writes holds no notification content, and
 * overlapping appends lose nothing but the entries beyond the limit.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { appendNotificationLogEntry, clearNotificationLog, readNotificationLog } from './notificationLog'

const key = 'debug_notification_log'
beforeEach(clearNotificationLog)

test("the log keeps a notification's shape and none of its content, also from an older entry", async () => {
  const old = {
    timestamp: 'then',
    type: 'tapped',
    payload: { title: 'secret', triggerPayload: { url: '/disputes/secret' } },
  }
  // Writing to storage directly plants an entry in the old, unreduced form, which
  // `appendNotificationLogEntry` could not produce.
  await AsyncStorage.setItem(key, JSON.stringify([old]))
  await appendNotificationLogEntry('received', {
    body: 'secret',
    data: { url: '/payouts/secret', account: '', Zeta: 1 },
  })

  expect(await AsyncStorage.getItem(key)).not.toContain('secret')
  // The newest entry comes first. An empty account still counts as present, and keys sort by
  // character code, so "Zeta" precedes "account".
  expect((await readNotificationLog()).map(({ payload }) => payload)).toMatchObject([
    {
      has_title: false,
      has_body: true,
      has_account: true,
      resource_path: 'payouts',
      data_keys: ['Zeta', 'account', 'url'],
    },
    { has_title: true, has_url: true, resource_path: 'disputes', trigger_payload_keys: ['url'] },
  ])
})

test('appends that overlap are all kept, up to the newest twenty', async () => {
  const numbers = [...Array(21).keys()]
  await Promise.all(
    numbers.map((number) => appendNotificationLogEntry('received', { data: { [number]: 1 } })),
  )
  const logged = (await readNotificationLog()).map(({ payload }) => Number(payload.data_keys[0]))
  // Of the numbers 0 to 20, the oldest, 0, falls out, leaving 20 down to 1.
  expect(logged).toEqual(numbers.slice(1).reverse())
})
