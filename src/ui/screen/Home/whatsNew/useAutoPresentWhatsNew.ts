import { useFocusEffect } from 'expo-router'
import { useCallback } from 'react'
import { type Analytics, useAnalytics } from '@/analytics/useAnalytics'
import { useModalPresentation } from '@/design-system/modal/modalPresentation'
import { waitForModalToClose } from '@/navigation/modalClosingTime'
import { router } from '@/navigation/router'
import { maybePresentAutoWhatsNew } from './presentWhatsNew'
import { clearForceAutoPresentOnNextLaunch, shouldForceAutoPresentOnNextLaunch } from './whatsNewStorage'
import { whatsNewStore } from './whatsNewStore'

/**
 * Presents unseen What’s New items when home is focused, unless `skip` is set. Waits while a sheet is open: iOS would
 * remove it to show the screen, and never show it again.
 */
export function useAutoPresentWhatsNew({ skip = false }: { skip?: boolean } = {}): void {
  const { track } = useAnalytics()
  const { hasPresentedModal } = useModalPresentation()
  // Each new load re-runs the effect.
  const load = whatsNewStore.useSelector((state) => (state.isLoading ? null : state.loadRequestId))
  useFocusEffect(
    useCallback(() => {
      if (skip || hasPresentedModal || load === null) return
      let isCurrent = true
      void present(track, () => isCurrent)
      return () => {
        isCurrent = false
      }
    }, [skip, hasPresentedModal, load, track]),
  )
}

async function present(track: Analytics['track'], isCurrent: () => boolean): Promise<void> {
  // Home is also focused when the user closes a flow.
  await waitForModalToClose()
  const { isColdStart } = whatsNewStore.getState()
  const includeSeenForHome = isColdStart && (await shouldForceAutoPresentOnNextLaunch())
  if (!isCurrent()) return
  // Cleared only after the check above, so that a cancelled attempt leaves the cold start to the next one.
  whatsNewStore.setValue((state) => {
    state.isColdStart = false
  })
  if (!maybePresentAutoWhatsNew(track, { includeSeenForHome })) return
  if (includeSeenForHome) void clearForceAutoPresentOnNextLaunch()
  router.push({ pathname: '/(signedIn)/whatsNew', params: { source: 'home' } })
}
