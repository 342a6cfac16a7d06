import { useEffect } from 'react'
import { AppState } from 'react-native'
import { runAfterAndroidInteractions } from '@/platform/interactions'
import { locationPermission } from '@/platform/locationPermission'
import type { LocationPermissionState } from '@/platform/locationPermission.types'
import { readerKit } from '@/platform/readerSdk'
import { useSession } from '@/session/records/useSession'
import { createStore } from '@/storage/createStore'
import { useIsDeviceSupported } from './useIsDeviceSupported'

type PermissionStatus = LocationPermissionState['status']

/** Shared, so that a badge follows when another part of the screen asks for the permission. Null until first read. */
const permissionStore = createStore<{ status: PermissionStatus | null }>({ status: null })

async function requestLocationPermissions(): Promise<PermissionStatus> {
  const { status } = await locationPermission.request()
  permissionStore.set({ status })
  return status
}

/**
 * Whether this account can take payments on this phone. The phone is checked only once the location permission is
 * granted, and until then `isStatusLoading` stays true: show no spinner for it.
 */
export function useTapToPayStatus({ checkDeviceSupport = true } = {}) {
  const account = useSession().sessionInfo?.account
  const tapToPayStatus = account ? (account.payment_permissions?.tap_to_pay_status ?? 'unknown') : undefined
  const locationPermissionStatus = permissionStore.useSelector(({ status }) => status)

  useEffect(() => {
    const read = () =>
      runAfterAndroidInteractions(() => {
        void locationPermission.read().then(({ status }) => permissionStore.set({ status }))
      })
    read()
    // The user may have changed it in the system settings.
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') read()
    })
    return () => subscription.remove()
  }, [])

  const isAllowed = tapToPayStatus !== undefined && tapToPayStatus !== 'disabled_in_country'
  const isPermitted = locationPermissionStatus === 'granted'
  const { isDeviceSupported, deviceSupportError } = useIsDeviceSupported({
    // A build without a reader says so before anybody is asked for a permission.
    enabled: checkDeviceSupport && isAllowed && (isPermitted || readerKit === 'none'),
  })
  const isEnabled = isAllowed && isDeviceSupported === true && isPermitted

  return {
    tapToPayStatus,
    isEnabled,
    needsSetup: !isEnabled && isAllowed && isDeviceSupported === true,
    isDeviceSupported,
    deviceSupportError,
    isStatusLoading: isDeviceSupported === undefined,
    locationPermissionStatus,
    requestLocationPermissions,
  }
}
