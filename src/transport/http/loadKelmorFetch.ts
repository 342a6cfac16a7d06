import { getDebugSettings, initDebugSettingsFromStorage } from '@/session/access/debugSettings'
import { SecureStorageKeys } from '@/storage/keyNames'
import { getStorageState } from '@/storage/secureItems'
import type { KelmorFetch } from './KelmorFetch'
import { getKelmorFetch } from './getKelmorFetch'

/** For code that runs outside React, such as a background task. Supports only REST and never prompts the user. */
export async function loadKelmorFetch(merchantId?: string | null): Promise<KelmorFetch> {
  await initDebugSettingsFromStorage()
  const { testMode } = getDebugSettings()
  const sessionApiKey = await getStorageState(SecureStorageKeys.sessionAPIKey)
  const sessionId = await getStorageState(SecureStorageKeys.sessionID)
  return getKelmorFetch({ sessionApiKey, merchantId, testMode, sessionId })
}
