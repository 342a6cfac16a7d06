import { useEffect, useRef } from 'react'
import { getDebugSettings, setDebugSettings, useDebugSettings } from '../access/debugSettings'

/**
 * The handle lags behind a change until the next render. Whoever decides something after an await asks
 * `getDebugSettings()` instead.
 */
export function useTestMode() {
  const { testMode } = useDebugSettings()
  const testModeRef = useRef(testMode)
  useEffect(() => {
    testModeRef.current = testMode
  }, [testMode])
  return { testMode, testModeRef }
}

/** False when another change overtook this one. */
export async function persistTestMode(testMode: boolean): Promise<boolean> {
  await setDebugSettings({ testMode })
  return getDebugSettings().testMode === testMode
}
