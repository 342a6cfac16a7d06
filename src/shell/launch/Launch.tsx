import { useDeferredValue, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context'
import { ThemeContext } from '@/design-system/theme/themeContext'
import { launchSplash } from '@/platform/launchSplash'
import { PhoneInsets } from '@/platform/phoneInsets'
import { LandingPage, type WayIn } from '@/session/signIn/LandingPage'
import { StartupSplashShell } from '../start/StartupSplashShell'
import { launch } from './launch'

const light = { theme: 'light', isDark: false } as const
const noInsets = { top: 0, right: 0, bottom: 0, left: 0 }

/** The root of everything: the app, and what stands in for it while it loads. */
export function Launch() {
  const { isDecided, landing, app } = launch.useSelector((state) => state)
  // The app's first drawing takes long, and must not hold up a finger on the landing page.
  const drawnApp = useDeferredValue(app)
  return (
    <View style={styles.fill}>
      {/* A screen reader would find the brand on both pages. */}
      <View style={styles.fill} aria-hidden={landing !== null}>
        {drawnApp}
      </View>
      {(landing || (isDecided && !drawnApp)) && (
        <View style={StyleSheet.absoluteFill}>
          <SafeAreaProvider initialMetrics={initialWindowMetrics} initialSafeAreaInsets={noInsets}>
            <PhoneInsets>
              <ThemeContext value={light}>
                {landing ? <EarlyLanding {...landing} /> : <StartupSplashShell />}
              </ThemeContext>
            </PhoneInsets>
          </SafeAreaProvider>
        </View>
      )}
    </View>
  )
}

type EarlyLandingProps = NonNullable<ReturnType<typeof launch.getState>['landing']>

function EarlyLanding({ texts, chosen }: EarlyLandingProps) {
  useEffect(() => launchSplash.hide(), [])
  const choose = (wayIn: WayIn) => launch.set({ ...launch.getState(), landing: { texts, chosen: wayIn } })
  const touch = (isTouched: boolean) => {
    const { landing, ...state } = launch.getState()
    if (landing) launch.set({ ...state, landing: { ...landing, isTouched } })
  }
  const press = () => touch(true)
  // A browser tells of the tap only after the finger has gone.
  const lift = () => void setTimeout(() => touch(false), 50)
  return (
    <View
      style={styles.fill}
      onTouchStart={press}
      onTouchEnd={lift}
      onTouchCancel={lift}
      onPointerDown={press} // a mouse
      onPointerUp={lift}
      onPointerLeave={lift}
    >
      <LandingPage texts={texts} isOpening={chosen !== null} onChoose={choose} />
    </View>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
