import { useFocusEffect } from 'expo-router'
import { useCallback } from 'react'
import { getDeepLinkDetailHref } from '@/navigation/deepLinks/getDeepLinkDetailHref'
import { router } from '@/navigation/router'
import { useRouteParams } from '@/navigation/useRouteParams'
import { AppLogger } from '@/observability/AppLogger'
import { lookUp } from '@/utils/lookUp'

const pageOfSection = { payments: 0, invoices: 1, subscriptions: 2, paymentLinks: 3 }

/** Follows a deep link to a page, a detail or both. Only once: on return, the tab is as the user left it. */
export function usePaymentsDeepLink(setIndex: (index: number) => void): void {
  const { deepLinkSection, deepLinkDetail } = useRouteParams('/payments')

  // Memoized: new callbacks would re-run the focus effects.
  const openSection = useCallback(() => {
    if (!deepLinkSection) return
    const page = lookUp(pageOfSection, deepLinkSection)
    // On the next tick, because the pager must mount before it can move. Clearing the param must not cancel this.
    if (page !== undefined) setTimeout(() => setIndex(page), 0)
    router.setParams<'/payments'>({ deepLinkSection: undefined })
  }, [deepLinkSection, setIndex])

  const openDetail = useCallback(() => {
    if (!deepLinkDetail) return
    router.setParams<'/payments'>({ deepLinkDetail: undefined })
    const href = getDeepLinkDetailHref('payments', deepLinkDetail)
    if (href) router.push(href)
    else AppLogger.warn('[Deep Link] Ignoring invalid payments detail descriptor')
  }, [deepLinkDetail])

  useFocusEffect(openSection)
  useFocusEffect(openDetail)
}
