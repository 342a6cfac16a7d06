import { useFocusEffect } from 'expo-router'
import { useCallback } from 'react'
import { type Analytics, useAnalytics } from '@/analytics/useAnalytics'
import { router } from '@/navigation/router'
import { maybePresentAutoWhatsNew } from './presentWhatsNew'
import { clearForceAutoPresentOnNextLaunch, shouldForceAutoPresentOnNextLaunch } from './whatsNewStorage'
import { whatsNewStore } from './whatsNewStore'

/** Shows home's visitor what is new, unless something else asks for their attention. */
export function useAutoPresentWhatsNew({ skip = false }: { skip?: boolean } = {}): void {
  const { track } = useAnalytics()
  // Each load gives home another chance.
  const load = whatsNewStore.useSelector((state) => (state.isLoading ? null : state.loadRequestId))
  useFocusEffect(
    useCallback(() => {
      if (skip || load === null) return
      let isCurrent = true
      void present(track, () => isCurrent)
      return () => {
        isCurrent = false
      }
    }, [skip, load, track]),
  )
}

async function present(track: Analytics['track'], isCurrent: () => boolean): Promise<void> {
  const { isColdStart } = whatsNewStore.getState()
  const includeSeenForHome = isColdStart && (await shouldForceAutoPresentOnNextLaunch())
  if (!isCurrent()) return
  // An attempt that was cut short leaves the first one to the next.
  whatsNewStore.setValue((state) => {
    state.isColdStart = false
  })
  if (!maybePresentAutoWhatsNew(track, { includeSeenForHome })) return
  if (includeSeenForHome) void clearForceAutoPresentOnNextLaunch()
  router.push({ pathname: '/(signedIn)/whatsNew', params: { source: 'home' } })
}
