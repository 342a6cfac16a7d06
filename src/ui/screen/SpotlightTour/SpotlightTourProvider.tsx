/*
 * Owns the tour controller and connects it to React. Each render collects session, account and app
 * state into inputs, and a layout effect passes them to the controller. The controller's store in
 * turn decides whether the overlay is rendered and whether the app beneath it can be touched.
 * Screens reach the tour through two contexts, one with the actions alone and one that also
 * carries the state.
 */
import { type ReactNode, useLayoutEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAnalytics } from '@/analytics/useAnalytics'
import { decorativeProps } from '@/platform/accessibilityProps'
import { useAppState } from '@/platform/useAppState'
import { useIsAccountActivated } from '@/session/access/accountPredicates'
import { useNewUI } from '@/session/access/useNewUI'
import { useCaptureLogin } from '@/session/provider/useCaptureLogin'
import { SpotlightTourController } from './SpotlightTourController'
import { SpotlightTourOverlay } from './SpotlightTourOverlay'
import { useSpotlightTourSession } from './SpotlightTourSessionProvider'
import { SpotlightTourActionsContext, SpotlightTourContext } from './useSpotlightTour'

type Props = { covered: boolean; canInteract: boolean; children?: ReactNode }

export function SpotlightTourProvider({ covered, canInteract, children }: Props) {
  const session = useSpotlightTourSession()
  const { track } = useAnalytics()
  const newUI = useNewUI()
  const eligible = useIsAccountActivated() && newUI
  const temporarilyCovered = useAppState() !== 'active' || covered
  const captureLogin = useCaptureLogin()
  const inputs = {
    session,
    eligible,
    temporarilyCovered,
    canInteract,
    track,
    isLoginCurrent: captureLogin().isCurrent,
  }

  // The initializer runs once, so the controller keeps its generation, targets and remaining time
  // across renders. Later inputs reach it only through setInputs.
  const [tour] = useState(() => new SpotlightTourController(inputs))
  // It has no dependency list on purpose: the inputs object is new on each render, and the
  // controller compares the old and new covered values itself.
  useLayoutEffect(() => tour.setInputs(inputs))
  useLayoutEffect(() => tour.mount(), [tour])

  const view = tour.view.useSelector((state) => state)
  const { initialized, handled } = session
  // This object is rebuilt on each render, while tour.actions keeps its identity. A component that
  // needs only the actions can use the other context and not render again with every card.
  const value = {
    ...tour.actions,
    state: { handled },
    initialized,
    eligible,
    active: view.card !== null,
    temporarilyCovered,
    blocksCompetingPresentations: eligible && !handled && view.presentation !== 'released',
  }

  // The overlay is a plain view above the stack: a modal would count as covering the tour. So it must leave while the
  // reauthentication screen, which is part of that stack, is showing.
  const shown = view.card && view.phase !== 'interrupted' && !temporarilyCovered ? view : null
  // The app stays usable until a first card has been drawn, and again while a moved target is
  // measured, when the card's target is null. Between two steps the old card keeps its target, so
  // touches remain blocked.
  const isDimmed = Boolean(shown?.card.target && shown.lastDrawn)
  return (
    <SpotlightTourActionsContext value={tour.actions}>
      <SpotlightTourContext value={value}>
        <View style={styles.fill}>
          <View
            collapsable={false}
            {...(isDimmed && decorativeProps)}
            style={[styles.fill, isDimmed && styles.untouchable]}
          >
            {children}
          </View>
          {shown && (
            <SpotlightTourOverlay
              card={shown.card}
              onAdvance={tour.advance}
              onPresented={tour.presented}
              onClose={tour.close}
            />
          )}
        </View>
      </SpotlightTourContext>
    </SpotlightTourActionsContext>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 }, untouchable: { pointerEvents: 'none' } })
