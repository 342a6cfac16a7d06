import { useState } from 'react'
import { isEqualByValue } from './isEqualByValue'

/** Keeps the previous identity while the value is deeply equal, so that effects and requests do not restart. */
export function useStable<Value>(value: Value): Value {
  const [kept, keep] = useState(() => value)
  if (isEqualByValue(kept, value)) return kept
  keep(() => value)
  return value
}
