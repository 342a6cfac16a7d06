import type { Href as ExpoHref } from 'expo-router'
import { resolveHref } from 'expo-router/build/link/href'
import { CommonActions, type NavigationState, type PartialState } from 'expo-router/react-navigation'
import { getNavigationContainer } from './getNavigationContainer'
import { blockBrowserForward } from './holdBrowserBack'
import type { CheckedHref } from './href'
import { leaveAnyway } from './leaveAnyway'

type State = NavigationState | PartialState<NavigationState>

function findFocusedStack(state: State | undefined): State | undefined {
  const inner = state?.routes[state.index ?? state.routes.length - 1]?.state
  return inner ? findFocusedStack(inner) : state
}

/**
 * Replaces all of a flow's screens with its result screen in one action, so that nothing flashes in between and neither
 * Back nor a browser's Forward returns to a form that was already submitted. The href must be a later step of the
 * visible flow.
 */
export function showFlowResult<const To>(href: CheckedHref<To>): void {
  const { pathname, searchParams } = new URL(resolveHref(href as ExpoHref), 'app://routes')
  const name = pathname.slice(pathname.lastIndexOf('/') + 1)
  const params = Object.fromEntries(searchParams)
  const container = getNavigationContainer()
  const stack = findFocusedStack(container?.getRootState())
  // The whole state, as a stack given only routes becomes a new one, and the browser's history keeps the old one's steps.
  const result = CommonActions.reset({ ...stack, index: 0, routes: [{ name, params }] } as State)
  leaveAnyway(() => container?.dispatch({ ...result, target: stack?.key }))
  blockBrowserForward(container?.getCurrentRoute()?.key ?? '')
}
