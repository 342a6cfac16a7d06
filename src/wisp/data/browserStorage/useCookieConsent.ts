/*
 * Binds the consent functions to the configured storage and the reports, so that callers pass
 * neither. The returned object changes only when one of those two does.
 */
import { useMemo } from 'react'
import { useReports } from '@/observability/useReports'
import { consentStore } from './consentStore'
import { useConfiguredStorage } from './useBrowserStorage'

export function useCookieConsent() {
  const storage = useConfiguredStorage()
  const reports = useReports()
  // The consent banner uses these as effect dependencies.
  return useMemo(
    () => ({
      allowAll: () => consentStore.allowAll(storage, reports),
      shouldShowBanner: () => consentStore.shouldShowBanner(storage, reports),
      rejectAll: () => consentStore.rejectAll(storage, reports),
      // Listeners are removed by identity, so `unwatchPermissions` needs the same function that
      // was passed here.
      watchPermissions: (listener: () => void) => consentStore.watchPermissions(storage, reports, listener),
      unwatchPermissions: (listener: () => void) =>
        consentStore.unwatchPermissions(storage, reports, listener),
    }),
    [storage, reports],
  )
}
