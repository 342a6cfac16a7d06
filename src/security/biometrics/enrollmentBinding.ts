/*
 * Keeps two records of the biometric binding: a marker in the secure store, which takes the
 * phone's prompt to read, and a version in the user's storage, which does not. The version tells
 * whether a binding should exist, the marker whether it can still be read.
 * `classifyEnrollmentBinding` combines them: a recorded version without the right marker means
 * that the enrollment has changed. Clearing therefore removes both records, while invalidating
 * deletes the marker and writes the version.
 */
import { z } from 'zod'
import { AppLogger } from '@/observability/AppLogger'
import { secureStore } from '@/platform/secureStore'
import type { SecureStoreOptions } from '@/platform/secureStore.types'
import { createUserStorage } from '@/storage/createUserStorage'
import { SecureStorageKeys } from '@/storage/keyNames'
import { StorageDataError, StorageKeyNotFoundError } from '@/storage/storageErrors'
import { getBiometricPromptMessage } from './setBiometricPromptMessage'

export type EnrollmentBindingState = 'bound' | 'legacy_unbound' | 'enrollment_changed' | 'failed' | 'lockout'

const key = SecureStorageKeys.biometricEnrollmentBinding
/**
 * Compared literally with the stored marker, so a new value here would make existing bindings
 * count as changed.
 */
const enrollmentMarker = 'tillbook-enrollment-binding-1'
const version = 1

/** The OS ties an item stored with these options to the biometrics enrolled when it is written. */
export const biometricEnrollmentBindingSecureStoreOptions: SecureStoreOptions = {
  requireAuthentication: true,
  keychainService: key,
}

/**
 * A function, because the message is set at run time. A constant would keep the value from when
 * the module loaded.
 */
const withPrompt = (): SecureStoreOptions => ({
  ...biometricEnrollmentBindingSecureStoreOptions,
  authenticationPrompt: getBiometricPromptMessage(),
})

const versionStorage = createUserStorage('biometricEnrollmentBindingVersion', z.literal(version))

/** Shows the phone's prompt. */
export const readEnrollmentBindingMarker = () => secureStore.getItem(key, withPrompt())

/** Shows the phone's prompt. */
export const writeEnrollmentBindingMarker = () => secureStore.setItem(key, enrollmentMarker, withPrompt())

const deleteMarker = () => secureStore.deleteItem(key, biometricEnrollmentBindingSecureStoreOptions)

export const recordEnrollmentBindingVersion = () => versionStorage.update(version)

/** Whether biometrics were ever bound for this user on this phone. Shows no prompt. */
export async function getEnrollmentBindingVersionState(): Promise<EnrollmentBindingState> {
  try {
    await versionStorage.read()
    return 'bound'
  } catch (error) {
    if (error instanceof StorageKeyNotFoundError) return 'legacy_unbound'
    // A damaged record counts as changed, not as unbound, so it cannot pass for a user who never
    // had a binding.
    if (error instanceof StorageDataError) return 'enrollment_changed'
    AppLogger.warn('[BiometricEnrollmentBinding] Binding version read failed')
    return 'failed'
  }
}

export function classifyEnrollmentBinding(
  state: EnrollmentBindingState,
  marker: string | null,
): EnrollmentBindingState {
  // Only `bound` depends on the marker: with `null` it becomes `enrollment_changed`, while
  // `legacy_unbound` with `null` stays as it is.
  return state === 'bound' && marker !== enrollmentMarker ? 'enrollment_changed' : state
}

/** The next verification creates a new binding. */
export async function clearEnrollmentBinding(): Promise<void> {
  // Both removals run to their end even if one fails, so after the error below one record may
  // already be gone.
  const results = await Promise.allSettled([deleteMarker(), versionStorage.remove()])
  if (results.some(({ status }) => status === 'rejected')) {
    throw new Error('Failed to clear biometric enrollment binding')
  }
}

/** Makes the next verification fail with `enrollment_changed`. */
export async function invalidateEnrollmentBinding(): Promise<void> {
  // The marker goes first, and the version is written even if that deletion failed. A version
  // without a marker is exactly what classifies as `enrollment_changed`.
  const [deletion] = await Promise.allSettled([deleteMarker()])
  const [record] = await Promise.allSettled([recordEnrollmentBindingVersion()])
  if (deletion.status === 'rejected' || record.status === 'rejected') {
    throw new Error('Failed to invalidate biometric enrollment binding')
  }
}
