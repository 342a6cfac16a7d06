import { useInsertionEffect, useRef } from 'react'

/**
 * A holder, always the same one, whose `current` is the value of the latest render. For effects, timers and callbacks,
 * not for use during a render.
 */
export function useLatest<Value>(value: Value): { readonly current: Value } {
  const latest = useRef(value)
  // Before all other effects of the same render.
  useInsertionEffect(() => {
    latest.current = value
  })
  return latest
}
