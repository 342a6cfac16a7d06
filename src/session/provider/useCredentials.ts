import { useMemo } from 'react'
import { SecureStorageKeys } from '@/storage/keyNames'
import { endCarryOver } from '@/storage/migration/carryOverEnd'
import { useStorageState } from '@/storage/useStorageState'
import type { SessionIdState } from '../loader/sessionErrors'
import { clearCredentials } from './clearCredentials'

/** The session's stored credentials: API key, session id and auth token. */
export function useCredentials() {
  const [[isLoadingKey, sessionApiKey], setKey] = useStorageState(SecureStorageKeys.sessionAPIKey)
  const [[isLoadingId, sessionId], setId] = useStorageState(SecureStorageKeys.sessionID)
  const [[isLoadingAuthToken], setAuthToken] = useStorageState(SecureStorageKeys.authToken)
  const isLoadingCredentials = isLoadingKey || isLoadingId || isLoadingAuthToken
  const sessionIdState: SessionIdState =
    sessionId === null ? 'absent' : sessionId === '' ? 'empty' : 'present'

  // Memoized because the session's actions depend on these.
  return useMemo(
    () => ({
      sessionApiKey,
      sessionId,
      sessionIdState,
      isLoadingCredentials,
      isLoggedIn: !isLoadingCredentials && Boolean(sessionApiKey),
      setCredentials: (apiKey: string, id: string, authToken?: string) => {
        void endCarryOver('sign_in')
        setId(id)
        setAuthToken(authToken ?? null)
        // Last: if the app ends between these writes, a key alone would count as signed in, with no cookie for V2 requests.
        setKey(apiKey)
      },
      clearCredentials,
    }),
    [sessionApiKey, sessionId, sessionIdState, isLoadingCredentials, setKey, setAuthToken, setId],
  )
}
