import type { Href as ExpoHref } from 'expo-router'
import { resolveHref } from 'expo-router/build/link/href'
import { CommonActions } from 'expo-router/react-navigation'
import type { StackState } from './findOwnerBeneath'
import { getNavigationContainer } from './getNavigationContainer'
import type { CheckedHref } from './href'
import { leaveAnyway } from './leaveAnyway'

function findFocusedStack(state: StackState | undefined): StackState | undefined {
  const inner = state?.routes[state.index ?? state.routes.length - 1]?.state
  return inner ? findFocusedStack(inner) : state
}

/**
 * Replaces all of a flow's screens with its result screen in one action, so that nothing flashes in between and Back
 * cannot return to a form that was already submitted. The href must be a later step of the visible flow.
 */
export function showFlowResult<const To>(href: CheckedHref<To>): void {
  const { pathname, searchParams } = new URL(resolveHref(href as ExpoHref), 'app://routes')
  const name = pathname.slice(pathname.lastIndexOf('/') + 1)
  const params = Object.fromEntries(searchParams)
  const container = getNavigationContainer()
  const target = findFocusedStack(container?.getRootState())?.key
  const result = CommonActions.reset({ index: 0, routes: [{ name, params }] })
  leaveAnyway(() => container?.dispatch({ ...result, target }))
}
