export type PollingController = {
  /** At least this often, in milliseconds. */
  startPolling: (interval: number) => void
  stopPolling: () => void
}

export type SharedPolling = {
  requestPolling: PollingController
  provisioningPolling: PollingController
  /** For both. */
  stopAll: () => void
}

/** Lets two clients poll one listing: as often as the more impatient asks, until neither does. */
export function sharePolling({ startPolling, stopPolling }: PollingController): SharedPolling {
  const intervals = new Map<string, number>()
  let current: number | undefined
  const update = () => {
    const interval = intervals.size > 0 ? Math.min(...intervals.values()) : undefined
    if (interval === current) return
    current = interval
    if (interval === undefined) stopPolling()
    else startPolling(interval)
  }
  const createClient = (name: string): PollingController => ({
    startPolling: (interval) => {
      intervals.set(name, interval)
      update()
    },
    stopPolling: () => {
      intervals.delete(name)
      update()
    },
  })
  return {
    requestPolling: createClient('request'),
    provisioningPolling: createClient('provisioning'),
    stopAll: () => {
      intervals.clear()
      update()
    },
  }
}
