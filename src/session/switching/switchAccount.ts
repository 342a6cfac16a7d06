/*
 * Moves the session to another account by changing the server first, then loading the new session,
 * then sending the user home. The steps record how far they got in a shared progress object, which
 * the error path reads to choose between retrying the load, going back and leaving things as they
 * are. Test mode is read afresh at each check, because storing it or loading a session can change
 * it. An error that the retry cannot mend is reported in a failure event and rethrown; after a
 * sign-out it is just rethrown.
 */
import { AppLogger } from '@/observability/AppLogger'
import { getDebugSettings } from '../access/debugSettings'
import type { SessionRequestPhase } from '../loader/sessionErrors'
import type { AccountListEntry, SessionInfo } from '../records/SessionInfo'
import { SignedOutError } from './stepsDuring'

export type SwitchAccountOptions = {
  environmentTarget?: AccountListEntry
  targetTestMode?: boolean
  /** The caller shows a screen of its own afterwards. */
  skipRouteToHome?: boolean
}

export type SwitchEvent =
  | { type: 'SWITCH_ACCOUNT_START'; targetAccount: AccountListEntry | null }
  | { type: 'ENVIRONMENT_SWITCH_START'; targetAccount: AccountListEntry }
  | { type: 'SWITCH_ACCOUNT_COMPLETE'; session: SessionInfo }
  | { type: 'SWITCH_ACCOUNT_FAILED'; error: unknown; session?: SessionInfo | undefined }

export type SwitchNeeds = {
  loadAccount: (phase: SessionRequestPhase, merchantId?: string) => Promise<SessionInfo | undefined>
  /** Switches the account on the server. Rejects if the server refuses. */
  switchMerchant: (merchantId: string) => Promise<unknown>
  getSession: () => SessionInfo | null
  /** Also clears the previous mode's cached data. Resolves to false if a later change has overridden this one. */
  persistTestMode: (testMode: boolean) => Promise<boolean>
  markForLoginAttribution: () => void
  clearLoginAttribution: () => void
  refetchActive: () => void
  dispatch: (event: SwitchEvent) => void
  routeToHome: (user: SessionInfo['user'] | undefined) => void
}

/**
 * Written by move and read by switchAccount after a throw, when there is no return value to tell
 * how far the switch came. Committed means that the loaded session has passed its checks; later
 * errors no longer undo the switch.
 */
type Progress = { hasServerSwitched: boolean; isCommitted: boolean }

/**
 * Switches the session to another account or environment. On failure it rolls back the steps completed so far, so that
 * requests never go to a different account than the one on screen.
 */
export async function switchAccount(
  merchantId: string,
  target: AccountListEntry | null,
  options: SwitchAccountOptions,
  needs: SwitchNeeds,
): Promise<SessionInfo | undefined> {
  const { environmentTarget } = options
  // Taken before move can change it, since goBack restores this value.
  const { testMode } = getDebugSettings()
  const progress: Progress = { hasServerSwitched: false, isCommitted: false }
  needs.dispatch(
    environmentTarget
      ? { type: 'ENVIRONMENT_SWITCH_START', targetAccount: environmentTarget }
      : { type: 'SWITCH_ACCOUNT_START', targetAccount: target },
  )
  try {
    const session = await move(merchantId, target, options, needs, progress)
    if (session) needs.dispatch({ type: 'SWITCH_ACCOUNT_COMPLETE', session })
    else {
      const error = new Error('Session reload returned nothing after the switch')
      needs.dispatch({ type: 'SWITCH_ACCOUNT_FAILED', error })
    }
    // Also runs when the load returned nothing; the user then comes from the session already held.
    if (!options.skipRouteToHome) needs.routeToHome((session ?? needs.getSession())?.user)
    return session
  } catch (error) {
    // With dependencies wrapped by stepsDuring, any rollback step would throw again, and it must
    // not touch the next user.
    if (error instanceof SignedOutError) throw error
    let reconciled: SessionInfo | undefined
    if (progress.hasServerSwitched && !progress.isCommitted) {
      reconciled = await reconcile(merchantId, options, needs)
      // The retry can return the right account in the wrong mode, so the mode is compared again.
      if (reconciled && getDebugSettings().testMode === options.targetTestMode) {
        needs.dispatch({ type: 'SWITCH_ACCOUNT_COMPLETE', session: reconciled })
        if (!options.skipRouteToHome) needs.routeToHome(reconciled.user)
        return reconciled
      }
    }
    // goBack takes the account to return to from the held session, so it is skipped when that
    // session is already the target's.
    const hasArrived = progress.hasServerSwitched && needs.getSession()?.account.token === merchantId
    if (!progress.isCommitted && !hasArrived) await goBack(testMode, progress, needs)
    needs.dispatch({ type: 'SWITCH_ACCOUNT_FAILED', error, session: reconciled })
    needs.clearLoginAttribution()
    throw error
  }
}

