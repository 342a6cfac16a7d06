import { useState } from 'react'

/** While there is an error, the last value that came without one. */
export function useLastGoodValue<Value>(error: unknown, value: Value): Value {
  const [good, keep] = useState(() => value)
  if (error) return good
  if (!Object.is(good, value)) keep(() => value)
  return value
}
