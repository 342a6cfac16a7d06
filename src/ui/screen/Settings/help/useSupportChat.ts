/*
 * Drives the support chat's page as a small state machine. The phase starts as `loading`, becomes
 * `settled` on a conversation-loaded message or a failure, and goes through `restarting` when the
 * user restarts. Page events arrive through the handlers in `pageProps`, and a timer covers a page
 * that stays silent. Refs hold what handlers must see at once, before another render, while state
 * holds what the screen shows. A changed `pageKey` asks for a fresh view, which happens on the
 * login retry and after a lost process.
 */
import { useFocusEffect } from 'expo-router'
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import { waitForModalToClose } from '@/navigation/modalClosingTime'
import { router } from '@/navigation/router'
import { useFlow } from '@/navigation/useFlow'
import { AppLogger } from '@/observability/AppLogger'
import type { WebPageError, WebPageHandle, WebPageLoad, WebPageMessage } from '@/platform/webPage.types'
import { getSafeUrlMetadata } from '@/transport/http/getSafeUrlMetadata'
import { isTrustedWebViewUrl } from '@/transport/http/isTrustedWebViewUrl'
import { SUPPORT_SITE_CONTACT_FALLBACK_URL, SupportUrls } from '@/transport/http/SupportUrls'
import { useCrateoReloadBurstDetector } from '@/transport/http/useCrateoReloadBurstDetector'
import { useWebViewCookies } from '@/transport/http/useWebViewCookies'
import { useOpenPageLink } from './useOpenPageLink'

const waitMs = { loading: 15_000, restarting: 10_000 }

const chatUrl = SupportUrls.universalHelp
const loginUrl = SupportUrls.universalHelpLogin(chatUrl)
/**
 * Both origins are needed, as either URL can be the first one opened.
 */
const trustedOrigins = [loginUrl, chatUrl].map((url) => new URL(url).origin)

/** Ignores the query: the login page's contains the chat's URL. */
function classifyPage(url: string): 'chat' | 'login' | 'other' {
  // `new URL` throws on text it cannot parse, so such a URL is sorted out first.
  if (!URL.canParse(url)) return 'other'
  const { origin, pathname } = new URL(url)
  // One trailing slash is dropped, so the chat's URL followed by `/?a=1` still counts as the chat.
  if (origin + pathname.replace(/\/$/, '') === chatUrl) return 'chat'
  return pathname.includes('/login') ? 'login' : 'other'
}

/**
 * The cast checks nothing at run time. The optional chaining covers JSON such as `null` or `{}`,
 * which yields false without an error being logged.
 */
function isConversationLoaded(text: string): boolean {
  try {
    return (
      (JSON.parse(text) as { payload?: { type?: unknown } } | null)?.payload?.type === 'conversation-loaded'
    )
  } catch {
    AppLogger.error('Failed to parse universalHelpMessage')
    return false
  }
}

