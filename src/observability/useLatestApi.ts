import { useObservabilityApi } from './ObservabilityApiContext'
import { useLatest } from './useLatest'

/** The clients that the component's latest render saw, for functions that outlive a render. */
export const useLatestApi = () => useLatest(useObservabilityApi())
