/*
 * Shows the classic or the new home and coordinates what may present itself on top of it. The new
 * look gets the automatic feedback sheet, the classic one the promo sheet, and both can get the
 * what's-new presentation. The hooks run on each render, even while the look is unknown, because
 * React needs them in a constant order.
 */
import { useFocusEffect } from 'expo-router'
import { useCallback } from 'react'
import { usePendingCustomerNavigation } from '@/navigation/usePendingCustomerNavigation'
import { useIsAccountActivated } from '@/session/access/accountPredicates'
import { useKnownLook } from '@/session/access/useNewUI'
import { ActivationWrapper } from '@/ui/screen/Activation/ActivationWrapper'
import { FeedbackAutoSheet } from '@/ui/screen/Feedback/FeedbackAutoSheet'
import { useFeedbackAutoPresent } from '@/ui/screen/Feedback/useFeedbackAutoPresent'
import { useMirrelPromoSheet } from '@/ui/screen/Mirrel/promo/useMirrelPromoSheet'
import { useSpotlightTour } from '@/ui/screen/SpotlightTour/useSpotlightTour'
import { useLatest } from '@/utils/useLatest'
import { ClassicHome } from './classic/ClassicHome'
import { NewHome } from './overview/NewHome'
import { useHomeDeepLinks } from './useHomeDeepLinks'
import { useHomeVisit } from './useHomeVisit'
import { useAutoPresentWhatsNew } from './whatsNew/useAutoPresentWhatsNew'

export function HomeScreen() {
  const look = useKnownLook()
  // An unknown look counts as not new, so `isBlocked` stays false until the look is known.
  const newUI = look === '2026'
  const { blocksCompetingPresentations } = useSpotlightTour()
  // The tour holds back other presentations only in the new look.
  const isBlocked = newUI && blocksCompetingPresentations
  // Behind the set-up card the feedback sheet would be used up unseen.
  const isActivated = useIsAccountActivated()

  // Order matters: on focus, a deep link is handled before anything that presents itself automatically.
  const feedback = useFeedbackAutoPresent('home', { skip: isBlocked || !isActivated }, 'new_ui_home')
  const { isScreenFocused, takeReturn } = useHomeVisit()
  const { isPending } = useHomeDeepLinks()
  const promoSheet = usePromoOnReturn(takeReturn, !newUI)
  usePendingCustomerNavigation('home')
  // A pending deep link holds this back as well, so that the two do not compete for the screen.
  useAutoPresentWhatsNew({ skip: isBlocked || isPending })

  // This return must stay below the hooks, or their number would change once the look is known.
  if (!look) return null
  return (
    <ActivationWrapper>
      {newUI ? (
        <NewHome isScreenFocused={isScreenFocused} />
      ) : (
        <ClassicHome isScreenFocused={isScreenFocused} />
      )}
      {newUI ? <FeedbackAutoSheet {...feedback} /> : promoSheet}
    </ActivationWrapper>
  )
}

/** Presents the promo when the user returns from another tab, never on the first visit after launch. */
function usePromoOnReturn(takeReturn: () => boolean, isOffered: boolean) {
  const promo = useMirrelPromoSheet()
  // The ref keeps the focus effect stable: if `isOffered` or the promo functions were
  // dependencies, a change in them would run the cleanup and cancel a promo that is under way.
  const latest = useLatest({ ...promo, isOffered })
  useFocusEffect(
    useCallback(() => {
      // `takeReturn` stands first so that it runs on each focus, even when the promo is not
      // offered.
      if (takeReturn() && latest.current.isOffered) latest.current.present()
      return () => latest.current.cancel()
    }, [takeReturn, latest]),
  )
  return promo.MirrelPromoSheet
}
