import { getRouteOwner, type RouteOwner } from './routeOwner'

/** As much of the router's state as it takes to find one's way; a branch that was never shown has none. */
export type StackState = {
  key?: string | undefined
  type?: string | undefined
  index?: number | undefined
  routes: readonly { name: string; key?: string | undefined; state?: StackState | undefined }[]
}

export type OwnerBeneath = {
  owner: RouteOwner
  /** How much lies on top of it, in each stack from the outside in. */
  covers: { stackKey: string; count: number }[]
}

const focusedName = (state: StackState | undefined) =>
  state?.routes[state.index ?? state.routes.length - 1]?.name

/** The tab, or the list of recent activity, that shows again once every flow over it has closed. */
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
