import { useMemo } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import { reduceUrl } from '@/utils/urls'
import { openExternalUrl, type TrackUrlOpened } from './openExternalUrl'
import { openInAppBrowserUrl } from './openInAppBrowserUrl'

/** Functions that open URLs and track each one in analytics. */
export function useOpenUrl() {
  const analytics = useAnalytics()
  // Memoized because effects depend on these functions.
  return useMemo(() => {
    const trackUrlOpened: TrackUrlOpened = (url, browserType) =>
      void analytics.track('url_opened', { url: reduceUrl(url), browser_type: browserType })
    return {
      trackUrlOpened,
      openUrlExternal: (url: string) => openExternalUrl(url, trackUrlOpened),
      openUrlInAppBrowser: (url: string) => openInAppBrowserUrl(url, trackUrlOpened),
    }
  }, [analytics])
}
