import type { ReauthNavigationEvent, ReauthPresentation } from './ReauthContext'

/** Tracks the reauthentication screen from when it opens until the screen beneath has settled after it closes. */
export type HeldPresentation = ReauthPresentation & {
  /** The route has left its stack. */
  absent: boolean
  /** The stack has finished its transition without the route. */
  ready: boolean
  /** Its stack has unmounted; the next stack adopts it once that shows another screen. */
  awaitingAdoption?: boolean
  navigatorKey?: string
  routeKey?: string
  /** The screen that is being revealed. */
  candidate?: string
  currentRouteKey?: string
}

/** Applies a navigation event to the held presentation. Returns the same object for events of other stacks. */
export function followReauthRoute(held: HeldPresentation, event: ReauthNavigationEvent): HeldPresentation {
  const { type, closing = false, target, currentRouteKey, routes, navigatorKey } = event
  const isRevealing = !closing && currentRouteKey !== undefined && target === currentRouteKey

  if (held.awaitingAdoption) {
    const isElsewhere = !routes.some(({ name }) => name === 'reauthentication')
    if (type !== 'transitionStart' || !isRevealing || !isElsewhere) return held
  } else if (held.navigatorKey !== navigatorKey) return held

  const absent = !routes.some(({ key, name }) => key === held.routeKey || name === 'reauthentication')
  const hasMoved = held.currentRouteKey !== undefined && held.currentRouteKey !== currentRouteKey
  const isUnsettled = !absent || type === 'transitionStart' || type === 'gestureCancel' || hasMoved
  const next: HeldPresentation = {
    ...held,
    navigatorKey,
    awaitingAdoption: false,
    absent,
    currentRouteKey,
    ready: isUnsettled ? false : held.ready,
    candidate: isUnsettled ? undefined : held.candidate,
  }
  if (!absent) return next
  if (type === 'transitionStart' && isRevealing) next.candidate = target
  if (type === 'transitionEnd') {
    const hasRevealed = isRevealing && next.candidate === target
    const hasClosed = closing && held.routeKey !== undefined && held.routeKey === target
    if (hasRevealed || hasClosed) next.ready = true
  }
  return next
}
