/*
 * Shows and resets the stored attribution state for debugging. The getters gather values from
 * several storages into one plain object. The resets write the first-launch values back one after
 * another, each through `attempt`, so a storage that fails is logged and the next is still reset.
 */
import { AppLogger } from '@/observability/AppLogger'
import { StorageDataError } from '@/storage/storageErrors'
import {
  appleAdsStorage,
  installIdStorage,
  loginTrackedStorage,
  skanFirstLaunchStorage,
} from './attributionStorages'
import { forgetInstallId } from './installId'

/**
 * Serves both as the default when nothing is stored and as the value written by a reset, so the
 * two cases read the same.
 */
const appleAdsAtFirstLaunch = { completed: false, pendingToken: null, pendingTimestamp: null }

export async function getAttributionDebugState() {
  const { sent } = await skanFirstLaunchStorage.read({ sent: false })
  return { installId: await readInstallId(), skanFirstLaunchSent: sent }
}

async function readInstallId(): Promise<string | null> {
  try {
    return await installIdStorage.read()
  } catch (error) {
    // A `StorageDataError` gives null without a warning; any other error is logged first and then
    // gives null too.
    if (!(error instanceof StorageDataError)) {
      AppLogger.warn('[Attribution] Failed to read install ID debug state', error)
    }
    return null
  }
}

export async function getAppleAdsDebugState() {
  const { completed, pendingToken } = await appleAdsStorage.read(appleAdsAtFirstLaunch)
  const { tracked } = await loginTrackedStorage.read({ tracked: false })
  // Reports only whether a token is waiting, not the token itself; null and undefined both give
  // false.
  return { completed, hasPendingToken: Boolean(pendingToken), loginTracked: tracked }
}

/**
 * Resolves even when the action fails, so callers cannot tell from it whether the reset worked.
 */
async function attempt(action: () => Promise<void>, failureMessage: string): Promise<void> {
  try {
    await action()
  } catch (error) {
    AppLogger.warn(failureMessage, error)
  }
}

export async function resetAttributionState(): Promise<void> {
  // Goes through the install id module, which hands the id out, instead of writing to the storage
  // from here.
  await attempt(forgetInstallId, '[Attribution] Failed to clear install ID state')
  await attempt(
    () => skanFirstLaunchStorage.update({ sent: false }),
    '[Attribution] Failed to reset SKAN first launch state',
  )
}

export async function resetAppleAdsState(): Promise<void> {
  await attempt(
    () => appleAdsStorage.update(appleAdsAtFirstLaunch),
    '[Attribution] Failed to reset Apple Ads state',
  )
  // The login flag is reset here and not in `resetAttributionState`, so a full reset needs both
  // functions.
  await attempt(
    () => loginTrackedStorage.update({ tracked: false }),
    '[Attribution] Failed to reset login tracked state',
  )
}
