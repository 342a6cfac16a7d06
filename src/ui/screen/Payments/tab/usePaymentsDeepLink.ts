import { useFocusEffect } from 'expo-router'
import { useCallback } from 'react'
import { useDeepLinkDetail } from '@/navigation/deepLinks/useDeepLinkDetail'
import { router } from '@/navigation/router'
import { useRouteParams } from '@/navigation/useRouteParams'
import { lookUp } from '@/utils/lookUp'

const pageOfSection = { payments: 0, invoices: 1, subscriptions: 2, paymentLinks: 3 }

/** Follows a deep link to a page, a detail or both. Only once: on return, the tab is as the user left it. */
export function usePaymentsDeepLink(setIndex: (index: number) => void): void {
  const { deepLinkSection, deepLinkDetail } = useRouteParams('/payments')

  // Memoized: a new callback would re-run the focus effect.
  const openSection = useCallback(() => {
    if (!deepLinkSection) return
    const page = lookUp(pageOfSection, deepLinkSection)
    // On the next tick, because the pager must mount before it can move. Clearing the param must not cancel this.
    if (page !== undefined) setTimeout(() => setIndex(page), 0)
    router.setParams<'/payments'>({ deepLinkSection: undefined })
  }, [deepLinkSection, setIndex])

  useFocusEffect(openSection)
  useDeepLinkDetail('payments', deepLinkDetail)
}
