import { locationPermission } from '@/platform/locationPermission'
import type { LocationPermissionState } from '@/platform/locationPermission.types'

type Status = LocationPermissionState['status']

/**
 * Asks for the location permission unless it is granted. "blocked" means that the system no longer asks: only its
 * settings can grant it.
 */
export async function requestLocationAccess(request: () => Promise<Status>): Promise<Status | 'blocked'> {
  const { status, canAskAgain } = await locationPermission.read()
  if (status === 'granted') return status
  return canAskAgain ? request() : 'blocked'
}
