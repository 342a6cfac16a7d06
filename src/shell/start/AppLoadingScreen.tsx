import { type ReactNode, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { OverrideThemeProvider } from '@/design-system/theme/OverrideThemeProvider'
import { launchSplash } from '@/platform/launchSplash'
import { useSession } from '@/session/records/useSession'
import { useIntl } from '@wisp/intl'
import { AccountAccessFailureActions } from './AccountAccessFailureActions'
import { appLoadingMessages } from './appLoadingMessages'
import { LumoStatusBar } from './LumoStatusBar'
import SplashScreen from './SplashScreen'
import { useConnectivity } from './useConnectivity'
import { ZorvakLogo } from './ZorvakLogo'

/** Covers the app while there is no account to show, and says so when it will not come by itself. */
export default function AppLoadingScreen() {
  return (
    <AppLoadingScreenBase>
      <AppLoadingScreenContent />
    </AppLoadingScreenBase>
  )
}

export function AppLoadingScreenBase({ children }: { children?: ReactNode }) {
  return (
    <OverrideThemeProvider theme="light">
      <LumoStatusBar theme="light" />
      <SplashScreen>
        <View style={styles.column}>{children}</View>
      </SplashScreen>
    </OverrideThemeProvider>
  )
}

export function AppLoadingScreenContent() {
  const { refreshAccount, isLoadingAccount, isLoggedIn, sessionInfo } = useSession()
  const { isOnline } = useConnectivity()
  const intl = useIntl()
  const isSlow = useIsSlow(isLoadingAccount && !sessionInfo && isLoggedIn)
  if (isSlow) return <AccountAccessFailureActions label={intl.formatMessage(appLoadingMessages.slow)} />
  // The same picture as before there were any screens, so that the start is all of a piece.
  if (isLoadingAccount || sessionInfo || !isLoggedIn) return <ZorvakLogo height={48} fill="white" />
  return (
    <AccountAccessFailureActions
      label={intl.formatMessage(isOnline ? appLoadingMessages.loadFailed : appLoadingMessages.offline)}
      isRetryLoading={isLoadingAccount}
      onRetry={() => void refreshAccount()}
    />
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

const styles = StyleSheet.create({ column: { flex: 1, alignItems: 'center', justifyContent: 'center' } })
