/*
 * Reads or requests the foreground location permission through expo-location, and cuts each
 * response down to the two fields that the web version also returns.
 */
import {
  getForegroundPermissionsAsync,
  type LocationPermissionResponse,
  requestForegroundPermissionsAsync,
} from 'expo-location'
import type { LocationPermission } from './locationPermission.types'

const toState = ({ status, canAskAgain }: LocationPermissionResponse) => ({ status, canAskAgain })

export const locationPermission: LocationPermission = {
  read: async () => toState(await getForegroundPermissionsAsync()),
  request: async () => toState(await requestForegroundPermissionsAsync()),
}
