import { useInsertionEffect, useState } from 'react'
import { getFocusedSegments } from '@/navigation/getFocusedSegments'
import { useFeatureFlagV2 } from '@/session/access/useFeatureFlagV2'
import { useNewUI } from '@/session/access/useNewUI'
import { useSessionData } from '@/session/records/useSession'
import type { AnalyticsContext, AnalyticsMetadata } from './buildAnalyticsEvent'
import { getPageName } from './getPageName'
import { trackInContext } from './trackAnalyticsEvent'

export type Analytics = {
  /** Resolves to true if the first attempt delivered the event. Callers rarely await it. */
  track: (eventName: string, metadata?: AnalyticsMetadata) => Promise<boolean>
}

function createScreenAnalytics(initial: AnalyticsContext) {
  let context = initial
  const analytics: Analytics = {
    // Read the route at call time: subscribing to it would re-render every screen on every navigation.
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

/** Tracks product events with the current user, account and page. The returned object is stable across renders. */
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
  // Runs before other effects, which may already track events.
  useInsertionEffect(() => setContext(context))
  return analytics
}
