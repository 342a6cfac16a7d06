import { type RefObject, useEffect, useMemo } from 'react'
import { getDebugSettings, useDebugSettings } from '@/session/access/debugSettings'
import { SecureStorageKeys } from '@/storage/keyNames'
import { getStorageStateSnapshot, useStorageState } from '@/storage/useStorageState'
import type { AccountHeaders } from './AccountHeadersProvider'
import { CookieNames } from './CookieNames'
import type { KelmorFetch } from './KelmorFetch'
import { isGatewayAddress } from './fetchFromGateway'
import { getKelmorFetch } from './getKelmorFetch'
import { hydrateMachineIdentifierCache } from './machineIdentifiers'
import { useLatestReauth } from './useLatestReauth'
import { clearV2SessionExpiryTest, isV2SessionExpiryTestArmed } from './v2SessionExpiryTest'

/**
 * The HTTP client, which reads the session's credentials at each request. Given `accountHeadersRef`, it also reads the
 * account and mode at each request, and the function stays stable when they change.
 */
export function useKelmorFetch(
  testMode?: boolean,
  merchantId?: string | null,
  accountHeadersRef?: RefObject<AccountHeaders>,
  { callerOwnsReauth = false }: { callerOwnsReauth?: boolean } = {},
): KelmorFetch {
  const [[, storedApiKey]] = useStorageState(SecureStorageKeys.sessionAPIKey)
  const [[, storedSessionId]] = useStorageState(SecureStorageKeys.sessionID)
  const { randomlyFailRequests } = useDebugSettings()

  const latestReauth = useLatestReauth()

  useEffect(() => {
    void hydrateMachineIdentifierCache()
  }, [])

  // With `accountHeadersRef` these are read at each request and must not recreate the function.
  const isFollowed = !accountHeadersRef
  const fixedApiKey = isFollowed ? storedApiKey : null
  const fixedSessionId = isFollowed ? storedSessionId : null
  const fixedMerchantId = isFollowed ? merchantId : null
  const fixedTestMode = isFollowed && testMode

  // A new function recreates the GraphQL client and signals to screens that account, mode or credentials changed.
  return useMemo<KelmorFetch>(
    () => (input, init) => {
      const readApiKey = () => readCredential(SecureStorageKeys.sessionAPIKey, fixedApiKey)
      const sessionApiKey = readApiKey()
      const sessionId = readCredential(SecureStorageKeys.sessionID, fixedSessionId)
      const isExpiryTested = isV2SessionExpiryTestArmed()
      const cookieValue = isExpiryTested ? '<expired>' : sessionId
      const fetch = getKelmorFetch({
        sessionApiKey,
        sessionId,
        sessionCookie: cookieValue ? `${CookieNames.session}=${cookieValue}` : undefined,
        merchantId: accountHeadersRef ? accountHeadersRef.current.merchantId : fixedMerchantId,
        testMode: accountHeadersRef ? getDebugSettings().testMode : fixedTestMode,
        randomlyFailRequests,
        callerOwnsReauth,
        onUnauthorized: (_input, challenge) => {
          // Ignore a late 401 for a session that has since been replaced.
          if (readApiKey() === sessionApiKey) latestReauth.current.startReauth(challenge)
        },
      })
      const answer = fetch(input, init)
      // Disarm after one gateway request, so that the retry after the prompt succeeds.
      const endsTest = isExpiryTested && isGatewayAddress(String(input))
      return endsTest ? answer.finally(clearV2SessionExpiryTest) : answer
    },
    [
      latestReauth,
      accountHeadersRef,
      fixedApiKey,
      fixedSessionId,
      fixedMerchantId,
      fixedTestMode,
      randomlyFailRequests,
      callerOwnsReauth,
    ],
  )
}

/** Reads the live value, so that a sign-in or sign-out applies to the next request, even before a re-render. */
function readCredential(key: string, fallback: string | null): string | null {
  const current = getStorageStateSnapshot(key)
  return current === undefined ? fallback : current
}
