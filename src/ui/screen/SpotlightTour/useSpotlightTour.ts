/*
 * Gives components the tour's state and actions through two contexts: one carries both, the other
 * is typed to the actions alone, for callers that do not need the state. Both default to a tour
 * that does nothing, so callers work without a provider and need no check.
 */
import { createContext, useContext } from 'react'
import type { SpotlightTourController } from './SpotlightTourController'
import { EMPTY_SPOTLIGHT_TOUR_STATE, type SpotlightTourState } from './spotlightTourStorage'

type SpotlightTourActions = SpotlightTourController['actions']

type SpotlightTour = SpotlightTourActions & {
  state: SpotlightTourState
  initialized: boolean
  eligible: boolean
  active: boolean
  temporarilyCovered: boolean
  /** True while the tour is showing or about to: other sheets must not open automatically. */
  blocksCompetingPresentations: boolean
}

const nothing = () => undefined

/** Card holders have no tour. */
const withoutTour: SpotlightTour = {
  // Returns a function because `useSpotlightTarget` hands the result to its effect as the cleanup.
  registerTarget: () => nothing,
  subscribeTargetChanges: () => nothing,
  registerReturnFocusTarget: () => nothing,
  notifyTargetGeometryChanged: nothing,
  // `useAutomaticSpotlightTour` chains `catch` on the result, so it has to be a promise.
  evaluateAutomaticTour: () => Promise.resolve({ presented: false }),
  setHomeConditions: nothing,
  endHomeVisit: nothing,
  observeHomeRouteKey: nothing,
  launchDebugTour: () => Promise.resolve('unavailable'),
  state: EMPTY_SPOTLIGHT_TOUR_STATE,
  initialized: false,
  eligible: false,
  active: false,
  temporarilyCovered: false,
  blocksCompetingPresentations: false,
}

export const SpotlightTourContext = createContext(withoutTour)
export const SpotlightTourActionsContext = createContext<SpotlightTourActions>(withoutTour)

export const useSpotlightTour = () => useContext(SpotlightTourContext)

/** Unlike `useSpotlightTour`, never re-renders its caller. */
export const useSpotlightTourActions = () => useContext(SpotlightTourActionsContext)
