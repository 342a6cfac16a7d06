/*
 * Decides between the signed-in screens and a loading overlay, and nests the providers that those
 * screens need. The session feeds everything below it: its user and account form, with the mode,
 * the cache scope of the feature flags. Tokens are handed down through render functions, so the
 * order of nesting is also the order in which the layers can use them.
 */
import { useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, { FadeOut } from 'react-native-reanimated'
import { PrivacyScreen } from '@/security/privacy/PrivacyScreen'
import { ReauthPresenter } from '@/security/reauth/ReauthPresenter'
import { EnablementsProvider } from '@/session/access/enablements'
import { FeatureFlagV2Provider } from '@/session/access/FeatureFlagV2Provider'
import { WispErrorsFeatureFlagSync, WispMetricsFeatureFlagSync } from '@/session/access/observabilitySwitches'
import { EnvironmentProvider } from '@/session/environments/EnvironmentProvider'
import { useAppPhase } from '@/session/phase/AppStateContext'
import { CurrentSessionProvider } from '@/session/records/CurrentSessionProvider'
import type { SessionInfo } from '@/session/records/SessionInfo'
import { useSession } from '@/session/records/useSession'
import { DarklaunchTokenPermissionEnforcement } from '@/transport/tokens/DarklaunchTokenPermissionEnforcement'
import { WithMobileToken } from '@/transport/tokens/WithMobileToken'
import { LoadingScreen } from '@/ui/kit/LoadingScreen'
import { useInitializeWhatsNew } from '@/ui/screen/Home/whatsNew/useInitializeWhatsNew'
import { MerchantExperienceProviders } from './MerchantExperienceProviders'
import { SignedInAnalyticsEffects } from './SignedInAnalyticsEffects'
import { SignedInFeatureFlagEffects } from './SignedInFeatureFlagEffects'
import { SignedInLayout } from './SignedInLayout'
import AppLoadingScreen from './start/AppLoadingScreen'
import { TestModeBanner } from './TestModeBanner'
import { useReaderTokenProvider } from './useReaderTokenProvider'

/**
 * Kept outside the component so that every render passes the same object.
 */
const flagPermissions = { Query_v2EvaluateFeatureFlagsV2: true } as const

/**
 * Declared once at module level: a component created during a render would be a new type each time
 * and would remount.
 */
const SignedInLoadingScreen = () => <LoadingScreen />

/** The root of all signed-in screens. Shows the loading screen until there is a session. */
export default function Layout() {
  // The two parts below are not opposites: with a session still held in phase 'signed_out', or
  // with none in 'bootstrap_error', neither the providers nor the loading screen shows.
  const { sessionInfo } = useSession()
  const phase = useAppPhase()
  const tokenProvider = useReaderTokenProvider()
  useInitializeWhatsNew()
  return (
    <View style={StyleSheet.absoluteFill}>
      {sessionInfo && phase.kind !== 'signed_out' && (
        <SessionProviders session={sessionInfo} tokenProvider={tokenProvider} />
      )}
      <View style={styles.overlay}>
        {/* After a failure, `LoadingCover` shows the same screen above everything. */}
        {!sessionInfo && phase.kind !== 'bootstrap_error' && (
          <Animated.View exiting={FadeOut} style={StyleSheet.absoluteFill}>
            <AppLoadingScreen />
          </Animated.View>
        )}
      </View>
    </View>
  )
}

type SessionProvidersProps = { session: SessionInfo; tokenProvider: () => Promise<string> }

/**
 * Split from Layout so that it can rely on a session, and so that its hooks run just while there
 * is one.
 */
function SessionProviders({ session, tokenProvider }: SessionProvidersProps) {
  // The mode belongs to the scope as much as the account does. Account 'b' gets the key 'b:test'
  // in test mode and 'b:live' otherwise, so a mode change alone also gives a new scope.
  const { testMode } = useSession()
  const userId = session.user.token
  const accountId = session.account.token
  // Memoized: a new scope object resets the flags.
  const cacheScope = useMemo(() => ({ userId, accountId, testMode }), [userId, accountId, testMode])

  // The flag provider gets flagToken from the permission layer around it, while the merchant
  // providers keep using token. TestModeBanner stands beside the flag layers rather than inside
  // them, so it does not depend on them to render it.
  return (
    <CurrentSessionProvider session={session}>
      <WithMobileToken loadingComponent={SignedInLoadingScreen}>
        {(token, compartmentId, requestScope) => (
          <EnvironmentProvider token={token} compartmentId={compartmentId}>
            <DarklaunchTokenPermissionEnforcement
              token={token}
              permissions={flagPermissions}
              routeName="kelmor-mobile-app"
              componentName="FeatureFlagV2Provider"
            >
              {(flagToken) => (
                <FeatureFlagV2Provider
                  token={flagToken}
                  requestScope={requestScope}
                  cacheScope={cacheScope}
                  cacheHydrationFallback={<SignedInLoadingScreen />}
                >
                  <EnablementsProvider>
                    <WispErrorsFeatureFlagSync scope={cacheScope} />
                    <WispMetricsFeatureFlagSync scope={cacheScope} />
                    <PrivacyScreen />
                    <SignedInFeatureFlagEffects />
                    <SignedInAnalyticsEffects />
                    <ReauthPresenter />
                    <MerchantExperienceProviders
                      token={token}
                      compartmentId={compartmentId}
                      accountToken={accountId}
                      testMode={testMode}
                      kioskoScopeKey={`${accountId}:${testMode ? 'test' : 'live'}`}
                      tokenProvider={tokenProvider}
                    >
                      <SignedInLayout />
                    </MerchantExperienceProviders>
                  </EnablementsProvider>
                </FeatureFlagV2Provider>
              )}
            </DarklaunchTokenPermissionEnforcement>
            <TestModeBanner />
          </EnvironmentProvider>
        )}
      </WithMobileToken>
    </CurrentSessionProvider>
  )
}

/**
 * The overlay lies above the providers, so the loading screen fades out over them once the session
 * arrives. It stays mounted when empty, and box-none lets touches through to the screens beneath.
 */
const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, zIndex: 9999, pointerEvents: 'box-none' },
})
