import { getNavigationContainer } from './getNavigationContainer'

type Params = { screen?: string; params?: Params } | undefined
type Route = { name: string; params?: object | undefined; state?: State | undefined }
type State = { index?: number | undefined; routes: readonly Route[] }

/** The current route's segments, for event handlers. A hook would re-render its caller on every navigation. */
export function getFocusedSegments(): string[] {
  const names: string[] = []
  let route: Route | undefined
  let state: State | undefined = getNavigationContainer()?.getRootState()
  while (state) {
    route = state.routes[state.index ?? state.routes.length - 1]
    if (route && route.name !== '__root') names.push(route.name)
    state = route?.state
  }
  // Nested screens that have not been rendered yet are described in the params.
  for (let params = route?.params as Params; params?.screen; params = params.params) names.push(params.screen)
  const segments = names.flatMap((name) => name.split('/')).filter(Boolean)
  return segments.at(-1) === 'index' ? segments.slice(0, -1) : segments
}
