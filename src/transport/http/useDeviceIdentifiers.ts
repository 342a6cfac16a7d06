/*
 * Reads three device identifiers once per mount and delivers them in a single state update, so a
 * component sees either null or the finished result.
 */
import { useEffect, useState } from 'react'
import { getLsid } from './getLsid'
import { getMachineIdentifier, getPrivateMachineIdentifier } from './machineIdentifiers'
import type { DeviceIdentifiers } from './webViewCookies'

/** Null while loading. If reading fails, returns an empty object. */
export function useDeviceIdentifiers(): DeviceIdentifiers | null {
  const [identifiers, setIdentifiers] = useState<DeviceIdentifiers | null>(null)
  useEffect(() => {
    let isMounted = true
    void readDeviceIdentifiers().then((read) => {
      if (isMounted) setIdentifiers(read)
    })
    return () => {
      isMounted = false
    }
  }, [])
  return identifiers
}

async function readDeviceIdentifiers(): Promise<DeviceIdentifiers> {
  try {
    const [machineIdentifier, privateMachineIdentifier, lsid] = await Promise.all([
      getMachineIdentifier(),
      getPrivateMachineIdentifier(),
      getLsid(),
    ])
    return { machineIdentifier, privateMachineIdentifier, lsid }
  } catch {
    // One failed read rejects the whole Promise.all, so identifiers that were read are dropped
    // too. The empty object still ends the loading state, which null would not.
    return {}
  }
}
