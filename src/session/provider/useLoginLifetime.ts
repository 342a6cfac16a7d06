import { useMemo, useRef, useState } from 'react'
import type { Login } from './useCaptureLogin'

/** Each sign-in and each sign-out begins a new generation; switching accounts or modes does not. */
export function useLoginLifetime() {
  const [generation, setGeneration] = useState(0)
  const latest = useRef(0)
  const [beginGeneration] = useState(() => () => {
    latest.current += 1
    setGeneration(latest.current)
  })
  const getLogin = useMemo(
    () => (): Login => ({ generation, isCurrent: () => latest.current === generation }),
    [generation],
  )
  return { getLogin, beginGeneration }
}
