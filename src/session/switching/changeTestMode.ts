import { AppLogger } from '@/observability/AppLogger'
import { getDebugSettings } from '../access/debugSettings'
import type { SessionRequestPhase } from '../loader/sessionErrors'
import type { AccountListEntry, SessionInfo } from '../records/SessionInfo'

export type TestModeEvent =
  | { type: 'TEST_MODE_TOGGLE_START' }
  | { type: 'ENVIRONMENT_SWITCH_START'; targetAccount: AccountListEntry }
  | { type: 'TEST_MODE_TOGGLE_COMPLETE'; session: SessionInfo }
  | { type: 'TEST_MODE_TOGGLE_FAILED' | 'SWITCH_ACCOUNT_FAILED'; error: unknown }

type Needs = {
  isSignedIn: () => boolean
  getSession: () => SessionInfo | null
  cancelInflight: () => void
  /** Also clears the previous mode's cached data. Resolves to false if a later change has overridden this one. */
  persistTestMode: (testMode: boolean) => Promise<boolean>
  loadAccount: (phase: SessionRequestPhase) => Promise<SessionInfo | undefined>
  dispatch: (event: TestModeEvent) => void
}

/** Switches between one account's live and test data. Dispatches nothing until the new mode is stored. */
export async function changeTestMode(
  testMode: boolean,
  environmentTarget: AccountListEntry | undefined,
  needs: Needs,
): Promise<SessionInfo | undefined> {
  const previous = getDebugSettings().testMode
  if (testMode === previous || (!testMode && needs.getSession()?.account.test_mode_only)) return undefined
  try {
    if (!(await needs.persistTestMode(testMode))) return undefined
  } catch (error) {
    AppLogger.error('Failed to set test mode:', error)
    return undefined
  }

  needs.dispatch(
    environmentTarget
      ? { type: 'ENVIRONMENT_SWITCH_START', targetAccount: environmentTarget }
      : { type: 'TEST_MODE_TOGGLE_START' },
  )
  needs.cancelInflight()
  const session = await needs.loadAccount('testmode_refresh')
  // The sign-out has turned test mode off; do not roll it back for the next user.
  if (!needs.isSignedIn()) return undefined
  if (session) {
    needs.dispatch({ type: 'TEST_MODE_TOGGLE_COMPLETE', session })
    return session
  }

  try {
    await needs.persistTestMode(previous)
  } catch (error) {
    AppLogger.error('Failed to roll back test mode after failed refresh:', error)
  }
  const error = new Error('refresh failed')
  needs.dispatch({ type: environmentTarget ? 'SWITCH_ACCOUNT_FAILED' : 'TEST_MODE_TOGGLE_FAILED', error })
  return undefined
}
