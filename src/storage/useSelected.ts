import { useState, useSyncExternalStore } from 'react'

type Source<State> = { getState: () => State; subscribe: (listener: () => void) => () => void }
type Selector<State, Selected> = (state: State) => Selected
type IsEqual<Selected> = (previous: Selected, next: Selected) => boolean

/**
 * Caches the selection per state and selector; otherwise a selector that builds a new array each time would cause an
 * infinite render loop. An equal selection keeps its identity.
 */
function rememberSelection<State, Selected>() {
  let latest: { state: State; selector: Selector<State, Selected>; value: Selected } | undefined
  return (state: State, selector: Selector<State, Selected>, isEqual: IsEqual<Selected>): Selected => {
    if (latest && Object.is(latest.state, state) && latest.selector === selector) return latest.value
    const next = selector(state)
    latest = { state, selector, value: latest && isEqual(latest.value, next) ? latest.value : next }
    return latest.value
  }
}

export function useSelected<State, Selected>(
  { getState, subscribe }: Source<State>,
  selector: Selector<State, Selected>,
  isEqual: IsEqual<Selected>,
): Selected {
  const [select] = useState(() => rememberSelection<State, Selected>())
  return useSyncExternalStore(subscribe, () => select(getState(), selector, isEqual))
}
