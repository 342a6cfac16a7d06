/*
 * Shows an offer's web page, with a spinner above it until the page has loaded or failed. Two
 * waits follow each other: one for the cookies, when no page is mounted yet, and one for the page
 * itself. The page can send messages, and one kind of them opens a web address outside the app.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useOpenUrl } from '@/navigation/useOpenUrl'
import { AppLogger } from '@/observability/AppLogger'
import type { WebPageMessage } from '@/platform/webPage.types'
import { webViewDomain } from '@/transport/http/isTrustedWebViewUrl'
import { useWebViewCookies } from '@/transport/http/useWebViewCookies'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { WebPageWithRetry } from '@/ui/kit/WebPageWithRetry'
import { isWebUrl } from '@/utils/urls'
import { useIntl } from '@wisp/intl'
import { offerMessages } from './offerMessages'

/** The page opens signed in, so it waits for the session's cookies. */
export function OfferPage({ url }: { url: string }) {
  const intl = useIntl()
  const { openUrlExternal } = useOpenUrl()
  const { cookies, isLoading: isWaiting } = useWebViewCookies()
  // Starts as true, so the spinner stays without a gap when the cookies arrive and the page begins
  // to load.
  const [isLoading, setIsLoading] = useState(true)

  const follow = ({ name, message }: WebPageMessage) => {
    if (name !== 'manuallyHandleNavigation' || !isWebUrl(message)) return
    openUrlExternal(message).catch((error: unknown) =>
      AppLogger.error('[FundryOffer] Opening failed', { error }),
    )
  }

  // A failure ends the loading too, or the spinner would cover the offer to retry; a retry then
  // brings it back.
  return (
    <View style={styles.fill}>
      {!isWaiting && (
        <WebPageWithRetry
          url={url}
          title={intl.formatMessage(offerMessages.webviewTitle)}
          cookies={cookies}
          cookieDomain={webViewDomain}
          onMessage={follow}
          onLoad={() => setIsLoading(false)}
          onError={() => setIsLoading(false)}
          onRetry={() => setIsLoading(true)}
          style={styles.fill}
        />
      )}
      {(isWaiting || isLoading) && (
        <View style={styles.spinner}>
          <LumoSpinner />
        </View>
      )}
    </View>
  )
}

/**
 * The spinner covers the page but takes no touches.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  spinner: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
})
