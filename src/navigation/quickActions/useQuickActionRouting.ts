import { useEffect } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import { shortcuts } from '@/platform/shortcuts'
import { dispatch } from '../deepLinks/deepLinkIntentStore'
import { getShortcutAnalyticsType, getShortcutTarget } from './merchantQuickActions'

/** Returns a subscribe function. Only its first listener also hears of the shortcut that launched the app. */
function createShortcutSubscriber() {
  let hasReportedLaunch = false
  return (listener: (id: string | undefined) => void) => {
    if (!hasReportedLaunch) listener(shortcuts.getLaunchId())
    hasReportedLaunch = true
    return shortcuts.onUse(listener)
  }
}

const subscribeForRouting = createShortcutSubscriber()
const subscribeForAnalytics = createShortcutSubscriber()

function openShortcut(id: string | undefined): void {
  const targetPath = getShortcutTarget(id)
  if (!targetPath) return
  // A bare path as the URL, so that the mode stays as it is.
  const link = { kind: 'shortcut', targetPath, targetAccountToken: null, originalUrl: '/' } as const
  dispatch({ type: 'DEEP_LINK_RECEIVED', link })
}

/** Opens a used shortcut as a deep link, so that it too waits for the unlock, the session and a payment under way. */
export function useQuickActionRouting(): void {
  useEffect(() => subscribeForRouting(openShortcut), [])
}

export function useQuickActionAnalytics(): void {
  const { track } = useAnalytics()
  useEffect(
    () =>
      subscribeForAnalytics((id) => {
        const type = getShortcutAnalyticsType(id)
        if (type) void track('shortcut.open', { type })
      }),
    [track],
  )
}
