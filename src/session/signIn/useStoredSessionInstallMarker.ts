/*
 * Loads the installation state once the credentials have loaded, and lets the caller mark this
 * installation as seen. The marker goes to secure storage, while the flags for a written marker
 * and a resolved launch live only in this hook's state. Writing the marker leaves installState as
 * it was, so a mismatch found at launch stays visible until the next check.
 */
import { useEffect, useState } from 'react'
import { AppLogger } from '@/observability/AppLogger'
import { useSessionLoading } from '../records/useSession'
import {
  checkInstallationTime,
  type StoredSessionInstallState,
  writeInstallMarker,
} from './checkInstallationTime'

const unchecked: StoredSessionInstallState = {
  checked: false,
  currentInstallTime: null,
  storedEmail: null,
  hasInstallMismatch: false,
  rolloutStatus: 'disabled',
}

/** Remembers for which installation of the app the stored session was last used. */
export function useStoredSessionInstallMarker() {
  const { isLoadingCredentials } = useSessionLoading()
  const [installState, setInstallState] = useState(unchecked)
  const [isMarkerWritten, setIsMarkerWritten] = useState(false)
  const [isWritingMarker, setIsWritingMarker] = useState(false)
  const [isLaunchResolved, setIsLaunchResolved] = useState(false)

  useEffect(() => {
    // The effect runs again when loading ends, so the check starts only then.
    if (isLoadingCredentials) return
    let isLatest = true
    checkInstallationTime().then(
      (found) => isLatest && setInstallState(found),
      (error: unknown) =>
        AppLogger.error('[StoredSessionPrompt] Unexpected installation time check failure', error),
    )
    // A check that finishes after unmounting or after a newer run must not overwrite the state.
    return () => {
      isLatest = false
    }
  }, [isLoadingCredentials])

  const writeMarker = async (seenInstallTime: string, resolveCurrentLaunch: boolean) => {
    const fields = { seenInstallTime, resolveCurrentLaunch }
    setIsWritingMarker(true)
    AppLogger.log('[StoredSessionPrompt] Writing install marker', fields)
    try {
      const persistedInstallTime = await writeInstallMarker(seenInstallTime)
      AppLogger.log('[StoredSessionPrompt] Install marker after write', { ...fields, persistedInstallTime })
      // Reached only if the write succeeded. After a failure the flag stays false, so a later
      // markInstallSeen tries again.
      setIsMarkerWritten(true)
    } catch (error) {
      AppLogger.error('[StoredSessionPrompt] Failed to persist installation time', error)
    }
    setIsWritingMarker(false)
  }

  const markInstallSeen = async ({ resolveCurrentLaunch }: { resolveCurrentLaunch: boolean }) => {
    const { currentInstallTime } = installState
    // Once the marker is written, further calls skip the write. Without an installation time, as
    // after a failed check, there is nothing to store.
    if (!isMarkerWritten && currentInstallTime) await writeMarker(currentInstallTime, resolveCurrentLaunch)
    else if (!isMarkerWritten) {
      AppLogger.log(
        '[StoredSessionPrompt] Skipping install marker update because there is no current installation time',
      )
    }
    // This runs whether or not a marker was written, so a storage failure does not keep the launch
    // unresolved.
    if (resolveCurrentLaunch) setIsLaunchResolved(true)
  }

  return { installState, markInstallSeen, isMarkerWritten, isWritingMarker, isLaunchResolved }
}
