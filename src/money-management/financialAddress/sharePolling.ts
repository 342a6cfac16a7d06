export type PollingController = {
  /** Polls at least this often, in milliseconds. */
  startPolling: (interval: number) => void
  stopPolling: () => void
}

export type SharedPolling = {
  requestPolling: PollingController
  provisioningPolling: PollingController
  /** Stops polling for both clients. */
  stopAll: () => void
}

/** Lets two clients share one query's polling: it runs at the shorter requested interval, until both have stopped. */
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
