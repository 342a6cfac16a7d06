import type { StackState } from './findOwnerBeneath'
import { getNavigationContainer } from './getNavigationContainer'
import { leaveAnyway } from './leaveAnyway'
import { router } from './router'

/** Shows the route and leaves no earlier screen to go back to. Works before the first screen is mounted, too. */
export function routeToWithoutBackstack(href: string): void {
  leaveAnyway(() => {
    emptyStacks(getNavigationContainer()?.getRootState())
    router.replace(href)
  })
}

/** Leaves each stack its first screen, which the new route then replaces. Modals are screens of a stack, too. */
function emptyStacks(state: StackState | undefined): void {
  if (!state) return
  const { type, key, routes } = state
  if (type === 'stack' && routes.length > 1) {
    getNavigationContainer()?.dispatch({ type: 'POP_TO_TOP', target: key })
  }
  const remaining = type === 'stack' ? routes.slice(0, 1) : routes
  for (const route of remaining) emptyStacks(route.state)
}
