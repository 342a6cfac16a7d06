import { AppLogger } from '@/observability/AppLogger'
import { installation } from '@/platform/installation'
import { biometricAuthStorage } from '@/storage/devicePreferences'
import { SecureStorageKeys } from '@/storage/keyNames'
import { getStorageState, setStorageItemAsync } from '@/storage/secureItems'

const copyKey = SecureStorageKeys.appLockInstallationTime

/**
 * While the lock is on, the secure store keeps a copy: the time of this installation. An iPhone keeps the copy when the
 * app is deleted, but not the setting. The copy may outlast the lock, never the other way round.
 */
export async function storeAppLock(isOn: boolean): Promise<void> {
  if (isOn) await copyAppLock()
  await biometricAuthStorage.update(isOn)
  if (!isOn) await forgetAppLock()
}

/** Android deletes a damaged database and the setting with it, but neither the session nor the copy. Never rejects. */
export async function readAppLock(): Promise<boolean> {
  const setting = await biometricAuthStorage.read(null)
  if (setting !== null) return setting
  return (await getStorageState(copyKey).catch(() => null)) !== null
}

/** Never rejects: the next start copies what is missing. */
export async function copyAppLock(): Promise<void> {
  try {
    await setStorageItemAsync(copyKey, (await installation.getTime()).toISOString())
  } catch (error) {
    AppLogger.error('[DevicePreferences] Failed to copy the app lock', error)
  }
}

export const forgetAppLock = () => setStorageItemAsync(copyKey, null)
