import { useState } from 'react'

/** Lets a handler show the nearest error boundary, which by itself catches only what is thrown during render. */
export function useErrorBoundary() {
  const [failure, setFailure] = useState<{ error: unknown }>()
  const [boundary] = useState(() => ({ showBoundary: (error: unknown) => setFailure({ error }) }))
  if (failure) throw failure.error
  return boundary
}
