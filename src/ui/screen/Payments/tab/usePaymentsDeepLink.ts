import { useFocusEffect } from 'expo-router'
import { useCallback } from 'react'
import { getDeepLinkDetailHref } from '@/navigation/deepLinks/getDeepLinkDetailHref'
import { router } from '@/navigation/router'
import { useRouteParams } from '@/navigation/useRouteParams'
import { AppLogger } from '@/observability/AppLogger'
import { lookUp } from '@/utils/lookUp'

const pageOfSection = { payments: 0, invoices: 1, subscriptions: 2, paymentLinks: 3 }

/** Follows a link from outside to a page, to a detail, or to both. It does so once: coming back shows the tab as left. */
export function usePaymentsDeepLink(setIndex: (index: number) => void): void {
  const { deepLinkSection, deepLinkDetail } = useRouteParams('/payments')

  // A new function would run these effects again.
  const openSection = useCallback(() => {
    if (!deepLinkSection) return
    const page = lookUp(pageOfSection, deepLinkSection)
    // On the next turn: the pager has to be there before it can move. Clearing the parameter must not stop it.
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
