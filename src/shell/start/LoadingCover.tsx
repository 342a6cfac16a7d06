import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { leaveAnyway } from '@/navigation/leaveAnyway'
import { router } from '@/navigation/router'
import { launchSplash } from '@/platform/launchSplash'
import { useAppPhase } from '@/session/phase/AppStateContext'
import { useSessionLoading } from '@/session/records/useSession'
import AppLoadingScreen from './AppLoadingScreen'

/** Lies over every screen when the account fails to load or takes too long: whichever waits, a way on shows. */
export function LoadingCover() {
  const { kind } = useAppPhase()
  const { isLoadingAccount, isLoggedIn } = useSessionLoading()
  const hasFailed = kind === 'bootstrap_error'
  const isSlow = useIsSlow((hasFailed || kind === 'loading_session') && isLoadingAccount && isLoggedIn)
  const isShown = hasFailed || isSlow

  useEffect(() => {
    // The sheet for signing in would lie above it.
    if (isShown && router.canDismiss()) leaveAnyway(router.dismissAll)
  }, [isShown])

  if (!isShown) return null
  return (
    <View style={styles.cover}>
      <AppLoadingScreen isSlow={isSlow} />
    </View>
  )
}

/** Long enough for a poor connection, short enough for a person who sees nothing move. */
const patienceMs = 8000

function useIsSlow(isWaiting: boolean): boolean {
  const [isSlow, setIsSlow] = useState(false)
  useEffect(() => {
    if (!isWaiting) return
    const timer = setTimeout(() => {
      // The phone's own picture still lies over everything.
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
