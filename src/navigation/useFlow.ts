import type { Href as ExpoHref } from 'expo-router'
import { resolveHref } from 'expo-router/build/link/href'
import { CommonActions, NavigationRouteContext, StackActions } from 'expo-router/react-navigation'
import { createContext, use, useState } from 'react'
import { findRoute, type StackState } from './findRoute'
import { getNavigationContainer } from './getNavigationContainer'
import { blockBrowserForward } from './holdBrowserBack'
import type { CheckedHref } from './href'
import { leaveAnyway } from './leaveAnyway'

/** The key of the route that holds the flow. `LumoRootStackWrapper` provides it. */
export const FlowRouteContext = createContext<string | undefined>(undefined)

/** A request may end while something covers the flow, such as the password form. So the flow never acts on the focus. */
export type Flow = {
  /** Closes the whole flow, past all leave guards. Shows home if a link opened the flow with nothing beneath it. */
  close: () => void
  /**
   * Replaces all of the flow's screens with its result screen in one action, so that nothing flashes in between and
   * neither Back nor a browser's Forward returns to a form that was already submitted. The href must be a later step of
   * the flow.
   */
  showResult: <const To>(href: CheckedHref<To>) => void
  /** Opens another step after an answer, on top of the current step or in its place. */
  openStep: <const To>(href: CheckedHref<To>, options?: { replace?: boolean }) => void
}

/** The flow that contains the caller. A modal screen without a stack of its own is a flow by itself. */
export function useFlow(): Flow {
  const ownRoute = use(NavigationRouteContext)?.key
  const routeKey = use(FlowRouteContext) ?? ownRoute ?? ''
  // Stable, because callers pass its functions to effects and listeners.
  const [flow] = useState<Flow>(() => ({
    close: () => closeRoute(routeKey),
    showResult: (href) => showResult(routeKey, href),
    openStep: (href, { replace = false } = {}) => openStep(routeKey, href, replace),
  }))
  return flow
}

/**
 * Removes the route from its stack, whatever covers it, past all leave guards. If it is the stack's first screen, the
 * whole stack closes. Does nothing if the route has been closed already.
 */
export function closeRoute(routeKey: string): void {
  const container = getNavigationContainer()
  const places = findRoute(container?.getRootState(), routeKey)
  const closing = places.findLast(({ stack, position }) => stack.type === 'stack' && position > 0)
  const covering = places.findLast(({ stack }) => getHomeRoute(stack))
  const { stack, route } = closing ?? covering ?? {}
  if (!stack || !route) return
  const action = closing ? StackActions.pop() : StackActions.replace(getHomeRoute(stack) ?? '')
  leaveAnyway(() => container?.dispatch({ ...action, source: route.key, target: stack.key }))
}

/** Of the merchant and cardholder roots, only the signed-in user's is registered. */
const homeRoutes = ['(root)', '(merchant_root)', '(cardholder_root)', '(signedOut)']
const getHomeRoute = ({ routeNames }: StackState) => homeRoutes.find((name) => routeNames?.includes(name))

/** The state of the flow's own stack. */
const getSteps = (routeKey: string) =>
  findRoute(getNavigationContainer()?.getRootState(), routeKey).at(-1)?.route.state

function parseStep(href: unknown) {
  const { pathname, searchParams } = new URL(resolveHref(href as ExpoHref), 'app://routes')
  return {
    name: pathname.slice(pathname.lastIndexOf('/') + 1),
    params: Object.fromEntries(searchParams),
  }
}

function openStep(routeKey: string, href: unknown, isReplacing: boolean): void {
  const target = getSteps(routeKey)?.key
  if (!target) return
  const { name, params } = parseStep(href)
  const action = isReplacing ? StackActions.replace(name, params) : StackActions.push(name, params)
  getNavigationContainer()?.dispatch({ ...action, target })
}

function showResult(routeKey: string, href: unknown): void {
  const steps = getSteps(routeKey)
  if (!steps?.key) return
  // The whole state, as a stack given only routes becomes a new one, and the browser's history keeps the old one's steps.
  const result = CommonActions.reset({ ...steps, index: 0, routes: [parseStep(href)] } as never)
  leaveAnyway(() => getNavigationContainer()?.dispatch({ ...result, target: steps.key }))
  const resultKey = getSteps(routeKey)?.routes[0]?.key
  if (resultKey) blockBrowserForward(resultKey)
}
