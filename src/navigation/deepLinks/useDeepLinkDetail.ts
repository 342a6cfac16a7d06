import { useFocusEffect } from 'expo-router'
import { useCallback } from 'react'
import { AppLogger } from '@/observability/AppLogger'
import { router } from '../router'
import { type DetailRoot, getDeepLinkDetailHref } from './getDeepLinkDetailHref'

/** Opens the detail in a tab's `deepLinkDetail` param. The param is cleared first, so a return does not reopen it. */
export function useDeepLinkDetail(root: DetailRoot, descriptor: string | undefined): void {
  // Memoized: a new callback would re-run the focus effect.
  const openDetail = useCallback(() => {
    if (!descriptor) return
    // The param has the same name in every tab.
    router.setParams<'/home'>({ deepLinkDetail: undefined })
    const href = getDeepLinkDetailHref(root, descriptor)
    if (href) router.push(href)
    else AppLogger.warn(`[Deep Link] Ignoring invalid ${root} detail descriptor`)
  }, [root, descriptor])
  useFocusEffect(openDetail)
}
