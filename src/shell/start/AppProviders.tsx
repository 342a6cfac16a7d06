/*
 * Nests the app's providers around its layout, from platform basics such as gestures, insets and
 * keyboard, through theme, biometrics and reauthentication, to session, tour, modals and toasts.
 * It takes no props and keeps no state. The root layout mounts it only after the start-up
 * migration has finished, so code that runs when a provider mounts can rely on that.
 */
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { KeyboardProvider } from 'react-native-keyboard-controller'
import { ModalPresentationProvider } from '@/design-system/modal/modalPresentation'
import { ThemeProvider } from '@/design-system/theme/ThemeProvider'
import { LumoToastProvider } from '@/design-system/toast/LumoToastContext'
import { NavigationTheme } from '@/navigation/NavigationTheme'
import { KelmorMobileWispProvider } from '@/money-management/core/KelmorMobileWispProvider'
import { PhoneInsets } from '@/platform/phoneInsets'
import { BiometricInteractionProvider } from '@/security/biometrics/BiometricInteractionProvider'
import { ReauthProvider } from '@/security/reauth/ReauthProvider'
import { SessionProvider } from '@/session/provider/SessionProvider'
import { AppStateProvider } from '@/shell/phases/AppStateProvider'
import { AccountHeadersProvider } from '@/transport/http/AccountHeadersProvider'
import { SpotlightTourSessionProvider } from '@/ui/screen/SpotlightTour/SpotlightTourSessionProvider'
import { AppLayout } from './AppLayout'
import { WispProviders } from './WispProviders'

/** Order matters: each provider may use all those outside it. */
export function AppProviders() {
  // The gesture root is outermost because gesture handlers work only beneath one. The app state
  // lies outside the session, so session code can reach the phase but not the other way round. The
  // layout is innermost because its hooks read both of them, and its toast host belongs to the
  // toast provider just outside it. When you add a provider, place it inside those whose hooks it
  // calls.
  return (
    <GestureHandlerRootView>
      <PhoneInsets>
        <KeyboardProvider preload={false}>
          <ThemeProvider>
            <NavigationTheme>
              <BiometricInteractionProvider>
                <ReauthProvider>
                  <AccountHeadersProvider>
                    <WispProviders>
                      <AppStateProvider>
                        <SessionProvider autoStartInitialAccountLoad={false}>
                          <KelmorMobileWispProvider>
                            <SpotlightTourSessionProvider>
                              <ModalPresentationProvider>
                                <LumoToastProvider>
                                  <AppLayout />
                                </LumoToastProvider>
                              </ModalPresentationProvider>
                            </SpotlightTourSessionProvider>
                          </KelmorMobileWispProvider>
                        </SessionProvider>
                      </AppStateProvider>
                    </WispProviders>
                  </AccountHeadersProvider>
                </ReauthProvider>
              </BiometricInteractionProvider>
            </NavigationTheme>
          </ThemeProvider>
        </KeyboardProvider>
      </PhoneInsets>
    </GestureHandlerRootView>
  )
}
