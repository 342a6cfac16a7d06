/*
 * Decides whether the stored session predates the current installation by comparing the
 * installation time with a marker in secure storage. The check also collects the stored e-mail and
 * the rollout status, so that callers get one complete result. A missing marker is written in
 * passing, while an outdated one stays until writeInstallMarker is called.
 */
import { AppLogger } from '@/observability/AppLogger'
import { installation } from '@/platform/installation'
import { SecureStorageKeys } from '@/storage/keyNames'
import { getStorageState, setStorageItemAsync } from '@/storage/secureItems'
import { readStoredSessionPromptRolloutStatus, type RolloutStatus } from './storedSessionPromptRollout'

export type StoredSessionInstallState = {
  checked: boolean
  /**
   * An ISO string in UTC, or null if the check failed.
   */
  currentInstallTime: string | null
  storedEmail: string | null
  hasInstallMismatch: boolean
  rolloutStatus: RolloutStatus
}

const { lastSeenInstallationTime, lastKnownUserEmail } = SecureStorageKeys

/** Checks whether the stored session comes from an earlier installation. Any failure counts as no mismatch. */
export async function checkInstallationTime(): Promise<StoredSessionInstallState> {
  try {
    const currentInstallTime = (await installation.getTime()).toISOString()
    const [storedInstallTime, storedEmail, rolloutStatus] = await Promise.all([
      getStorageState(lastSeenInstallationTime),
      getStorageState(lastKnownUserEmail),
      readStoredSessionPromptRolloutStatus(),
    ])
    // With a marker of 2020-01-01T00:00:00.000Z and an installation time of
    // 2026-05-01T08:00:00.000Z this is true. Without a marker it is false, as there is nothing to
    // compare.
    const hasInstallMismatch = storedInstallTime !== null && storedInstallTime !== currentInstallTime
    AppLogger.log('[StoredSessionPrompt] Installation state loaded', {
      currentInstallTime,
      storedInstallTime,
      hasStoredEmail: storedEmail !== null,
      rolloutStatus,
      hasInstallMismatch,
    })
    // The result does not wait for this write, and seedMarker catches its own errors, so no
    // rejection goes unhandled.
    if (storedInstallTime === null) void seedMarker(currentInstallTime)
    return { checked: true, currentInstallTime, storedEmail, hasInstallMismatch, rolloutStatus }
  } catch (error) {
    AppLogger.error('[StoredSessionPrompt] Failed to check installation time', error)
    // The state counts as checked even after a failure, so that callers waiting for the check can
    // go on.
    return {
      checked: true,
      currentInstallTime: null,
      storedEmail: null,
      hasInstallMismatch: false,
      rolloutStatus: 'disabled',
    }
  }
}

/** Writes the marker and returns the value read back from the store. */
export async function writeInstallMarker(time: string): Promise<string | null> {
  await setStorageItemAsync(lastSeenInstallationTime, time)
  return getStorageState(lastSeenInstallationTime)
}

async function seedMarker(currentInstallTime: string): Promise<void> {
  try {
    const persistedInstallTime = await writeInstallMarker(currentInstallTime)
    AppLogger.log('[StoredSessionPrompt] Seeded install marker', { currentInstallTime, persistedInstallTime })
  } catch (error) {
    AppLogger.error('[StoredSessionPrompt] Failed to seed installation time', error)
  }
}
