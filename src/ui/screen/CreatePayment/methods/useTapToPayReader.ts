import { useFocusEffect } from 'expo-router'
import { useCallback, useState } from 'react'
import { AppLogger } from '@/observability/AppLogger'
import { useSession } from '@/session/records/useSession'
import { useReader } from '@/ui/screen/TapToPay/reader/useReader'
import { requestLocationAccess } from '@/ui/screen/TapToPay/requestLocationAccess'
import type { useTapToPayStatus } from '@/ui/screen/TapToPay/useTapToPayStatus'
import { useLatest } from '@/utils/useLatest'

/** The reader and the permission that it needs, which is asked for only when the user wants to tap. */
export function useTapToPayReader(
  { locationPermissionStatus, requestLocationPermissions }: ReturnType<typeof useTapToPayStatus>,
  isWanted: boolean,
) {
  const { sessionInfo, testMode } = useSession()
  const reader = useReader(locationPermissionStatus, sessionInfo?.account, testMode, { enabled: isWanted })
  const [isBlocked, setIsBlocked] = useState(false)

  // A missing address is looked for again when the user returns from adding it. Any earlier, the error comes back.
  const resetPermanentError = useLatest(reader.resetPermanentError)
  useFocusEffect(useCallback(() => resetPermanentError.current?.(), [resetPermanentError]))

  return {
    reader,
    permission: {
      request: () =>
        void requestLocationAccess(requestLocationPermissions).then((access) => {
          AppLogger.info('Location permissions', access)
          setIsBlocked(access === 'blocked')
        }),
      dialog: { isVisible: isBlocked, onClose: () => setIsBlocked(false) },
    },
  }
}
