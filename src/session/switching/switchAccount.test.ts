/*
 * Runs switchAccount against fakes that append their steps to one log, so that the tests can
 * assert the order of server calls, loads and events. The stored test mode is not faked: it is
 * shared by all tests and checked next to the log. A test overrides just the dependency that has
 * to fail or misbehave.
 */
import { getDebugSettings, setDebugSettings } from '../access/debugSettings'
import { persistTestMode } from '../loader/testMode'
import type { SessionInfo } from '../records/SessionInfo'
import { switchAccount, type SwitchNeeds } from './switchAccount'

const sessionOf = (token: string, test_mode_only = false) =>
  ({ account: { token, test_mode_only } }) as SessionInfo
const target = { token: 'b' }
const testOnly = { token: 'b', test_mode_only: true }

function setUp(changes: Partial<SwitchNeeds> = {}) {
  const log: string[] = []
  const needs: SwitchNeeds = {
    loadAccount: (phase, merchant) => {
      log.push(phase)
      return Promise.resolve(sessionOf(merchant ?? 'b'))
    },
    switchMerchant: (merchant) => Promise.resolve(log.push(`server ${merchant}`)),
    // The held session stays on 'a' even after a switch, so a rollback has 'a' to return to.
    getSession: () => sessionOf('a'),
    persistTestMode,
    markForLoginAttribution: () => undefined,
    clearLoginAttribution: () => log.push('unmark'),
    refetchActive: () => undefined,
    dispatch: ({ type }) => log.push(type),
    routeToHome: () => log.push('home'),
    ...changes,
  }
  return { needs, log }
}

// The mode outlives a test, so one that ends in test mode would change the path of the next.
beforeEach(() => setDebugSettings({ testMode: false }))

test('the server switches first, then the session loads, then home shows', async () => {
  const { needs, log } = setUp()
  await switchAccount('b', target, {}, needs)
  expect(log).toEqual([
    'SWITCH_ACCOUNT_START',
    'server b',
    'account_switch',
    'SWITCH_ACCOUNT_COMPLETE',
    'home',
  ])
})

test('a server rejection rolls everything back, including a test mode turned on for the switch', async () => {
  const { needs, log } = setUp({ switchMerchant: () => Promise.reject(new Error('No')) })
  await expect(switchAccount('b', testOnly, {}, needs)).rejects.toThrow('No')
  // The last entry is 'unmark', which follows the failure event, hence the second to last.
  expect([getDebugSettings().testMode, log.at(-2)]).toEqual([false, 'SWITCH_ACCOUNT_FAILED'])
})

test('when the target fails to load, the server and the mode are rolled back', async () => {
  const { needs, log } = setUp({ loadAccount: () => Promise.resolve(undefined) })
  const options = { environmentTarget: testOnly, targetTestMode: true }
  await expect(switchAccount('b', testOnly, options, needs)).rejects.toThrow('Failed to switch account')
  // Entry 0 is the start event. Both loads return nothing and the held session is still 'a', so
  // the switch throws and the server is sent back from 'b' to 'a'.
  expect(log.slice(1, 4)).toEqual(['server b', 'server a', 'SWITCH_ACCOUNT_FAILED'])
  expect(getDebugSettings().testMode).toBe(false)
})

test('a business that proves to be test-only once loaded is loaded again in test mode', async () => {
  const { needs, log } = setUp({
    // The first load comes back test-only while the mode is still live, so test mode is stored and
    // a 'testmode_refresh' follows.
    loadAccount: (phase) => {
      log.push(phase)
      return Promise.resolve(sessionOf('b', true))
    },
  })
  await switchAccount('b', target, { skipRouteToHome: true }, needs)
  expect([getDebugSettings().testMode, log.slice(-2)]).toEqual([
    true,
    ['testmode_refresh', 'SWITCH_ACCOUNT_COMPLETE'],
  ])
})

test('an environment switch whose load flipped the mode is corrected and still succeeds', async () => {
  const { needs, log } = setUp({
    loadAccount: async (phase) => {
      // Only the first load flips the mode. The switch then rejects the mismatch, and the retry
      // stores false again and loads as 'manual_refresh', which leaves the mode alone.
      if (phase === 'account_switch') await setDebugSettings({ testMode: true })
      return sessionOf('b')
    },
  })
  const session = await switchAccount(
    'b',
    target,
    { environmentTarget: target, targetTestMode: false },
    needs,
  )
  expect([session?.account.token, getDebugSettings().testMode, log.at(-2)]).toEqual([
    'b',
    false,
    'SWITCH_ACCOUNT_COMPLETE',
  ])
})
