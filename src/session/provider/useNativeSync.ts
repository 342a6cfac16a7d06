/*
 * Mirrors the session into native and third-party services through three effects, each rerun only
 * when its own inputs change. The login mark links them to the actions: a sign-in sets it through
 * the returned functions, and the next session to arrive uses it up.
 */
import { useEffect, useRef, useState } from 'react'
import { trackLoginAttribution } from '@/analytics/attribution'
import { trackAnalyticsEvent } from '@/analytics/trackAnalyticsEvent'
import { AppLogger } from '@/observability/AppLogger'
import { keyPrefixes } from '@/platform/buildSettings'
import { setContext, setTag, setUser } from '@/platform/errorReporting'
import { paymentsSdk } from '@/platform/paymentsSdk'
import { surveys } from '@/platform/surveys'
import type { SessionInfo } from '../records/SessionInfo'

type Options = {
  sessionInfo: SessionInfo | null
  sessionApiKey: string | null
  testMode: boolean
  activeMerchantId: string | null | undefined
}

export function keyTypeOf(key: string | null | undefined): 'pk' | 'uk' | 'other' {
  if (key?.startsWith(keyPrefixes.pk)) return 'pk'
  return key?.startsWith(keyPrefixes.uk) ? 'uk' : 'other'
}

/** Passes the session to the payments SDK, error reports and surveys. `SignedInAnalyticsEffects` tags the look. */
export function useNativeSync({ sessionInfo, sessionApiKey, testMode, activeMerchantId }: Options) {
  // A ref, because the mark is set before the new session has loaded and must last until then
  // without causing a render.
  const isNewLogin = useRef(false)
  const [marks] = useState(() => ({
    markForLoginAttribution: () => void (isNewLogin.current = true),
    clearLoginAttribution: () => void (isNewLogin.current = false),
  }))
  const accountToken = sessionInfo?.account.token

  useEffect(() => {
    // Both values are needed: after a sign-in, the key is there before the account token.
    if (!sessionApiKey || !accountToken) return
    paymentsSdk.setLivemode?.(!testMode)
    setTag('testMode', String(testMode))
    paymentsSdk.initZorvak({
      publishableKey: sessionApiKey,
      zorvakAccountId: accountToken,
      urlScheme: 'zorvak',
    })
    void trackAnalyticsEvent('session.native_sdk_reinitialized', {
      key_type: keyTypeOf(sessionApiKey),
      source: 'session_sync',
    })
  }, [accountToken, sessionApiKey, testMode])

  useEffect(() => {
    if (!sessionInfo) return
    setUser({ id: sessionInfo.user.token })
    setTag('merchant_id', activeMerchantId ?? undefined)
    // Without an active merchant, the context falls back to the session's account token, while the
    // tag above becomes undefined.
    setContext('account', { id: activeMerchantId ?? sessionInfo.account.token })
  }, [activeMerchantId, sessionInfo])

  useEffect(() => {
    if (!sessionInfo) return
    const { user, account } = sessionInfo
    surveys.identify(user.token, account.token)
    if (!isNewLogin.current) return
    // Cleared before the call, so that a refresh that replaces `sessionInfo` does not track the
    // same login twice. A failed call is therefore not repeated.
    isNewLogin.current = false
    trackLoginAttribution(user.token, account.token).catch((error: unknown) =>
      AppLogger.warn('[Attribution] Login tracking failed', error),
    )
  }, [sessionInfo])

  return marks
}
