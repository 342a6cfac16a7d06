import { useCallback, useRef } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import { AppLogger } from '@/observability/AppLogger'
import { detectReloadBurst, noReloads } from './detectReloadBurst'

type ReloadEvent = { url: string }

/** Reports a web page that keeps reloading itself. Returns the handler of the page's reload event. */
export function useCrateoReloadBurstDetector(context: string): (event: ReloadEvent) => void {
  const { track } = useAnalytics()
  const memory = useRef(noReloads)
  // Memoized so that the web view does not get a new handler on each render.
  return useCallback(
    ({ url: address }: ReloadEvent) => {
      const [verdict, next] = detectReloadBurst(memory.current, Date.now())
      memory.current = next
      if (verdict.kind === 'cooldown') {
        const since = `${verdict.sinceLastBurst}ms ago`
        AppLogger.debug(`CrateoWebview: Reload burst detected but in cooldown (${since})`)
      }
      if (verdict.kind !== 'burst') return

      const { count, seconds } = verdict
      // Queries and fragments of these pages carry tokens.
      const url = address.replace(/[?#].*/s, '')
      const summary = `${count} reloads in ${seconds.toFixed(2)}s`
      AppLogger.warn(`CrateoWebview: Reload burst detected! ${summary}`, { url, context })
      void track('crateo_webview.reload_burst', {
        url,
        reload_count: count,
        time_window_seconds: seconds,
        context,
      })
    },
    [track, context],
  )
}
