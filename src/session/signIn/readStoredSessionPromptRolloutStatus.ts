import { SecureStorageKeys } from '@/storage/keyNames'
import { getStorageState } from '@/storage/secureItems'

export async function readStoredSessionPromptRolloutStatus(): Promise<'enabled' | 'disabled'> {
  const status = await getStorageState(SecureStorageKeys.storedSessionPromptRolloutStatus)
  return status === 'enabled' ? 'enabled' : 'disabled'
}
