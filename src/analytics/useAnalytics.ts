import { useInsertionEffect, useState } from 'react'
import { getFocusedSegments } from '@/navigation/getFocusedSegments'
import { useFeatureFlagV2 } from '@/session/access/useFeatureFlagV2'
import { useNewUI } from '@/session/access/useNewUI'
import { useSessionData } from '@/session/records/useSession'
import type { AnalyticsContext, AnalyticsMetadata } from './buildAnalyticsEvent'
import { getPageName } from './getPageName'
import { trackInContext } from './trackAnalyticsEvent'

export type Analytics = {
  /** True when the event was delivered at once; callers seldom wait for it. */
  track: (eventName: string, metadata?: AnalyticsMetadata) => Promise<boolean>
}

function createScreenAnalytics(initial: AnalyticsContext) {
  let context = initial
  const analytics: Analytics = {
    // The page is looked up here: followed, it would draw every screen again at every move.
    track: (eventName, metadata) =>
      trackInContext(eventName, metadata, { ...context, page_name: getPageName(getFocusedSegments()) }),
  }
  return {
    analytics,
    setContext: (latest: AnalyticsContext) => {
      context = latest
    },
  }
}

/** Product events that say who, in which business and on which page. The result stays the same for a screen's life. */
export function useAnalytics(): Analytics {
  const { sessionInfo } = useSessionData()
  const { enabledFlags } = useFeatureFlagV2()
  const context: AnalyticsContext = {
    user: sessionInfo?.user.token,
    merchant: sessionInfo?.account.token,
    flags: enabledFlags.join(','),
    experience_variant: useNewUI() ? 'new_2026' : 'classic',
  }
  const [{ analytics, setContext }] = useState(() => createScreenAnalytics(context))
  // Before any other effect, which may already track something.
  useInsertionEffect(() => setContext(context))
  return analytics
}
