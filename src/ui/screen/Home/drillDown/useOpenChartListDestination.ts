/*
 * Returns a function that opens a tapped list row, either in the web Tillbook for the current
 * account and mode, or on a detail screen.
 */
import { detailHref } from '@/navigation/paths'
import { router } from '@/navigation/router'
import { useOpenUrl } from '@/navigation/useOpenUrl'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { useSession } from '@/session/records/useSession'
import { openInWebTillbook } from '@/ui/detail/openInWebTillbook'
import type { ChartListDestination } from './ChartListItem'

export function useOpenChartListDestination(): (destination: ChartListDestination) => void {
  const { token } = useCurrentAccount()
  const { testMode } = useSession()
  const { trackUrlOpened } = useOpenUrl()
  return (destination) => {
    // The early return also narrows the type, so the detail fields below are read only from in-app
    // destinations.
    if (destination.kind === 'web_tillbook') {
      openInWebTillbook({ id: destination.id, merchant: token, testMode, trackAnalytics: trackUrlOpened })
      return
    }
    const { detailType, detailId, detailParams } = destination
    router.push(detailHref('home', detailType, detailId, detailParams))
  }
}
