import { SecureStorageKeys } from '@/storage/keyNames'
import { getStorageState, setStorageItemAsync } from '@/storage/secureItems'

export const STORED_SESSION_PROMPT_ROLLOUT_FLAG = 'ivro_mobile_recovered_session_prompt_enabled'

export type RolloutStatus = 'enabled' | 'disabled'

/** Stored for the next launch, which needs it before the session and its flags have loaded. */
export const writeStoredSessionPromptRolloutStatus = (status: RolloutStatus): Promise<void> =>
  setStorageItemAsync(SecureStorageKeys.storedSessionPromptRolloutStatus, status)

export async function readStoredSessionPromptRolloutStatus(): Promise<RolloutStatus> {
  const status = await getStorageState(SecureStorageKeys.storedSessionPromptRolloutStatus)
  return status === 'enabled' ? 'enabled' : 'disabled'
}
