import { useEffect, useMemo } from 'react'
import { type PollingController, sharePolling } from './sharePolling'

export function useFinancialAddressPollingControllers({ startPolling, stopPolling }: PollingController): {
  requestPolling: PollingController
  provisioningPolling: PollingController
} {
  // Memoized: when these functions change, the polling effects restart, and so does the provisioning timeout.
  const { requestPolling, provisioningPolling, stopAll } = useMemo(
    () => sharePolling({ startPolling, stopPolling }),
    [startPolling, stopPolling],
  )
  // Stop the previous query's polling when the query changes: the clients only have the current controllers.
  useEffect(() => stopAll, [stopAll])
  return { requestPolling, provisioningPolling }
}
