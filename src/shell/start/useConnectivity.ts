import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network'
import { useEffect, useMemo, useState } from 'react'
import { isOnlineState } from '@/analytics/networkState'
import { AppLogger } from '@/observability/AppLogger'

/** Online until the phone says otherwise. */
export function useConnectivity(): { isOnline: boolean } {
  const [isOnline, setIsOnline] = useState(true)

  useEffect(() => {
    // The first answer may be older than a change that has been reported meanwhile, or come too late for anyone.
    let isOutdated = false
    let isMounted = true
    const subscription = addNetworkStateListener((state) => {
      isOutdated = true
      setIsOnline(isOnlineState(state))
    })
    getNetworkStateAsync().then(
      (state) => {
        if (isMounted && !isOutdated) setIsOnline(isOnlineState(state))
      },
      (error: unknown) => {
        if (isMounted) AppLogger.warn('Could not get initial network state', error)
      },
    )
    return () => {
      isMounted = false
      subscription.remove()
    }
  }, [])

  // Callers hang effects on the record.
  return useMemo(() => ({ isOnline }), [isOnline])
}
