/*
 * Reads the stored rollout status and treats everything except the exact text 'enabled', a missing
 * entry included, as disabled.
 */
import { SecureStorageKeys } from '@/storage/keyNames'
import { getStorageState } from '@/storage/secureItems'
import type { RolloutStatus } from './writeStoredSessionPromptRolloutStatus'

export async function readStoredSessionPromptRolloutStatus(): Promise<RolloutStatus> {
  const status = await getStorageState(SecureStorageKeys.storedSessionPromptRolloutStatus)
  return status === 'enabled' ? 'enabled' : 'disabled'
}
