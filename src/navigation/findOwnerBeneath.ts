import type { StackState } from './findRoute'
import { getNavigationContainer } from './getNavigationContainer'
import { getRouteOwner, type RouteOwner } from './routeOwner'

export type OwnerBeneath = {
  owner: RouteOwner
  /** The number of screens that cover it in each stack, outermost stack first. */
  covers: { stackKey: string; count: number }[]
}

const focusedName = (state: StackState | undefined) =>
  state?.routes[state.index ?? state.routes.length - 1]?.name

/** Finds the tab, or the recent activity list, that will be visible once all flows above it have closed. */
export function findOwnerBeneath(rootState: StackState | undefined): OwnerBeneath | null {
  const covers: OwnerBeneath['covers'] = []
  const path: string[] = []
  const stops = [['(signedIn)'], ['(merchant_root)'], ['(root)', 'recentActivity']]

  let state = rootState
  // The router wraps all of the app's own screens in one more stack.
  if (state?.routes[0]?.name === '__root') state = state.routes[0].state
  for (const names of stops) {
    const position = state?.routes.findLastIndex(({ name }) => names.includes(name)) ?? -1
    const route = state?.routes[position]
    if (!state || !route) return null
    const count = state.routes.length - 1 - position
    if (count > 0 && state.key) covers.push({ stackKey: state.key, count })
    path.push(route.name)
    state = route.state
  }
  const owner = getRouteOwner([...path, focusedName(state)])
  return { owner: owner ?? 'home', covers }
}

/** Whether any flow covers the tabs. */
export const isFlowOpen = (): boolean =>
  (findOwnerBeneath(getNavigationContainer()?.getRootState())?.covers.length ?? 0) > 0
