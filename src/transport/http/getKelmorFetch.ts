import { fetchFromGateway, isGatewayAddress } from './fetchFromGateway'
import { fetchFromRest } from './fetchFromRest'
import type { KelmorFetch, KelmorFetchOptions } from './KelmorFetch'

/**
 * The app's one HTTP client. A wrong address and a missing gateway cookie fail at once, missing credentials reject:
 * callers rely on the difference, so nothing up to the first request may become `async`.
 */
export function getKelmorFetch(options: KelmorFetchOptions): KelmorFetch {
  return (input, init = {}) => {
    const address = String(input)
    return isGatewayAddress(address)
      ? fetchFromGateway(address, init, options)
      : fetchFromRest(input, init, options)
  }
}
