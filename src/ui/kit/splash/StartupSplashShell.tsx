import { type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { OverrideThemeProvider } from '@/design-system/theme/OverrideThemeProvider'
import { spacing } from '@/design-system/theme/spacing'
import { LumoStatusBar } from './LumoStatusBar'
import SplashScreen from './SplashScreen'
import { ZorvakLogo } from './ZorvakLogo'

type StartupSplashShellProps = {
  children?: ReactNode
  /** Moves with the logo. */
  behindLogo?: ReactNode
  contentContainerStyle?: StyleProp<ViewStyle>
  testID?: string
  logoTestID?: string
  contentTestID?: string
}

export const startupLogoHeight = 48

/**
 * The first screen the user sees; it works before the theme, language and session are available. The logo is centred,
 * matching the native splash screen, unless the footer content needs the space (large text on a small phone).
 */
export function StartupSplashShell({
  children,
  behindLogo,
  contentContainerStyle,
  testID,
  logoTestID,
  contentTestID,
}: StartupSplashShellProps) {
  const { top, bottom } = useSafeAreaInsets()
  const foot = useRef<View>(null)
  const [footHeight, setFootHeight] = useState(0)
  // Measure before the first paint, or the logo would jump when one splash page replaces another.
  useLayoutEffect(() => setFootHeight(foot.current?.offsetHeight ?? 0), [])
  return (
    <OverrideThemeProvider theme="light">
      <LumoStatusBar theme="light" />
      <SplashScreen>
        <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.fill}>
          <View style={[styles.page, { paddingTop: spacing(2) + startupLogoHeight + top }]} testID={testID}>
            <View style={styles.logoLayer} testID={logoTestID}>
              <View style={styles.half} />
              <View style={styles.logo}>
                {behindLogo}
                <ZorvakLogo height={startupLogoHeight} fill="white" />
              </View>
              <View style={[styles.half, { minHeight: footHeight }]} />
            </View>
            <View
              ref={foot}
              style={[styles.foot, { paddingBottom: spacing(2) + bottom }]}
              onLayout={({ nativeEvent }) => setFootHeight(nativeEvent.layout.height)}
            >
              <View style={[styles.content, contentContainerStyle]} testID={contentTestID}>
                {children}
              </View>
            </View>
          </View>
        </ScrollView>
      </SplashScreen>
    </OverrideThemeProvider>
  )
}

const styles = StyleSheet.create({
  fill: { flexGrow: 1 },
  page: { flexGrow: 1 },
  logoLayer: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  half: { flexGrow: 1, flexBasis: 0 },
  logo: { alignItems: 'center' },
  foot: { marginTop: 'auto', padding: spacing(2) },
  content: {
    width: '100%',
    alignItems: 'center',
    paddingBottom: spacing(3),
    paddingHorizontal: spacing(2),
  },
})
