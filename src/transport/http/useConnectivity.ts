import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network'
import { useEffect, useMemo, useState } from 'react'
import { isOnlineState } from '@/analytics/networkState'
import { AppLogger } from '@/observability/AppLogger'

/** Assumes that the phone is online until it reports otherwise. */
export function useConnectivity(): { isOnline: boolean } {
  const [isOnline, setIsOnline] = useState(true)

  useEffect(() => {
    // The initial query may resolve after a newer change event, or after unmount.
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

  // Memoized because callers use the object as an effect dependency.
  return useMemo(() => ({ isOnline }), [isOnline])
}
