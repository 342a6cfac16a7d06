import { useState } from 'react'
import { AppLogger } from '@/observability/AppLogger'
import { requestLocationAccess } from './requestLocationAccess'

/** Asks for the location permission. Pass `dialog` to a `LocationAccessDialog`, for when the system no longer asks. */
export function useLocationAccess(request: Parameters<typeof requestLocationAccess>[0]) {
  const [isBlocked, setIsBlocked] = useState(false)
  return {
    request: async () => {
      const access = await requestLocationAccess(request)
      AppLogger.info('Location permissions', access)
      setIsBlocked(access === 'blocked')
      return access
    },
    dialog: { isVisible: isBlocked, onClose: () => setIsBlocked(false) },
  }
}
