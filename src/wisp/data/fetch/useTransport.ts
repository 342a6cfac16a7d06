import useDataConfig from '../client/useDataConfig'
import type { FetchFunction } from '../operationContext'

// oxlint-disable-next-line no-restricted-globals -- where no configuration provides one, there are no credentials
const platformFetch: FetchFunction = (input, init) => fetch(input, init as RequestInit)

export const useTransport = (): FetchFunction => useDataConfig().fetch ?? platformFetch
