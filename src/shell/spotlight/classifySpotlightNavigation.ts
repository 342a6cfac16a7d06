export type StackState = { index: number; routes: readonly { key: string; name: string }[] }

type StackRoute = StackState['routes'][number]

/** Finds the watched route, whether it is on top or covered by other screens. */
export function resolveSpotlightRoot(
  { index, routes }: StackState,
  rootName: string,
): StackRoute | undefined {
  if (!routes[index]) return undefined
  return routes.slice(0, index + 1).findLast(({ name }) => name === rootName)
}

/** Whether the user has left the watched route. A reauthentication does not count as leaving. */
export function classifySpotlightNavigation(
  state: StackState,
  rootName: string,
  previousRootKey: string | undefined,
  isReauthActive: boolean,
): 'departed' | 'retained' {
  const root = resolveSpotlightRoot(state, rootName)
  const focused = state.routes[state.index]
  if (!root || !focused) return 'departed'
  if (previousRootKey !== undefined && previousRootKey !== root.key) return 'departed'
  if (focused.key === root.key) return 'retained'
  const isReauth = rootName === '(merchant_root)' && focused.name === 'reauthentication' && isReauthActive
  return isReauth ? 'retained' : 'departed'
}