async function move(
  merchantId: string,
  target: AccountListEntry | null,
  { environmentTarget, targetTestMode }: SwitchAccountOptions,
  needs: SwitchNeeds,
  progress: Progress,
): Promise<SessionInfo | undefined> {
  const hasTargetMode = targetTestMode !== undefined
  // Without a requested mode, a test-only target needs test mode before its session loads. For
  // token 'b' with test_mode_only in live mode, true is stored before the server is asked, and
  // goBack restores false if the server refuses.
  if (!hasTargetMode && target?.test_mode_only && !getDebugSettings().testMode) {
    await needs.persistTestMode(true)
  }
  await needs.switchMerchant(merchantId)
  progress.hasServerSwitched = true
  // A requested mode is stored once the server has accepted, so a refusal leaves the mode
  // untouched.
  if (hasTargetMode && targetTestMode !== getDebugSettings().testMode) {
    if (!(await needs.persistTestMode(targetTestMode)))
      throw new Error('Failed to persist environment request mode')
  }

  needs.markForLoginAttribution()
  let session = await needs.loadAccount('account_switch', merchantId)
  if (!session) {
    session = await needs.loadAccount('manual_refresh', merchantId)
    // An empty second load is accepted if the held session already belongs to the target.
    if ((session ?? needs.getSession())?.account.token !== merchantId)
      throw new Error('Failed to switch account')
  }
  needs.refetchActive()
  // Stricter than the check above: an environment switch also fails when no session was returned.
  if (environmentTarget && session?.account.token !== merchantId) {
    throw new Error('Session merchant did not match environment target')
  }
  if (hasTargetMode && getDebugSettings().testMode !== targetTestMode) {
    throw new Error('Session mode did not match environment target')
  }
  progress.isCommitted = true

  // A target can prove to be test-only just when it is loaded, for instance when target is null.
  const isUnexpectedTestAccount =
    !hasTargetMode && session?.account.test_mode_only && !getDebugSettings().testMode
  if (isUnexpectedTestAccount) {
    await needs.persistTestMode(true)
    // If this load returns nothing, the session from the first one is kept.
    session = (await needs.loadAccount('testmode_refresh')) ?? session
  }
  return session
}

/** Tries once more to load the target that the server has already switched to. Returns its session on success. */
async function reconcile(
  merchantId: string,
  { environmentTarget, targetTestMode }: SwitchAccountOptions,
  needs: SwitchNeeds,
): Promise<SessionInfo | undefined> {
  // Only an environment switch with an explicit mode is retried; other failures go straight to the
  // rollback check.
  if (!environmentTarget || targetTestMode === undefined) return undefined
  try {
    if (getDebugSettings().testMode !== targetTestMode) await needs.persistTestMode(targetTestMode)
    const session = await needs.loadAccount('manual_refresh', merchantId)
    return session?.account.token === merchantId ? session : undefined
  } catch (error) {
    const testKind = environmentTarget.test_mode_only ? 'sandbox' : 'legacy_testmode'
    AppLogger.error('Failed to reconcile environment switch', {
      environment_kind: targetTestMode ? testKind : 'live',
      stage: 'reconcile',
      error,
    })
    return undefined
  }
}

/** Rolls the server and the mode back to the previous account, which is still on screen. */
async function goBack(testMode: boolean, { hasServerSwitched }: Progress, needs: SwitchNeeds): Promise<void> {
  const merchantId = needs.getSession()?.account.token
  try {
    // The web pages that the app opens follow the server's session.
    if (hasServerSwitched && merchantId) await needs.switchMerchant(merchantId)
  } catch (error) {
    AppLogger.warn('Failed to return to the previous account after failed account switch:', error)
  }
  // Separate from the server step, so that a failure there does not stop the mode from being
  // restored.
  try {
    if (getDebugSettings().testMode !== testMode) await needs.persistTestMode(testMode)
  } catch (error) {
    AppLogger.error('Failed to roll back test mode after failed account switch:', error)
  }
}
