import { useState } from 'react'
import { isEqualByValue } from './isEqualByValue'

/** The same value for as long as its content is the same, so that an equal record starts nothing anew. */
export function useStable<Value>(value: Value): Value {
  const [kept, keep] = useState(() => value)
  if (isEqualByValue(kept, value)) return kept
  keep(() => value)
  return value
}
