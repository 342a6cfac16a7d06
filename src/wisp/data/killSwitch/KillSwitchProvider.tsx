/*
 * Bridges the module-level set of active ids into React context, so a change made outside React
 * also re-renders the readers.
 */
import { createContext, type ReactNode, useMemo, useSyncExternalStore } from 'react'
import { getActiveKillSwitches, setActiveKillSwitches, subscribeToKillSwitches } from './activeKillSwitches'

type SetActive = (ids: Iterable<string>) => void

export const KillSwitchContext = createContext<readonly [active: ReadonlySet<string>, setActive: SetActive]>([
  new Set(),
  () => {},
])

export function KillSwitchProvider({ children }: { children?: ReactNode }) {
  // Relies on each update installing a new Set, since a set changed in place would look the same.
  const active = useSyncExternalStore(subscribeToKillSwitches, getActiveKillSwitches, getActiveKillSwitches)
  // Memoized: every `KillSwitch` re-renders when the pair changes.
  const value = useMemo(() => [active, setActiveKillSwitches] as const, [active])
  return <KillSwitchContext value={value}>{children}</KillSwitchContext>
}
