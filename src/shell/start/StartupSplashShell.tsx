import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'
import { OverrideThemeProvider } from '@/design-system/theme/OverrideThemeProvider'
import { spacing } from '@/design-system/theme/spacing'
import { LumoStatusBar } from './LumoStatusBar'
import SplashScreen from './SplashScreen'
import { ZorvakLogo } from './ZorvakLogo'

type StartupSplashShellProps = {
  children?: ReactNode
  contentContainerStyle?: StyleProp<ViewStyle>
  testID?: string
  logoTestID?: string
  contentTestID?: string
}

/** The first thing that a person sees, also before theme, language and session exist. Children stand at its foot. */
export function StartupSplashShell({
  children,
  contentContainerStyle,
  testID,
  logoTestID,
  contentTestID,
}: StartupSplashShellProps) {
  return (
    <OverrideThemeProvider theme="light">
      <LumoStatusBar theme="light" />
      <SplashScreen>
        <SafeAreaView edges={['top', 'bottom']} style={styles.screen} testID={testID}>
          <View style={styles.logo} testID={logoTestID}>
            <ZorvakLogo height={48} fill="white" />
          </View>
          <View style={[styles.content, contentContainerStyle]} testID={contentTestID}>
            {children}
          </View>
        </SafeAreaView>
      </SplashScreen>
    </OverrideThemeProvider>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, padding: spacing(2) },
  logo: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  content: {
    marginTop: 'auto',
    width: '100%',
    alignItems: 'center',
    paddingBottom: spacing(3),
    paddingHorizontal: spacing(2),
  },
})
