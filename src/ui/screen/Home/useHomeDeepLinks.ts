import { useFocusEffect, useLocalSearchParams } from 'expo-router'
import { useCallback } from 'react'
import { getDeepLinkDetailHref } from '@/navigation/deepLinks/getDeepLinkDetailHref'
import { router } from '@/navigation/router'
import { AppLogger } from '@/observability/AppLogger'

type HomeParams = {
  /** A modal's route, maybe with a query. */
  deepLinkModal?: string
  /** A kind and an id. */
  deepLinkDetail?: string
  offerUrl?: string
  offerAmount?: string
  offerCurrency?: string
}

/** Follows a link from outside, once: what is opened is cleared first. Tells whether one waits to be followed. */
export function useHomeDeepLinks(): { isPending: boolean } {
  const { deepLinkModal, deepLinkDetail, offerUrl, offerAmount, offerCurrency } =
    useLocalSearchParams<HomeParams>()

  // New functions would run these effects again.
  const openModal = useCallback(() => {
    if (!deepLinkModal) return
    router.setParams({
      deepLinkModal: undefined,
      offerUrl: undefined,
      offerAmount: undefined,
      offerCurrency: undefined,
    })
    const offer = Object.entries({ offerUrl, offerAmount, offerCurrency }).filter(([, value]) => value)
    router.push(
      offer.length > 0 ? { pathname: deepLinkModal, params: Object.fromEntries(offer) } : deepLinkModal,
    )
  }, [deepLinkModal, offerUrl, offerAmount, offerCurrency])

  const openDetail = useCallback(() => {
    if (!deepLinkDetail) return
    router.setParams({ deepLinkDetail: undefined })
    const href = getDeepLinkDetailHref('home', deepLinkDetail)
    if (href) router.push(href)
    else AppLogger.warn('[Deep Link] Ignoring invalid home detail descriptor')
  }, [deepLinkDetail])

  useFocusEffect(openModal)
  useFocusEffect(openDetail)
  return { isPending: Boolean(deepLinkModal || deepLinkDetail) }
}
