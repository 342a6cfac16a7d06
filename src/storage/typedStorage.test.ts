/*
 * Runs device and user storages against AsyncStorage and checks both what is stored and what is
 * logged. The tests share one AsyncStorage and one pair of logger spies, which are emptied before
 * each test. User handles stay registered for the whole file, so the sign-out test also clears
 * those created by earlier tests.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { z } from 'zod'
import { AppLogger } from '@/observability/AppLogger'
import { createDeviceStorage } from './createDeviceStorage'
import { clearAllUserStorages, createUserStorage } from './createUserStorage'
import { getStorageKeyKind } from './getStorageKeyKind'

const logged = { warn: jest.spyOn(AppLogger, 'warn'), error: jest.spyOn(AppLogger, 'error') }

beforeEach(async () => {
  await AsyncStorage.clear()
  for (const spy of Object.values(logged)) spy.mockReset()
})

describe('reading', () => {
  // The key contains an account, so the expected log fields show that only its kind is logged.
  const storage = createDeviceStorage('enabled_charts-acct_1', z.array(z.string()))
  const fields = (failure_kind: string) => ({ key_kind: 'enabled_charts-<account>', failure_kind })

  test('a missing value rejects with a named error, or resolves to any default that was passed', async () => {
    await expect(storage.read()).rejects.toMatchObject({
      name: 'StorageKeyNotFoundError',
      message: 'No value found for key "enabled_charts-acct_1" and no default provided',
    })
    // These defaults are all falsy, so a read has to tell a default that was passed from one that
    // was left out.
    for (const fallback of [null, 0, '', false]) expect(await storage.read(fallback)).toBe(fallback)
    expect([logged.warn, logged.error].flatMap((spy) => spy.mock.calls)).toEqual([])
  })

  test.each([
    ['{"volume"', 'json', 'error', '[Storage] Stored value could not be parsed'],
    ['{"a":1}', 'schema', 'warn', '[Storage] Invalid stored value; returning default'],
  ] as const)(
    'stored text %s is a failure of kind %s and is not removed',
    async (text, kind, level, message) => {
      await AsyncStorage.setItem(storage.key, text)
      await expect(storage.read()).rejects.toMatchObject({ name: 'StorageDataError', failureKind: kind })
      expect(logged.error.mock.calls).toEqual([['[Storage] Invalid stored data', fields(kind)]])
      // Drops the entry from the read without a default, so that the check below sees only what
      // the read with one logs.
      logged.error.mockClear()
      expect(await storage.read([])).toEqual([])
      expect(logged[level].mock.calls).toEqual([[message, fields(kind)]])
      expect(await AsyncStorage.getItem(storage.key)).toBe(text)
    },
  )

  test('a storage failure rejects, unless there is a default', async () => {
    const broken = new Error('disk')
    // One rejection for each of the two reads below. Only the second read logs, because the first
    // hands the error itself to its caller.
    jest.mocked(AsyncStorage.getItem).mockRejectedValueOnce(broken).mockRejectedValueOnce(broken)
    await expect(storage.read()).rejects.toBe(broken)
    expect(await storage.read(null)).toBeNull()
    expect(logged.error.mock.calls).toEqual([['[Storage] Read failed; returning default', fields('Error')]])
  })
})

test('updates of one user storage land in call order, also after one that the schema refuses', async () => {
  const storage = createUserStorage('lastSelectedPaymentMethod', z.number())
  // Holds the first write back for 5 ms. Without the queue, 3 would be stored first and then
  // overwritten by 1.
  jest.mocked(AsyncStorage.setItem).mockImplementationOnce(async (key, value) => {
    await new Promise((resolve) => setTimeout(resolve, 5))
    await AsyncStorage.multiSet([[key, value]])
  })
  const first = storage.update(1)
  const refused = storage.update('two' as never)
  const third = storage.update(3)
  await expect(refused).rejects.toBeInstanceOf(z.ZodError)
  await Promise.all([first, third])
  expect(await storage.read()).toBe(3)
})

test('a sign-out removes all user values, including those of earlier runs, and keeps device values', async () => {
  const open = createUserStorage('enabled_charts-acct_1', z.string())
  const failing = createUserStorage('push_notification_token', z.string())
  // Sign-out calls `remove` on the registered handle itself, so replacing it here makes just this
  // removal fail.
  failing.remove = () => Promise.reject(new RangeError('no'))
  await open.update('x')
  // Listed in sorted order, since the remaining keys are sorted before they are compared.
  const kept = ['appearance', 'feedbackPrompt:autoDismissed:acct_1', 'mirrelPromoSheet:dismissed:acct_1']
  // None of these has a handle. The first is found by its fixed name, the other two by the key
  // patterns.
  const forgotten = ['spotlight_tour_state_v2', 'acct_2-tap-to-pay-location-live', 'TodayWidget:data:7']
  await AsyncStorage.multiSet([...kept, ...forgotten].map((key) => [key, 'true']))

  await clearAllUserStorages()
  expect([...(await AsyncStorage.getAllKeys())].sort()).toEqual(kept)
  expect(logged.error.mock.calls).toEqual([
    [
      '[Storage] Failed to clear user storage',
      {
        failure_count: 1,
        failures: [{ key_kind: 'push_notification_token', failure_kind: 'RangeError' }],
      },
    ],
  ])
})

// Exact names come first, then patterns, then fragments in table order. `enabled_charts-` has
// nothing after the dash, so it matches no pattern and no fragment; `mySessionToken` contains two
// fragments, and `session` is tried before `token`.
test.each([
  ['appearance', 'appearance'],
  ['com.zorvak.tillbook.authToken', 'com.zorvak.tillbook.authToken'],
  ['enabled_charts-acct_1', 'enabled_charts-<account>'],
  ['enabled_charts-', 'storage'],
  ['TodayWidget:config:12', 'TodayWidget:config:<widget>'],
  ['TodayWidget:config:twelve', 'widget'],
  ['acct_1-tap-to-pay-location-test', '<account>-tap-to-pay-location-test'],
  ['mySessionToken', 'session'],
  ['userPassword:7', 'secret'],
])('the key %s is logged as %s', (key, kind) => {
  expect(getStorageKeyKind(key)).toBe(kind)
})
