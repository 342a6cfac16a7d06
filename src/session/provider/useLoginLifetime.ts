import { useLayoutEffect, useMemo, useRef, useState } from 'react'
import { useBiometricInteractionActions } from '@/security/biometrics/BiometricInteractionContext'
import type { Login } from './useCaptureLogin'

/** Each sign-in and each sign-out begins a new generation; switching accounts or modes does not. */
export function useLoginLifetime() {
  const [generation, setGeneration] = useState(0)
  const latest = useRef(0)
  const [beginGeneration] = useState(() => () => {
    latest.current += 1
    setGeneration(latest.current)
  })
  // A layout effect, to run before the children's effects: the arbiter rejects requests for any other generation.
  const { invalidateGeneration } = useBiometricInteractionActions()
  useLayoutEffect(() => invalidateGeneration(generation), [invalidateGeneration, generation])
  const getLogin = useMemo(
    () => (): Login => ({ generation, isCurrent: () => latest.current === generation }),
    [generation],
  )
  return { getLogin, beginGeneration }
}
