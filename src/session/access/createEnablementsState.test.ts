/*
 * Checks how account data maps to feature states, and the rule for creating payments on its own,
 * using partial accounts without gates or overrides.
 */
import type { SessionInfo } from '../records/SessionInfo'
import { getCanCreatePayment } from './accountPredicates'
import { createEnablementsState } from './createEnablementsState'
import { Features } from './Features'

type Account = Partial<SessionInfo['account']>
/**
 * The cast lets a test name just the fields it is about; the others are undefined at run time and
 * take the defaults of the code under test.
 */
const stateOf = (account: Account, testMode = false) =>
  createEnablementsState({ account } as SessionInfo, false, testMode, {}, { enabledGates: [] }).features

test('every feature has a state, also before anyone has signed in', () => {
  const { features } = createEnablementsState(null, false, false, {}, { enabledGates: [] })
  expect(Features.map((name) => features[name].state)).toEqual(Features.map(() => 'hidden'))
})

test('a feature that needs activation is disabled in live mode and enabled in test mode', () => {
  expect(stateOf({ activated: false }).CreatePayment.state).toBe('disabled')
  expect(stateOf({ activated: false }, true).CreatePayment.state).toBe('enabled')
})

test('charts and payouts require their permissions', () => {
  // payout_write is granted and chart_read is not, and the charts need that right because localDev
  // is false.
  const rights = stateOf({ activated: true, full_permission_set: ['payout_write'] })
  expect([rights.CreatePayout.state, rights.ChartGrossVolume.state]).toEqual(['enabled', 'hidden'])
})

// The first two rows set can_create_payment against the status, and the explicit value wins. The
// others leave it out, so the fallback counts unless the status is a refused one, which
// needs_aged_2fa is not.
test.each([
  [{ can_create_payment: false, payment_acceptance_status: 'enabled' }, true, false],
  [{ can_create_payment: true, payment_acceptance_status: 'disabled_by_flag' }, false, true],
  [{ payment_acceptance_status: 'needs_permissions' }, true, false],
  [{ payment_acceptance_status: 'needs_aged_2fa' }, true, true],
  [undefined, true, true],
])('with %j and the fallback %s, creating payments is %s', (permissions, fallback, expected) => {
  const account = { payment_permissions: permissions } as SessionInfo['account']
  expect(getCanCreatePayment(account, fallback)).toBe(expected)
})
