import { useCallback } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import { dismissVisibleWhatsNew } from './dismissVisibleWhatsNew'
import { presentWhatsNew } from './presentWhatsNew'
import { whatsNewStore } from './whatsNewStore'

// Both callbacks must be stable because effects depend on them. `track` is stable for a screen's lifetime.

export function useShowWhatsNewFromSettings() {
  const { track } = useAnalytics()
  return useCallback(() => presentWhatsNew('settings', track), [track])
}

export function useDismissWhatsNew() {
  const { track } = useAnalytics()
  return useCallback(() => dismissVisibleWhatsNew(track), [track])
}

export const useVisibleWhatsNew = () => whatsNewStore.useSelector((state) => state.visibleWhatsNew)

export const useHasWhatsNewItems = () => whatsNewStore.useSelector((state) => state.allItems.length > 0)
