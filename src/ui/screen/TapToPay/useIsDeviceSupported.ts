/*
 * Initializes the reader SDK when enabled, then asks whether this phone can act as a reader. The
 * second effect waits for isInitialized, so the check follows initialization.
 */
import { useEffect, useState } from 'react'
import { useZorvakKiosko } from '@/platform/readerSdk'
import { useIsSimulatedReader } from '@/session/access/simulatedReader'
import { checkReaderSupport, type DeviceSupport } from './checkReaderSupport'

/**
 * Undefined means not answered yet, as distinct from a negative answer.
 */
const unknown: DeviceSupport = { isDeviceSupported: undefined }

/** Checks the phone once each time it is enabled. */
export function useIsDeviceSupported({ enabled = true } = {}): DeviceSupport {
  const { initialize, isInitialized, supportsReadersOfType } = useZorvakKiosko()
  const isSimulated = useIsSimulatedReader()
  const [support, setSupport] = useState(unknown)

  useEffect(() => {
    if (enabled && !isInitialized) void initialize()
  }, [enabled, isInitialized, initialize])

  useEffect(() => {
    if (!enabled || !isInitialized) return
    let isCurrent = true
    void checkReaderSupport(supportsReadersOfType, isSimulated).then((result) => {
      if (isCurrent) setSupport(result)
    })
    // Drops a late answer from the earlier check and clears the old result, so neither is shown
    // after the inputs change.
    return () => {
      isCurrent = false
      setSupport(unknown)
    }
  }, [enabled, isInitialized, supportsReadersOfType, isSimulated])

  return support
}
