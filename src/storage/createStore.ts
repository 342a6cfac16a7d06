import { changeCopy } from './changeCopy'
import { useSelected } from './useSelected'

export type Store<State> = {
  getState: () => State
  set: (next: State) => void
  /** The function changes a copy in place: records (also nested ones) and lists. */
  setValue: (change: (copy: State) => void) => void
  /** Back to the state it was created with. */
  reset: () => void
  /** Draws the caller again when the selected value changes; without `isEqual`, when it is another object. */
  useSelector: <Selected>(
    selector: (state: State) => Selected,
    isEqual?: (previous: Selected, next: Selected) => boolean,
  ) => Selected
}

/** A piece of app-wide state in memory. Whoever owns it loads and writes what must survive a restart. */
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
