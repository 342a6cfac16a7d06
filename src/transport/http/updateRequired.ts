import { useEffect } from 'react'
import { routeToWithoutBackstack } from '@/navigation/routeToWithoutBackstack'
import { AppLogger } from '@/observability/AppLogger'
import { createStore } from '@/storage/createStore'
import type { IncompatibleAppVersionSource } from './incompatibleAppVersion'

// Never cleared: only restarting the app, perhaps after an update, resets it.
const isRequired = createStore(false)

export const getIsUpdateRequired = () => isRequired.getState()

export const useIsUpdateRequired = () => isRequired.useSelector((state) => state)

/** Navigates once per launch, however often it is called. Returns true for the call that navigated. */
export function navigateToUpdateRequired(source: IncompatibleAppVersionSource): boolean {
  if (isRequired.getState()) return false
  AppLogger.warn('[IncompatibleAppVersion] Routing to updateRequired', { source })
  isRequired.set(true)
  routeToWithoutBackstack('/updateRequired')
  return true
}

/** Android mounts the whole app anew when the text size or the language changes, and forgets the route. */
export function useReturnToUpdateRequired(): void {
  useEffect(() => {
    if (getIsUpdateRequired()) routeToWithoutBackstack('/updateRequired')
  }, [])
}
