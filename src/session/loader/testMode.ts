import { useEffect, useRef } from 'react'
import { getDebugSettings, setDebugSettings, useDebugSettings } from '../access/debugSettings'

/** `testModeRef` lags behind a change until the next render. After an await, read `getDebugSettings()` instead. */
export function useTestMode() {
  const { testMode } = useDebugSettings()
  const testModeRef = useRef(testMode)
  useEffect(() => {
    testModeRef.current = testMode
  }, [testMode])
  return { testMode, testModeRef }
}

/** Resolves to false if a later change has overridden this one. */
export async function persistTestMode(testMode: boolean): Promise<boolean> {
  await setDebugSettings({ testMode })
  return getDebugSettings().testMode === testMode
}
