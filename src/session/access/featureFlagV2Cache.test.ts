/*
 * Checks which cached flag entries survive a load and which writes are refused around a sign-out.
 * Times are passed in, so the age limits are tested to the millisecond.
 */
import { clearAllUserStorages } from '@/storage/createUserStorage'
import { hydrateFeatureFlagV2Cache, writeFeatureFlagV2Cache } from './featureFlagV2Cache'

const month = 2_592_000_000
const now = 10 * month
const scope = (userId: string) => ({ userId, accountId: 'acct', testMode: false })
const flags = [{ key: 'a', value: true }]

test('entries up to a month old are kept; older and future-dated ones are dropped', async () => {
  await hydrateFeatureFlagV2Cache(now)
  // Exactly one month old is still kept; one millisecond more is not.
  await writeFeatureFlagV2Cache(scope('fresh'), flags, now - month)
  await writeFeatureFlagV2Cache(scope('stale'), flags, now - month - 1)
  await writeFeatureFlagV2Cache(scope('future'), flags, now + 1)
  const cache = await hydrateFeatureFlagV2Cache(now)
  expect([...cache]).toEqual([['["fresh","acct",false]', flags]])
})

test('a response that arrives after sign-out does not restore the flags', async () => {
  await hydrateFeatureFlagV2Cache(now)
  // Starts before the sign-out and is overtaken by it; the second write starts after it.
  const late = writeFeatureFlagV2Cache(scope('gone'), flags, now)
  await clearAllUserStorages()
  await Promise.all([late, writeFeatureFlagV2Cache(scope('gone'), flags, now)])
  // This load allows writes again, but finds nothing stored.
  expect(await hydrateFeatureFlagV2Cache(now)).toEqual(new Map())
})
