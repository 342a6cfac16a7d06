/*
 * Checks which stored outcomes let a migration run again and which hold it back. The guard keeps
 * its record in AsyncStorage and its latch in the mocked secure store. The helpers write to both
 * directly, so a test can start from any state, including ones the guard would not write itself.
 * Both stores are emptied before each test, as one guard serves them all.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { secureStore } from '@/platform/secureStore'
import { secureStoreOptions } from '@/storage/secureStoreOptions'
import { createBuildMigrationGuard } from './createBuildMigrationGuard'

jest.mock('@/platform/secureStore')

const key = 'native_migration_build_version'
const latchKey = 'migration_permanent_skip_latch_v1'
const guard = createBuildMigrationGuard(key)

/**
 * Policy version 1 equals MIGRATION_POLICY_VERSION. Once that constant is raised, the rows meant
 * for the current policy describe an older one, so this default must follow it.
 */
const record = (status: string, policyVersion = 1) => ({
  buildVersion: '7',
  policyVersion,
  status,
  attempts: 2,
})
const latch = (policyVersion: number) => ({ policyVersion, reason: 'keystore', kind: 'migration_failed' })

const store = (value: unknown) => AsyncStorage.setItem(key, JSON.stringify(value))
/**
 * A string is stored as it is, so that 'not JSON' reaches the guard's parser and fails there.
 */
const storeLatch = (value: unknown) =>
  secureStore.setItem(latchKey, typeof value === 'string' ? value : JSON.stringify(value), secureStoreOptions)
const readRecord = async () => JSON.parse((await AsyncStorage.getItem(key)) ?? 'null') as unknown
const readLatch = () => secureStore.getItem(latchKey, secureStoreOptions)

let warn: jest.SpyInstance
beforeEach(async () => {
  jest.restoreAllMocks()
  await AsyncStorage.clear()
  // AsyncStorage.clear does not reach the secure store, so a latch left by one test would decide
  // the next.
  await secureStore.deleteItem(latchKey, secureStoreOptions)
  warn = jest.spyOn(console, 'warn').mockImplementation()
  for (const level of ['log', 'error'] as const) jest.spyOn(console, level).mockImplementation()
})

// Undefined leaves that store empty. The latch without a reason loses the field in JSON.stringify,
// fails the schema and is ignored without a warning, whereas text that is not JSON warns once.
test.each([
  ['no record', undefined, undefined, true],
  ['the record of a build that completed', '7', undefined, false],
  ['a completed record of any policy', record('completed', 0), undefined, false],
  ['a run that failed', record('in_progress'), undefined, true],
  ['a migration given up', record('skipped_permanent'), undefined, false],
  ['one given up under an older policy', record('skipped_permanent', 0), undefined, true],
  ['an unreadable record', { status: 'gone' }, undefined, true],
  ['the latch', record('in_progress'), latch(1), false],
  ['the latch of an older policy', record('in_progress'), latch(0), true],
  ['an unreadable latch', record('completed'), 'not JSON', false],
  ['a latch without a reason', record('in_progress'), { ...latch(1), reason: undefined }, true],
])('%s decides whether to run', async (_, state, latched, shouldRun) => {
  if (state !== undefined) await store(state)
  if (latched !== undefined) await storeLatch(latched)
  expect(await guard.shouldMigrate()).toBe(shouldRun)
  expect(warn).toHaveBeenCalledTimes(latched === 'not JSON' ? 1 : 0)
})

test('failed runs are counted, and completing clears the latch', async () => {
  expect([await guard.recordAttempt(), await guard.recordAttempt()]).toEqual([1, 2])
  await storeLatch(latch(0))
  await guard.markComplete()
  expect(await readRecord()).toEqual({
    buildVersion: 'mock',
    policyVersion: 1,
    status: 'completed',
    attempts: 2,
  })
  expect(await readLatch()).toBeNull()
})

test('a new policy version resets the attempt count', async () => {
  await store(record('skipped_permanent', 0))
  expect(await guard.recordAttempt()).toBe(1)
})

test('a permanent skip holds when only the latch can be stored', async () => {
  // Only the write of the record fails. The latch is stored before it, so the next check still
  // answers false.
  jest.spyOn(AsyncStorage, 'setItem').mockRejectedValueOnce(new Error('No room'))
  await guard.markPermanentSkip('unknown')
  expect(warn).toHaveBeenCalledTimes(1)
  expect(await guard.shouldMigrate()).toBe(false)
})
