import { useInsertionEffect, useRef } from 'react'

/**
 * A stable ref whose `current` is the value from the latest render. For effects, timers and callbacks; do not read it
 * during render.
 */
export function useLatest<Value>(value: Value): { readonly current: Value } {
  const latest = useRef(value)
  // Runs before the layout and passive effects of the same commit.
  useInsertionEffect(() => {
    latest.current = value
  })
  return latest
}
