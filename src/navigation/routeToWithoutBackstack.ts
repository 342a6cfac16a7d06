import { CommonActions, type NavigationState } from 'expo-router/react-navigation'
import { closeOpenModals } from '@/design-system/modal/modalPresentation'
import { getNavigationContainer } from './getNavigationContainer'
import type { Href } from './href'
import { leaveAnyway } from './leaveAnyway'
import { router } from './router'

type State = NavigationState | NavigationState['routes'][number]['state']

/**
 * Closes all sheets and dialogs, and takes every stack back to its first screen, past all leave guards.
 * `router.dismissAll` closes only the screens of the nearest stack.
 */
export function closeAllScreens(): void {
  closeOpenModals()
  const container = getNavigationContainer()
  // Reset the whole tree: during an account switch, stacks are unmounted and ignore actions, but later restore their
  // previous state.
  leaveAnyway(() => container?.resetRoot(keepFirstScreens(container.getRootState()) as NavigationState))
}

/** Shows the route and leaves no earlier screen to go back to. Works before the first screen is mounted, too. */
export function routeToWithoutBackstack(href: Href): void {
  closeAllScreens()
  leaveAnyway(() => router.replace(href))
  // A mounted stack that has just been reset ignores the params that arrive with the switch to its tab.
  if (typeof href === 'object' && 'params' in href && href.params) setParamsInFront(href.params)
}

/** Until the next render, `router.setParams` may still address the previous tab. */
function setParamsInFront(params: object): void {
  const container = getNavigationContainer()
  const target = findFrontNavigator(container?.getRootState())?.key
  if (target) container?.dispatch({ ...CommonActions.setParams(params), target })
}

function findFrontNavigator(state: State): State {
  return state && (findFrontNavigator(state.routes[state.index ?? 0]?.state) ?? state)
}

/** Leaves each stack its first screen, which the new route then replaces. Modals are screens of a stack, too. */
function keepFirstScreens(state: State): State {
  if (!state) return state
  const isStack = state.type === 'stack'
  const remaining = isStack ? state.routes.slice(0, 1) : state.routes
  const routes = remaining.map((route) => ({ ...route, state: keepFirstScreens(route.state) }))
  return { ...state, routes, ...(isStack && { index: 0 }) } as State
}
