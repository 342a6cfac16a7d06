/*
 * Simulates the location permission in a browser. The state lives in local storage, so an answer
 * survives a reload; a request asks in a simulated dialog, stores the choice and returns the state
 * read back.
 */
import type { LocationPermission, LocationPermissionState } from './locationPermission.types'
import { askInNativeDialog } from './nativeDialog.web'

declare global {
  // The permission until the user changes it. Tests set it before the app starts.
  var tillbookLocationPermission: LocationPermissionState | undefined
}

const key = 'phone.location.permission'

/**
 * A stored answer wins over the global preset, and that over the default. A missing entry parses
 * to null and so falls through.
 */
export const readLocationPermission = (): LocationPermissionState =>
  (JSON.parse(localStorage.getItem(key) ?? 'null') as LocationPermissionState | null) ??
  globalThis.tillbookLocationPermission ?? { status: 'undetermined', canAskAgain: true }

export const writeLocationPermission = (state: LocationPermissionState): void =>
  localStorage.setItem(key, JSON.stringify(state))

// Nothing reads the real location, so the browser's own permission is not asked for.
export const locationPermission: LocationPermission = {
  read: async () => readLocationPermission(),
  async request() {
    const before = readLocationPermission()
    if (before.status === 'granted' || !before.canAskAgain) return before
    const choice = await askInNativeDialog(
      'Location',
      ["Allow Tillbook to access this device's location?"],
      [
        ['granted', { label: 'While using the app', tone: 'main' }],
        ['denied', { label: "Don't allow" }],
        ['blocked', { label: "Don't allow, and don't ask again" }],
      ],
    )
    // Escape gives no choice, so nothing is stored and the earlier state is returned. 'blocked' is
    // stored as denied with `canAskAgain` false, which makes the next request return without a
    // dialog.
    if (choice) {
      writeLocationPermission({
        status: choice === 'granted' ? 'granted' : 'denied',
        canAskAgain: choice !== 'blocked',
      })
    }
    return readLocationPermission()
  },
}
