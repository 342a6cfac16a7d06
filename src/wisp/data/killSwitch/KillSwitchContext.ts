/*
 * Defaults to an empty set and a setter that does nothing.
 */
import { createContext } from 'react'

type SetActive = (ids: Iterable<string>) => void

export const KillSwitchContext = createContext<readonly [active: ReadonlySet<string>, setActive: SetActive]>([
  new Set(),
  () => {},
])
