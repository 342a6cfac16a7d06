/*
 * Frames the signed-out screens: a light-themed stack that starts at the full-screen index route
 * and opens sign-in and sign-up as modals. Mounting it also turns the privacy screen off.
 */
import { useEffect } from 'react'
import { OverrideThemeProvider } from '@/design-system/theme/OverrideThemeProvider'
import createScreenOptions from '@/navigation/createScreenOptions'
import LumoStack from '@/navigation/LumoStack'
import { NavigationTheme } from '@/navigation/NavigationTheme'
import { AppLogger } from '@/observability/AppLogger'
import { PrivacyScreenModule } from '@/security/privacy/PrivacyScreenModule'

export function SignedOutLayout() {
  // Runs once per mount. When the module is absent, the optional chaining skips the whole chain,
  // catch included. A rejection is only logged, so the screens show either way.
  useEffect(() => {
    // Nothing is sensitive yet, and users may want to share screenshots of these screens to get help.
    PrivacyScreenModule?.setEnabled(false).catch((error: unknown) =>
      AppLogger.warn('Failed to disable privacy screen in signed-out flow', { error }),
    )
  }, [])

  return (
    <OverrideThemeProvider theme="light">
      <NavigationTheme>
        <LumoStack initialRouteName="index">
          <LumoStack.Screen name="(signIn)" options={createScreenOptions({ kind: 'modal' })} />
          <LumoStack.Screen
            name="(signUp)"
            options={createScreenOptions({ kind: 'modal', gestureEnabled: false })}
          />
          <LumoStack.Screen name="index" options={createScreenOptions({ kind: 'fullScreen' })} />
        </LumoStack>
      </NavigationTheme>
    </OverrideThemeProvider>
  )
}
