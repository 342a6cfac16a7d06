import { useState } from 'react'

/** Returns `value`, or, while `error` is set, the last value seen without an error. */
export function useLastGoodValue<Value>(error: unknown, value: Value): Value {
  const [good, keep] = useState(() => value)
  if (error) return good
  if (!Object.is(good, value)) keep(() => value)
  return value
}
