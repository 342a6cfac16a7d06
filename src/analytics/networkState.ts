import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network'

/** Some devices cannot tell whether the internet is reachable; being connected then counts as online. */
export function isOnlineState({ isConnected, isInternetReachable }: NetworkState): boolean {
  return isConnected !== false && isInternetReachable !== false
}

/** Assumes online if the network state cannot be read. */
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
