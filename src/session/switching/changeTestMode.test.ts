/*
 * Checks that changeTestMode neither completes nor reports a failure once the user is gone,
 * although its start event was already sent.
 */
import { setDebugSettings } from '../access/debugSettings'
import { persistTestMode } from '../loader/testMode'
import type { SessionInfo } from '../records/SessionInfo'
import { changeTestMode } from './changeTestMode'

test('a session that loads after the user has signed out is ignored', async () => {
  // Must differ from the requested mode, or changeTestMode returns before dispatching anything.
  await setDebugSettings({ testMode: false })
  const events: string[] = []
  const session = await changeTestMode(true, undefined, {
    isSignedIn: () => false,
    getSession: () => null,
    cancelInflight: () => undefined,
    persistTestMode,
    loadAccount: async () => ({}) as SessionInfo,
    dispatch: ({ type }) => events.push(type),
  })
  expect([session, events]).toEqual([undefined, ['TEST_MODE_TOGGLE_START']])
})
