import { isEqualByValue } from '@/observability/isEqualByValue'
import { useState } from 'react'

/** The same value for as long as its content is the same, so that an equal record starts no request. */
export function useStable<Value>(value: Value): Value {
  const [kept, keep] = useState(() => value)
  if (isEqualByValue(kept, value)) return kept
  keep(() => value)
  return value
}
