import type { StackState } from './findOwnerBeneath'
import { getNavigationContainer } from './getNavigationContainer'

/** Where the person is, for handlers: a hook would draw its caller again at every move. */
export function getFocusedSegments(): string[] {
  const names: string[] = []
  let state: StackState | undefined = getNavigationContainer()?.getRootState()
  while (state) {
    const route: StackState['routes'][number] | undefined =
      state.routes[state.index ?? state.routes.length - 1]
    if (route && route.name !== '__root') names.push(route.name)
    state = route?.state
  }
  return names
}
