type Listener = () => void

let active: ReadonlySet<string> = new Set()
const listeners = new Set<Listener>()

/** The active kill switches: `KillSwitch` ids, operation names and component names. */
export const getActiveKillSwitches = () => active

export function setActiveKillSwitches(ids: Iterable<string>): void {
  active = new Set(ids)
  for (const listener of listeners) listener()
}

export function subscribeToKillSwitches(listener: Listener): () => void {
  listeners.add(listener)
  return () => {
    listeners.delete(listener)
  }
}
