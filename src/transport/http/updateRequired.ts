import { routeToWithoutBackstack } from '@/navigation/routeToWithoutBackstack'
import { AppLogger } from '@/observability/AppLogger'
import { createStore } from '@/storage/createStore'
import type { IncompatibleAppVersionSource } from './incompatibleAppVersion'

// Never cleared: only a restart, with a newer version perhaps, gives the app another chance.
const isRequired = createStore(false)

export const getIsUpdateRequired = () => isRequired.getState()

export const useIsUpdateRequired = () => isRequired.useSelector((state) => state)

/** Happens once a run, however many answers ask for it. True for the call that did it. */
export function navigateToUpdateRequired(source: IncompatibleAppVersionSource): boolean {
  if (isRequired.getState()) return false
  AppLogger.warn('[IncompatibleAppVersion] Routing to updateRequired', { source })
  isRequired.set(true)
  routeToWithoutBackstack('/updateRequired')
  return true
}
