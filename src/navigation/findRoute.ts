/** The part of the router's state that is needed here. A branch that was never shown has no state. */
export type StackState = {
  key?: string | undefined
  type?: string | undefined
  index?: number | undefined
  routeNames?: readonly string[] | undefined
  routes: readonly StackRoute[]
}

type StackRoute = { name: string; key?: string | undefined; state?: StackState | undefined }

/** A navigator that contains the searched route, and its own route that leads there. */
export type Place = { stack: StackState; position: number; route: StackRoute }

/** Where a route is, outermost navigator first and the route itself last. Empty if it is not open. */
export function findRoute(state: StackState | undefined, key: string): Place[] {
  for (const [position, route] of state?.routes.entries() ?? []) {
    const inner = route.key === key ? [] : findRoute(route.state, key)
    if (state && (route.key === key || inner.length > 0)) return [{ stack: state, position, route }, ...inner]
  }
  return []
}
