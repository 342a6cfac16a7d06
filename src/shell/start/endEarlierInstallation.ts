import { installation } from '@/platform/installation'
import { clearEnrollmentBinding } from '@/security/biometrics/enrollmentBinding'
import { copyAppLock } from '@/security/reauth/appLock'
import { clearReauthPassword } from '@/security/reauth/reauthPassword'
import { clearCredentials } from '@/session/provider/clearCredentials'
import { biometricAuthStorage } from '@/storage/devicePreferences'
import { SecureStorageKeys } from '@/storage/keyNames'
import { getStorageState } from '@/storage/secureItems'

/**
 * An iPhone keeps the secure store when the app is deleted, but not the settings that protect it. A new installation
 * would open a locked session without its lock, and release the saved password to any face that is added now.
 */
export async function endEarlierInstallation(): Promise<void> {
  const time = (await installation.getTime()).toISOString()
  const [isLocked, lockedSince, lastSeen] = await Promise.all([
    biometricAuthStorage.read(false),
    getStorageState(SecureStorageKeys.appLockInstallationTime),
    getStorageState(SecureStorageKeys.lastSeenInstallationTime),
  ])
  if (isLocked) {
    // The settings are still there. The copy is missing after an update, and outdated in a restored backup.
    if (lockedSince !== time) await copyAppLock()
    return
  }
  const installedAt = lockedSince || lastSeen
  if (!installedAt || installedAt === time) return
  if (lockedSince) await clearCredentials()
  else await Promise.all([clearReauthPassword(), clearEnrollmentBinding()])
}
