import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { OverrideThemeProvider } from '@/design-system/theme/OverrideThemeProvider'
import { useSession } from '@/session/records/useSession'
import { useConnectivity } from '@/transport/http/useConnectivity'
import { LumoStatusBar } from '@/ui/kit/splash/LumoStatusBar'
import SplashScreen from '@/ui/kit/splash/SplashScreen'
import { ZorvakLogo } from '@/ui/kit/splash/ZorvakLogo'
import { useIntl } from '@wisp/intl'
import { AccountAccessFailureActions } from './AccountAccessFailureActions'
import { appLoadingMessages } from './appLoadingMessages'

type AppLoadingScreenProps = {
  /** The load is taking so long that the user should be told. */
  isSlow?: boolean | undefined
}

/** Covers the app while no account is loaded, and offers a way out if loading fails or is slow. */
export default function AppLoadingScreen({ isSlow }: AppLoadingScreenProps) {
  return (
    <AppLoadingScreenBase>
      <AppLoadingScreenContent isSlow={isSlow} />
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

export function AppLoadingScreenContent({ isSlow = false }: AppLoadingScreenProps) {
  const { refreshAccount, isLoadingAccount, isLoggedIn, sessionInfo } = useSession()
  const { isOnline } = useConnectivity()
  const intl = useIntl()
  if (isSlow) return <AccountAccessFailureActions label={intl.formatMessage(appLoadingMessages.slow)} />
  // The same logo as on the splash screen, so that the launch looks seamless.
  if (isLoadingAccount || sessionInfo || !isLoggedIn) return <ZorvakLogo height={48} fill="white" />
  return (
    <AccountAccessFailureActions
      label={intl.formatMessage(isOnline ? appLoadingMessages.loadFailed : appLoadingMessages.offline)}
      isRetryLoading={isLoadingAccount}
      onRetry={() => void refreshAccount()}
    />
  )
}

const styles = StyleSheet.create({ column: { flex: 1, alignItems: 'center', justifyContent: 'center' } })
