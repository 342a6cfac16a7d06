import { fetchFromGateway, isGatewayAddress } from './fetchFromGateway'
import { fetchFromRest } from './fetchFromRest'
import type { KelmorFetch, KelmorFetchOptions } from './KelmorFetch'

/**
 * The app's only HTTP client. An invalid URL or a missing gateway cookie throws synchronously, while missing
 * credentials reject. Callers rely on the difference, so nothing before the request is sent may become `async`.
 */
export function getKelmorFetch(options: KelmorFetchOptions): KelmorFetch {
  return (input, init = {}) => {
    const address = String(input)
    return isGatewayAddress(address)
      ? fetchFromGateway(address, init, options)
      : fetchFromRest(input, init, options)
  }
}
