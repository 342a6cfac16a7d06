import { useSyncExternalStore } from 'react'
import { AppState } from 'react-native'

const MINUTE = 60_000

const listeners = new Set<() => void>()
let stopClock: (() => void) | undefined
let now = 0

/** React needs the same value until it is notified. Also true while no timer runs, and after the clock was set. */
function readNow(): number {
  const time = Date.now()
  if (Math.abs(time - now) >= MINUTE) now = time
  return now
}

function startClock() {
  const tick = () => {
    now = Date.now()
    for (const notify of listeners) notify()
  }
  const timer = setInterval(tick, MINUTE)
  const subscription = AppState.addEventListener('change', (state) => state === 'active' && tick())
  return () => {
    clearInterval(timer)
    subscription.remove()
  }
}

function subscribe(notify: () => void) {
  listeners.add(notify)
  stopClock ??= startClock()
  return () => {
    listeners.delete(notify)
    if (listeners.size > 0) return
    stopClock?.()
    stopClock = undefined
  }
}

/**
 * The time in milliseconds, renewed each minute and when the user returns to the app. Give it as an argument to whatever
 * a render writes about "today" or "5 minutes ago": React Compiler keeps the result of a function that reads the clock
 * itself. With `select`, the component renders again only when the selected value changes.
 */
export function useNow(): number
export function useNow<Value extends string | number | boolean | null>(select: (now: number) => Value): Value
export function useNow(select: (now: number) => unknown = Number) {
  return useSyncExternalStore(subscribe, () => select(readNow()))
}
