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
 * The HTTP client with the session's credentials of each request's moment. With a holder of the account's headers,
 * account and mode are read at each request, too, and the function stays the same when they change.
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

  // With a holder these are read at each request and must not change the function.
  const isFollowed = !accountHeadersRef
  const fixedApiKey = isFollowed ? storedApiKey : null
  const fixedSessionId = isFollowed ? storedSessionId : null
  const fixedMerchantId = isFollowed ? merchantId : null
  const fixedTestMode = isFollowed && testMode

  // A new function rebuilds the GraphQL client and tells screens that account, mode or credentials changed.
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
          // A late refusal of a session that was left says nothing of the new one.
          if (readApiKey() === sessionApiKey) latestReauth.current.startReauth(challenge)
        },
      })
      const answer = fetch(input, init)
      // Once is enough: what is sent again after the prompt must get through.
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

/** A sign-in or sign-out counts from the next request on, before any screen is drawn again. */
function readCredential(key: string, fallback: string | null): string | null {
  const current = getStorageStateSnapshot(key)
  return current === undefined ? fallback : current
}
