import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network'

/** Some phones cannot tell whether the internet is reachable: a connection then counts. */
export function isOnlineState({ isConnected, isInternetReachable }: NetworkState): boolean {
  return isConnected !== false && isInternetReachable !== false
}

/** When the phone cannot say, trying is the way to find out. */
export async function isInternetAvailable(): Promise<boolean> {
  try {
    return isOnlineState(await getNetworkStateAsync())
  } catch {
    return true
  }
}

export function subscribeToNetworkReconnect(callback: () => void): { remove: () => void } {
  let wasOnline: boolean | undefined
  void isInternetAvailable().then((isOnline) => (wasOnline ??= isOnline))
  return addNetworkStateListener((state) => {
    const isOnline = isOnlineState(state)
    if (isOnline && wasOnline === false) callback()
    wasOnline = isOnline
  })
}
