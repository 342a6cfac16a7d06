import { useFocusEffect } from 'expo-router'
import { useCallback } from 'react'
import { useDeepLinkDetail } from '@/navigation/deepLinks/useDeepLinkDetail'
import { uncheckedHref } from '@/navigation/href'
import { router } from '@/navigation/router'
import { useRouteParams } from '@/navigation/useRouteParams'

/** Follows a deep link once, clearing its params before navigating. `isPending` is true while one is waiting. */
export function useHomeDeepLinks(): { isPending: boolean } {
  const { deepLinkModal, deepLinkDetail, offerUrl, offerAmount, offerCurrency } = useRouteParams('/home')

  // Memoized: a new callback would re-run the focus effect.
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

  useFocusEffect(openModal)
  useDeepLinkDetail('home', deepLinkDetail)
  return { isPending: Boolean(deepLinkModal || deepLinkDetail) }
}
