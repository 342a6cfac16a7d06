/*
 * Finds out whether a stored session dates from an earlier installation of the app. Once the phase
 * is `loading_session` and the credentials are known, it compares the remembered installation time
 * with the current one and dispatches one of two actions, for which the phase waits. A failed
 * check is logged and reported as no mismatch, so it cannot block the start.
 */
import { useEffect } from 'react'
import { AppLogger } from '@/observability/AppLogger'
import { installation } from '@/platform/installation'
import type { AppAction, AppDispatch } from '@/session/phase/AppAction'
import type { AppPhaseKind } from '@/session/phase/AppPhase'
import { readStoredSessionPromptRolloutStatus } from '@/session/signIn/storedSessionPromptRollout'
import { SecureStorageKeys } from '@/storage/keyNames'
import { getStorageState, setStorageItemAsync } from '@/storage/secureItems'

/**
 * As ISO strings the times can be both stored and compared as text.
 */
const readInstallTime = async () => (await installation.getTime()).toISOString()

const rememberInstallTime = (time: string) =>
  setStorageItemAsync(SecureStorageKeys.lastSeenInstallationTime, time)

/**
 * The secure store survives an uninstall. If a newly installed app finds a stored session, it first asks whether to
 * continue as that user.
 */
export function useStoredSessionDetection(
  dispatch: AppDispatch,
  isLoadingCredentials: boolean,
  isLoggedIn: boolean,
  phaseKind: AppPhaseKind,
  isCheckComplete = false,
): void {
  const isWaiting = phaseKind === 'loading_session' && !isLoadingCredentials && !isCheckComplete

  useEffect(() => {
    if (!isWaiting) return
    // Without a login there is no session to ask about. The time is still remembered for the next
    // start, but the dispatch does not wait for it.
    if (!isLoggedIn) {
      readInstallTime()
        .then(rememberInstallTime)
        .catch((error: unknown) =>
          AppLogger.warn('[StoredSessionDetection] Failed to seed install time', error),
        )
      dispatch({ type: 'STORED_SESSION_NO_MISMATCH' })
      return
    }

    // An interrupted check dispatches nothing. The phase keeps waiting, and the effect's next run checks again.
    let isCancelled = false
    const report = (action: AppAction) => {
      if (!isCancelled) dispatch(action)
    }
    // The error handler is the second argument of `then`, so it does not catch an exception thrown
    // by `report`, which would lead to a second dispatch.
    detectStoredSession(() => isCancelled).then(report, (error: unknown) => {
      AppLogger.error('[StoredSessionDetection] Failed', error)
      report({ type: 'STORED_SESSION_NO_MISMATCH' })
    })
    return () => {
      isCancelled = true
    }
  }, [dispatch, isWaiting, isLoggedIn])
}

async function detectStoredSession(isCancelled: () => boolean): Promise<AppAction> {
  const currentInstallTime = await readInstallTime()
  const [storedInstallTime, email, rolloutStatus] = await Promise.all([
    getStorageState(SecureStorageKeys.lastSeenInstallationTime),
    getStorageState(SecureStorageKeys.lastKnownUserEmail),
    readStoredSessionPromptRolloutStatus(),
  ])
  // `report` drops this value after a cancellation. Returning here keeps an interrupted check from
  // logging and from writing the time.
  if (isCancelled()) return { type: 'STORED_SESSION_NO_MISMATCH' }

  // A missing time is no mismatch. For example, a stored 2025-01-01 against a current 2026-05-01
  // is one, while null against the same date is not.
  const hasInstallMismatch = storedInstallTime !== null && storedInstallTime !== currentInstallTime
  AppLogger.log('[StoredSessionDetection] Check complete', {
    currentInstallTime,
    storedInstallTime,
    hasInstallMismatch,
    rolloutStatus,
  })
  // Only a missing time is filled in here. On a mismatch the old one stays, so the next start can
  // detect it again if the launch is not completed.
  if (!storedInstallTime) await rememberInstallTime(currentInstallTime)
  else if (hasInstallMismatch && rolloutStatus === 'enabled' && email) {
    return { type: 'STORED_SESSION_DETECTED', email }
  }
  return { type: 'STORED_SESSION_NO_MISMATCH' }
}
