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
  let headers = { merchantId: 'a' as string | null | undefined }
  const needs: SwitchNeeds = {
    loadAccount: (phase, merchant) => {
      log.push(phase)
      return Promise.resolve(sessionOf(merchant ?? 'b'))
    },
    switchMerchant: () => Promise.resolve(log.push('server')),
    getSession: () => sessionOf('a'),
    getAccountHeaders: () => headers,
    setAccountHeaders: (next) => void (headers = { merchantId: next.merchantId }),
    persistTestMode,
    markForLoginAttribution: () => undefined,
    clearLoginAttribution: () => log.push('unmark'),
    clearData: () => Promise.resolve(),
    refetchActive: () => undefined,
    dispatch: ({ type }) => log.push(type),
    routeToHome: () => log.push('home'),
    ...changes,
  }
  return { needs, log, merchant: () => headers.merchantId }
}

beforeEach(() => setDebugSettings({ testMode: false }))

test('the server switches first, then the session loads, then home shows', async () => {
  const { needs, log } = setUp()
  await switchAccount('b', target, {}, needs)
  expect(log).toEqual(['SWITCH_ACCOUNT_START', 'server', 'account_switch', 'SWITCH_ACCOUNT_COMPLETE', 'home'])
})

test('a refusal of the server leaves everything as it was, a test mode turned on for it included', async () => {
  const { needs, log, merchant } = setUp({ switchMerchant: () => Promise.reject(new Error('No')) })
  await expect(switchAccount('b', testOnly, {}, needs)).rejects.toThrow('No')
  expect([merchant(), getDebugSettings().testMode, log.at(-2)]).toEqual(['a', false, 'SWITCH_ACCOUNT_FAILED'])
})

test('once the server has switched, requests name the new business even when its session does not load', async () => {
  const { needs, merchant } = setUp({ loadAccount: () => Promise.resolve(undefined) })
  await expect(switchAccount('b', target, {}, needs)).rejects.toThrow('Failed to switch account')
  expect(merchant()).toBe('b')
})

test('a business that proves to be test-only once loaded is loaded again in test mode', async () => {
  const { needs, log } = setUp({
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

test('an environment switch whose load flipped the mode is set right and still succeeds', async () => {
  const { needs, log } = setUp({
    loadAccount: async (phase) => {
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
