import { useFocusEffect } from 'expo-router'
import { useCallback } from 'react'
import { getDeepLinkDetailHref } from '@/navigation/deepLinks/getDeepLinkDetailHref'
import { uncheckedHref } from '@/navigation/href'
import { router } from '@/navigation/router'
import { useRouteParams } from '@/navigation/useRouteParams'
import { AppLogger } from '@/observability/AppLogger'

/** Follows a deep link once, clearing its params before navigating. `isPending` is true while one is waiting. */
export function useHomeDeepLinks(): { isPending: boolean } {
  const { deepLinkModal, deepLinkDetail, offerUrl, offerAmount, offerCurrency } = useRouteParams('/home')

  // Memoized: new callbacks would re-run the focus effects.
  const openModal = useCallback(() => {
    if (!deepLinkModal) return
    router.setParams<'/home'>({
      deepLinkModal: undefined,
      offerUrl: undefined,
      offerAmount: undefined,
      offerCurrency: undefined,
    })
    const offer = Object.entries({ offerUrl, offerAmount, offerCurrency }).filter(([, value]) => value)
    router.push(
      uncheckedHref(
        offer.length > 0 ? { pathname: deepLinkModal, params: Object.fromEntries(offer) } : deepLinkModal,
      ),
    )
  }, [deepLinkModal, offerUrl, offerAmount, offerCurrency])

  const openDetail = useCallback(() => {
    if (!deepLinkDetail) return
    router.setParams<'/home'>({ deepLinkDetail: undefined })
    const href = getDeepLinkDetailHref('home', deepLinkDetail)
    if (href) router.push(href)
    else AppLogger.warn('[Deep Link] Ignoring invalid home detail descriptor')
  }, [deepLinkDetail])

  useFocusEffect(openModal)
  useFocusEffect(openDetail)
  return { isPending: Boolean(deepLinkModal || deepLinkDetail) }
}
