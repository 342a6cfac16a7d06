/*
 * Connects a ChallengeVisit to the actual web view. Props and local state are handed to the visit
 * as callbacks, while effects tell it about cookies, links and app state, and the page's events go
 * to its receive methods. The page is mounted once the cookies are loaded, and a spinner lies over
 * it until the visit lifts the cover. A retry changes the page's key, which mounts a new web view.
 */
import { useEffect, useInsertionEffect, useRef, useState } from 'react'
import { AppState, StyleSheet, View } from 'react-native'
import { Surface } from '@/design-system/classic/Surface'
import showToast from '@/design-system/toast/showToast'
import { WebPage } from '@/platform/webPage'
import type { WebPageHandle } from '@/platform/webPage.types'
import { useCrateoReloadBurstDetector } from '@/transport/http/useCrateoReloadBurstDetector'
import { useWebViewCookies } from '@/transport/http/useWebViewCookies'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { useIntl } from '@wisp/intl'
import { acfMessages } from './acfMessages'
import { ACF_EMAIL_LINK_FRAME_WAIT_EVENT, ACF_EVENTS } from './challengeBridge'
import { type ChallengeHost, ChallengeVisit, type ChallengeVisitNeeds } from './ChallengeVisit'

export type SecureReauthWebViewProps = ChallengeHost & {
  /**
   * Must be absolute, because its origin is derived with `new URL`.
   */
  url: string
  cookieDomain: string
  /** A link from a verification e-mail, to be forwarded to the page. */
  emailLinkUrl: string | null
  testID?: string
}

/** The web view for a step-up challenge. Accepts messages only from the challenge's own origin. */
export function SecureReauthWebView({
  url,
  cookieDomain,
  emailLinkUrl,
  testID = 'acf-webview',
  ...host
}: SecureReauthWebViewProps) {
  const intl = useIntl()
  const { cookies, isLoading } = useWebViewCookies()
  const view = useRef<WebPageHandle>(null)
  const [isCovered, setIsCovered] = useState(true)
  const [loadNumber, setLoadNumber] = useState(0)
  const reportReload = useCrateoReloadBurstDetector('reauth_acf')
  const visit = useVisit({
    ...host,
    // The ref is null until the page is mounted, and a post is dropped then.
    post: (name, payload) => view.current?.post(name, payload),
    showError: (text) => showToast('error', intl.formatMessage(acfMessages[text])),
    onCover: setIsCovered,
    // The number is the page's key, so raising it discards the old web view and loads the URL from
    // scratch.
    loadAfresh: () => setLoadNumber((number) => number + 1),
  })

  useEffect(() => visit.begin(!isLoading), [visit, url, isLoading])
  // Depends on loadNumber so that a remounted page gets the link again, as the visit forgets a
  // link once it is posted.
  useEffect(() => {
    if (!isLoading) visit.deliverEmailLink(emailLinkUrl)
  }, [visit, emailLinkUrl, loadNumber, isLoading])
  useEffect(() => {
    // The listener reports changes only, so the current state has to be read once at the start.
    visit.setActive(AppState.currentState === 'active')
    const subscription = AppState.addEventListener('change', (state) => visit.setActive(state === 'active'))
    return () => subscription.remove()
  }, [visit])

  if (isLoading) return <Spinner testID={`${testID}-loading`} />
  return (
    <View style={styles.fill}>
      <WebPage
        key={loadNumber}
        ref={view}
        url={url}
        title={intl.formatMessage(acfMessages.pageTitle)}
        cookies={cookies}
        cookieDomain={cookieDomain}
        trustedOrigins={[new URL(url).origin]}
        onLoad={(load) => {
          reportReload(load)
          // The page has navigated elsewhere, so drop any pending link.
          if (load.url !== url) visit.deliverEmailLink(null)
          visit.receiveLoad(load)
        }}
        onMessage={(message) => {
          // Drops names outside the subscribed list before the visit can report them as
          // unexpected.
          if (subscribedEvents.includes(message.name)) visit.receiveMessage(message)
        }}
        onError={visit.receiveError}
        onProcessGone={visit.receiveProcessGone}
        style={styles.fill}
        testID={testID}
      />
      {isCovered && <Spinner testID={`${testID}-page-loading`} />}
    </View>
  )
}

/**
 * Keeps one visit for the component's lifetime, so its retry count and tracked names survive
 * re-renders. The insertion effect has no dependencies and runs before the effects above, so they
 * find the callbacks of the current render.
 */
function useVisit(needs: ChallengeVisitNeeds): ChallengeVisit {
  const [visit] = useState(() => new ChallengeVisit(needs))
  useInsertionEffect(() => visit.connect(needs))
  return visit
}

/**
 * Fills its parent absolutely, so the page beneath stays mounted and goes on loading while it is
 * hidden.
 */
function Spinner({ testID }: { testID: string }) {
  return (
    <Surface testID={testID} style={styles.spinner}>
      <LumoSpinner size="large" />
    </Surface>
  )
}

const subscribedEvents = [...ACF_EVENTS, ACF_EMAIL_LINK_FRAME_WAIT_EVENT]

const styles = StyleSheet.create({
  fill: { flex: 1 },
  spinner: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
})
