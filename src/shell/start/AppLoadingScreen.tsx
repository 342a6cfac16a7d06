import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { OverrideThemeProvider } from '@/design-system/theme/OverrideThemeProvider'
import { useSession } from '@/session/records/useSession'
import { useIntl } from '@wisp/intl'
import { AccountAccessFailureActions } from './AccountAccessFailureActions'
import { appLoadingMessages } from './appLoadingMessages'
import { LumoStatusBar } from './LumoStatusBar'
import SplashScreen from './SplashScreen'
import { useConnectivity } from './useConnectivity'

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
  if (isLoadingAccount || sessionInfo || !isLoggedIn) return null
  return (
    <AccountAccessFailureActions
      label={intl.formatMessage(isOnline ? appLoadingMessages.loadFailed : appLoadingMessages.offline)}
      isRetryLoading={isLoadingAccount}
      onRetry={() => void refreshAccount()}
    />
  )
}

const styles = StyleSheet.create({ column: { flex: 1, alignItems: 'center', justifyContent: 'center' } })
