/*
 * Wraps the set-up's content in the providers it needs and hands the widget's id to the lock and
 * to the content. The order matters: the lock uses the translated texts and the biometric actions
 * from above it, and the session provider sits inside the lock, so no account is loaded before the
 * lock opens.
 */
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { ThemeProvider } from '@/design-system/theme/ThemeProvider'
import { useDisplayIntlConfig } from '@/intl/useDisplayIntlConfig'
import { ObservabilityProvider } from '@/observability/ObservabilityProvider'
import { BiometricInteractionProvider } from '@/security/biometrics/BiometricInteractionProvider'
import { getDeviceTimeZone } from '@/transport/http/useDisplayTimeZone'
import { IntlProvider } from '@wisp/intl'
import { WidgetConfigContent } from './WidgetConfigContent'
import { WidgetLock } from './WidgetLock'
import { WidgetSessionProvider } from './WidgetSessionProvider'

/**
 * One object for all three switches: errors, metrics and analytics are disabled in this root.
 */
const off = { disabled: true }

/** The app's second root, which the launcher starts to set a widget up. It has no router and no app phases. */
export function WidgetConfigApp({ widgetId }: { widgetId: number }) {
  return (
    <ThemeProvider>
      <GestureHandlerRootView style={styles.fill}>
        <SafeAreaProvider>
          <ObservabilityProvider
            service="kelmor-mobile-app"
            project="mobile_apps"
            errors={off}
            metrics={off}
            analytics={off}
          >
            <WidgetConfigIntlProvider>
              <BiometricInteractionProvider isWidgetSetUp>
                <WidgetLock widgetId={widgetId}>
                  <WidgetSessionProvider>
                    <WidgetConfigContent widgetId={widgetId} />
                  </WidgetSessionProvider>
                </WidgetLock>
              </BiometricInteractionProvider>
            </WidgetConfigIntlProvider>
          </ObservabilityProvider>
        </SafeAreaProvider>
      </GestureHandlerRootView>
    </ThemeProvider>
  )
}

/**
 * Until the configuration is there this renders nothing, the lock included, so the components
 * below can format their texts from their first render.
 */
function WidgetConfigIntlProvider({ children }: { children: ReactNode }) {
  const config = useDisplayIntlConfig(getDeviceTimeZone())
  return config && <IntlProvider config={config}>{children}</IntlProvider>
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
