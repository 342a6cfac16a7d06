import { initAccountPreferences } from '@/charts/preferences/initAccountPreferences'
import { AppLogger } from '@/observability/AppLogger'
import { surveys } from '@/platform/surveys'
import { todayWidget } from '@/platform/todayWidget'
import { clearEnrollmentBinding, invalidateEnrollmentBinding } from '@/security/biometrics/enrollmentBinding'
import { forgetAppLock } from '@/security/reauth/appLock'
import { initDevicePreferences } from '@/security/reauth/initDevicePreferences'
import { clearReauthPasswordForLogin } from '@/security/reauth/reauthPassword'
import { clearAllUserStorages } from '@/storage/createUserStorage'
import { SecureStorageKeys } from '@/storage/keyNames'
import { endCarryOver } from '@/storage/migration/carryOverEnd'
import { deletePreviousCredentials } from '@/storage/migration/previousCredentials'
import { deleteStorageItem } from '@/storage/secureItems'
import { updateStorageState } from '@/storage/useStorageState'
import { loadBalancesTitleCache } from '../balancesTitle/loadBalancesTitleCache'

const { sessionAPIKey, sessionID, authToken } = SecureStorageKeys
// The saved password and the enrollment marker are deleted through their own modules, which keep the order.
const deletedDirectly = [
  sessionAPIKey,
  sessionID,
  authToken,
  SecureStorageKeys.requestSignKey,
  SecureStorageKeys.lastKnownUserEmail,
  SecureStorageKeys.storedSessionPromptRolloutStatus,
  SecureStorageKeys.lastSeenInstallationTime,
]

/** Removes all of the signed-in user's data from this phone. Continues after any failure. */
export async function clearCredentials(): Promise<void> {
  const failures: unknown[] = []
  const attempt = async (step: () => unknown) => {
    try {
      await step()
    } catch (error) {
      failures.push(error)
    }
  }

  await Promise.all([
    endCarryOver('sign_out'),
    attempt(deletePreviousCredentials),
    ...deletedDirectly.map((key) => attempt(() => deleteStorageItem(key))),
    attempt(clearReauthPasswordForLogin),
    attempt(clearEnrollmentBinding),
  ])
  const isEnrollmentInDoubt = failures.length > 0

  await attempt(clearAllUserStorages)
  // After the session: if the app ends in between, the next installation still knows that it was locked.
  await forgetAppLock()
  // With their records gone, the widgets replace the user's figures by a request to set them up.
  await attempt(() => todayWidget.triggerUpdateAllWidgets())
  // A third-party service, so it is not awaited.
  void attempt(() => surveys.logout())
  await attempt(() => initAccountPreferences(null))
  await attempt(() => loadBalancesTitleCache(null))
  await attempt(() => initDevicePreferences())
  if (isEnrollmentInDoubt) await attempt(invalidateEnrollmentBinding)

  if (failures.length === 0) AppLogger.log('User data cleared on logout')
  else AppLogger.error('Failed to clear user data during sign out:', failures[0])
  // Null, not undefined: undefined means that the value is still loading, and the app would wait for it.
  for (const key of deletedDirectly) updateStorageState(key, null)
}
