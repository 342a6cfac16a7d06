import { useFocusEffect } from 'expo-router'
import { useCallback } from 'react'
import { useSession } from '@/session/records/useSession'
import { useLatest } from '@/utils/useLatest'
import { useReader } from './reader/useReader'
import { useLocationAccess } from './useLocationAccess'
import type { useTapToPayStatus } from './useTapToPayStatus'

/** The phone's reader for a screen that takes cards, and the permission that the reader needs. */
export function useTapToPayReader(
  { locationPermissionStatus, requestLocationPermissions }: ReturnType<typeof useTapToPayStatus>,
  options?: { enabled: boolean },
) {
  const { sessionInfo, testMode } = useSession()
  const reader = useReader(locationPermissionStatus, sessionInfo?.account, testMode, options)
  const permission = useLocationAccess(requestLocationPermissions)

  // A missing address is looked for again when the user returns from adding it. Any earlier, the error comes back.
  const resetPermanentError = useLatest(reader.resetPermanentError)
  useFocusEffect(useCallback(() => resetPermanentError.current?.(), [resetPermanentError]))

  return { reader, permission }
}
