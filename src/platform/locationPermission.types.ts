export type LocationPermissionState = {
  status: 'granted' | 'denied' | 'undetermined'
  /** False once the system no longer shows its prompt. Only its settings can grant the permission then. */
  canAskAgain: boolean
}

/** The permission to read the location while the app is in use. */
export type LocationPermission = {
  read: () => Promise<LocationPermissionState>
  request: () => Promise<LocationPermissionState>
}
