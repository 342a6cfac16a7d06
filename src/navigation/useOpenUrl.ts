import { useMemo } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import { openExternalUrl, type TrackUrlOpened } from './openExternalUrl'
import { openInAppBrowserUrl } from './openInAppBrowserUrl'
import { reduceUrl } from './urls'

/** Opens addresses and lets analytics know of each. */
export function useOpenUrl() {
  const analytics = useAnalytics()
  // Effects depend on these functions: they stay the same while the analytics do.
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
