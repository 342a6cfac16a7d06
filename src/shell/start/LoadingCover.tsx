import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { leaveAnyway } from '@/navigation/leaveAnyway'
import { router } from '@/navigation/router'
import { launchSplash } from '@/platform/launchSplash'
import { useAppPhase } from '@/session/phase/AppStateContext'
import { useSessionLoading } from '@/session/records/useSession'
import AppLoadingScreen from './AppLoadingScreen'

/** Covers every screen when the account fails to load or takes too long, so the user always has a way out. */
export function LoadingCover() {
  const { kind } = useAppPhase()
  const { isLoadingAccount, isLoggedIn } = useSessionLoading()
  const hasFailed = kind === 'bootstrap_error'
  const isSlow = useIsSlow((hasFailed || kind === 'loading_session') && isLoadingAccount && isLoggedIn)
  const isShown = hasFailed || isSlow

  useEffect(() => {
    // Otherwise the sign-in sheet would be above the cover.
    if (isShown && router.canDismiss()) leaveAnyway(router.dismissAll)
  }, [isShown])

  if (!isShown) return null
  return (
    <View style={styles.cover}>
      <AppLoadingScreen isSlow={isSlow} />
    </View>
  )
}

/** Long enough for a poor connection, short enough for a user who sees no progress. */
const patienceMs = 8000

function useIsSlow(isWaiting: boolean): boolean {
  const [isSlow, setIsSlow] = useState(false)
  useEffect(() => {
    if (!isWaiting) return
    const timer = setTimeout(() => {
      // The native splash screen is still covering the app.
      launchSplash.hide()
      setIsSlow(true)
    }, patienceMs)
    return () => {
      clearTimeout(timer)
      setIsSlow(false)
    }
  }, [isWaiting])
  return isSlow
}

const styles = StyleSheet.create({ cover: { ...StyleSheet.absoluteFill, zIndex: 10_000 } })
