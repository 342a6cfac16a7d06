import { changeCopy } from './changeCopy'
import { useSelected } from './useSelected'

export type Store<State> = {
  getState: () => State
  set: (next: State) => void
  /** `change` mutates a deep copy of the state's plain objects and arrays, which becomes the new state. */
  setValue: (change: (copy: State) => void) => void
  /** Restores the initial state. */
  reset: () => void
  /** Re-renders the caller when the selected value changes. `isEqual` defaults to `Object.is`. */
  useSelector: <Selected>(
    selector: (state: State) => Selected,
    isEqual?: (previous: Selected, next: Selected) => boolean,
  ) => Selected
}

/** App-wide in-memory state. Not persisted: its owner loads and saves whatever must survive a restart. */
export function createStore<State>(initialState: State): Store<State> {
  const listeners = new Set<() => void>()
  let state = initialState

  const getState = () => state
  const set = (next: State) => {
    state = next
    listeners.forEach((notify) => notify())
  }
  const subscribe = (listener: () => void) => {
    listeners.add(listener)
    return () => void listeners.delete(listener)
  }

  const source = { getState, subscribe }

  return {
    getState,
    set,
    setValue: (change) => set(changeCopy(state, change)),
    reset: () => set(initialState),
    useSelector: (selector, isEqual = Object.is) => useSelected(source, selector, isEqual),
  }
}
