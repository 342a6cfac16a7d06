import { CommonActions } from 'expo-router/react-navigation'
import type { StackState } from './findOwnerBeneath'
import { getNavigationContainer } from './getNavigationContainer'
import { leaveAnyway } from './leaveAnyway'

function findFocusedStack(state: StackState | undefined): StackState | undefined {
  const inner = state?.routes[state.index ?? state.routes.length - 1]?.state
  return inner ? findFocusedStack(inner) : state
}

/**
 * Puts one screen of a flow in place of all that led to it, in one step: nothing flashes by in between, and Back does not
 * return to a button that has done its work.
 */
export function showFlowResult(name: string, params?: Record<string, string>): void {
  const container = getNavigationContainer()
  const target = findFocusedStack(container?.getRootState())?.key
  const result = CommonActions.reset({ index: 0, routes: [{ name, ...(params && { params }) }] })
  leaveAnyway(() => container?.dispatch({ ...result, target }))
}