/** Loads the chat, tries once more through the support site's login, and otherwise leaves for the contact page. */
export function useSupportChat() {
  const { track } = useAnalytics()
  const flow = useFlow()
  const { cookies, isLoading: areCookiesLoading, hasSession } = useWebViewCookies()
  const detectReloadBurst = useCrateoReloadBurstDetector('get_help')
  const openLink = useOpenPageLink('[Get Help]')
  // `settled` means that nothing is awaited any more, whether the chat has loaded, has failed or
  // did not answer a restart.
  const [phase, setPhase] = useState<'loading' | 'restarting' | 'settled'>('loading')
  const [hasFailed, setHasFailed] = useState(false)
  const [isRetry, setIsRetry] = useState(false)
  const [lostViews, setLostViews] = useState(0)
  const [loadedPage, setLoadedPage] = useState<ReturnType<typeof classifyPage>>()
  const page = useRef<WebPageHandle>(null)
  const startedAt = useRef(0)
  const hasSeenChat = useRef(false)
  const hasGivenUp = useRef(false)
  const reportedSession = useRef<boolean>(undefined)

  // The first failure wins. The guard is a ref because two events can arrive before a render, when
  // both would still read `hasFailed` as false. Settling the phase stops the timer, and
  // `hasFailed` starts the focus effect below.
  const fallBack = (failure: Record<string, string | number>) => {
    if (hasGivenUp.current) return
    hasGivenUp.current = true
    void track('universal_help.react_native.failed', failure)
    setPhase('settled')
    setHasFailed(true)
  }
  // Waits until the chat is in view: an article, a payment or a half-typed password may lie on top when it fails.
  useFocusEffect(
    useCallback(() => {
      if (!hasFailed) return undefined
      // The promise cannot be cancelled, so losing focus sets this flag instead. When the screen
      // is focused again the effect runs anew and makes another attempt.
      let isLeft = false
      const params = { url: SUPPORT_SITE_CONTACT_FALLBACK_URL }
      void waitForModalToClose().then(() => {
        if (!isLeft) flow.openStep({ pathname: '/settings/inAppBrowser', params }, { replace: true })
      })
      return () => void (isLeft = true)
    }, [hasFailed, flow]),
  )

  useEffect(() => {
    startedAt.current = Date.now()
  }, [])

  const reportOpening = useEffectEvent(() => {
    AppLogger.log(`[Get Help] Support session cookie exists: ${hasSession}`)
    AppLogger.log(
      hasSession
        ? '[Get Help] Valid support session found, loading widget directly'
        : '[Get Help] No support session, redirecting through login',
    )
    void track('universal_help.react_native.opened', { has_session: hasSession })
  })
  useEffect(() => {
    // The ref starts undefined, so the first known value is reported, and later only a change of
    // `hasSession` is.
    if (areCookiesLoading || reportedSession.current === hasSession) return
    reportedSession.current = hasSession
    reportOpening()
  }, [areCookiesLoading, hasSession])

  // An effect event reads the current phase and state when the timer fires, without being a
  // dependency that would restart the timer. A restart that times out keeps the chat; only a first
  // load falls back.
  const handleTimeout = useEffectEvent(() => {
    if (phase === 'restarting') {
      AppLogger.warn('[Get Help] Restart timed out')
      return setPhase('settled')
    }
    AppLogger.warn('[Get Help] Widget timed out waiting for conversation-loaded message after 15s')
    fallBack({
      error_type: 'timeout',
      error_description: 'Widget failed to send conversation-loaded message after 15s',
    })
  })
  // Counted from the load of the chat's page, which may itself take long. Any other page that stays has the same limit.
  useEffect(() => {
    // With the login page loaded at 0 s and the chat's at 10 s, the change of `loadedPage` clears
    // the first timer and moves the deadline from 15 s to 25 s.
    if (phase === 'settled' || (phase === 'loading' && !loadedPage)) return
    const timer = setTimeout(handleTimeout, waitMs[phase])
    return () => clearTimeout(timer)
  }, [loadedPage, phase, isRetry, lostViews])

  const onLoad = ({ url }: WebPageLoad) => {
    detectReloadBurst({ url })
    const kind = classifyPage(url)
    if (kind === 'chat') hasSeenChat.current = true
    // An `other` page is kept only if nothing was loaded before. Redirects between login and chat
    // therefore do not extend the limit, yet a page that is neither still starts it.
    setLoadedPage((earlier) => (kind === 'other' ? (earlier ?? kind) : kind))
    // Leaving means reaching another page after the chat was seen and before its conversation
    // loaded.
    if (kind !== 'other' || !hasSeenChat.current || phase !== 'loading') return

    AppLogger.warn('[Get Help] Widget redirected away from the support flow', getSafeUrlMetadata(url))
    if (isRetry) {
      AppLogger.error(
        '[Get Help] Retry with login failed, routing to fallback support',
        getSafeUrlMetadata(url),
      )
      return fallBack({ error_type: 'webview_error', error_description: 'retry_redirected' })
    }
    AppLogger.log('[Get Help] Session invalid, automatically retrying with login flow')
    // The retry starts from a clean state: the login's redirects must not count as leaving, and
    // the limit waits for the new view's first page.
    hasSeenChat.current = false
    startedAt.current = Date.now()
    setLoadedPage(undefined)
    setIsRetry(true)
  }

  // A load error goes straight to the contact page, without the retry through the login.
  const onError = ({ code, url }: WebPageError) => {
    AppLogger.error('[Get Help] WebView load failed', { code, ...getSafeUrlMetadata(url) })
    fallBack({ error_type: 'webview_error', error_code: code, error_description: 'load_failed' })
    return true
  }

  // `isRetry` is kept, so a view lost during the retry opens at the login again and does not earn
  // another retry.
  const onProcessGone = () => {
    AppLogger.warn('[Get Help] WebView process gone, loading afresh')
    startedAt.current = Date.now()
    hasSeenChat.current = false
    setLoadedPage(undefined)
    setPhase('loading')
    setLostViews((count) => count + 1)
  }

  const onMessage = ({ name, message }: WebPageMessage) => {
    switch (name) {
      case 'universalHelpMessage.v1':
        if (!isConversationLoaded(message)) return
        // This also ends a restart. `startedAt` was reset there, so the reported time then covers
        // the restart alone.
        setPhase('settled')
        return void track('universal_help.react_native.loaded', {
          load_time_ms: Date.now() - startedAt.current,
          had_session: hasSession,
          load_type: isRetry ? 'retry' : 'direct',
        })
      case 'requestClose.v1':
        return router.back()
      case 'manuallyHandleNavigation':
        if (!isTrustedWebViewUrl(message)) return openLink(message)
        return router.push({ pathname: '/settings/inAppBrowser', params: { url: message } })
      default:
        AppLogger.log(`[Get Help] Unhandled event: ${name}`)
    }
  }

  // The page's handle is checked before the phase changes, so without a page the chat stays
  // settled and shows no spinner.
  const restart = () => {
    if (phase !== 'settled') return
    void track('universal_help.react_native.restart_clicked')
    if (!page.current) return AppLogger.error('[Get Help] Cannot restart: webviewRef is null')
    startedAt.current = Date.now()
    setPhase('restarting')
    page.current.post('__ASSISTANT_MOBILE_BRIDGE', { type: 'restart-conversation' })
  }

  // The retry uses the login even when a session cookie exists, because the chat has just
  // redirected away despite it.
  const url = isRetry || !hasSession ? loginUrl : chatUrl
  // `isLoading` stays true after a failure although the phase is settled, so the failed page is
  // not presented as ready before the contact page replaces it.
  return {
    isLoading: phase !== 'settled' || hasFailed,
    restart,
    pageKey: `${isRetry ? 'retry-with-login' : 'initial'}-${lostViews}`,
    /** Undefined until the cookies are there: without them the chat would load signed out. */
    pageProps: areCookiesLoading
      ? undefined
      : { ref: page, url, cookies, trustedOrigins, onLoad, onError, onProcessGone, onMessage },
  }
}
