import { useEffect, useMemo } from 'react'
import { type PollingController, sharePolling } from './sharePolling'

export function useFinancialAddressPollingControllers({ startPolling, stopPolling }: PollingController): {
  requestPolling: PollingController
  provisioningPolling: PollingController
} {
  // Whoever polls starts again, its deadline too, when these functions change.
  const { requestPolling, provisioningPolling, stopAll } = useMemo(
    () => sharePolling({ startPolling, stopPolling }),
    [startPolling, stopPolling],
  )
  // Its clients know only the listing of today: nobody else would stop the one before.
  useEffect(() => stopAll, [stopAll])
  return { requestPolling, provisioningPolling }
}
