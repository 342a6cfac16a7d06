/*
 * Draws the start-up page: the brand's colour, a centred logo and optional content at the foot.
 * The logo lies in a layer of its own behind the content, so neither pushes the other in the
 * normal layout. The two are tied together by the measured height of the foot, which reserves the
 * same height below the logo.
 */
import { type ReactNode, useState } from 'react'
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'
import { OverrideThemeProvider } from '@/design-system/theme/OverrideThemeProvider'
import { spacing } from '@/design-system/theme/spacing'
import { LumoStatusBar } from './LumoStatusBar'
import SplashScreen from './SplashScreen'
import { ZorvakLogo } from './ZorvakLogo'

type StartupSplashShellProps = {
  children?: ReactNode
  /** Moves with the logo. */
  behindLogo?: ReactNode
  /**
   * Applied after the default content style, so it can override it.
   */
  contentContainerStyle?: StyleProp<ViewStyle>
  testID?: string
  logoTestID?: string
  contentTestID?: string
}

export const startupLogoHeight = 48

/**
 * The first thing that a person sees, also before theme, language and session exist. The logo stands in the middle,
 * where the phone's own picture had it, until children at the foot need the place: large text on a small phone.
 */
export function StartupSplashShell({
  children,
  behindLogo,
  contentContainerStyle,
  testID,
  logoTestID,
  contentTestID,
}: StartupSplashShellProps) {
  // Zero until the first layout, which leaves the logo in the middle. The measured height includes
  // the foot's padding and bottom inset.
  const [footHeight, setFootHeight] = useState(0)
  return (
    <OverrideThemeProvider theme="light">
      <LumoStatusBar theme="light" />
      <SplashScreen>
        <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.fill}>
          <SafeAreaView edges={['top']} style={styles.page} testID={testID}>
            <View style={styles.logoLayer} testID={logoTestID}>
              <View style={styles.half} />
              <View style={styles.logo}>
                {behindLogo}
                <ZorvakLogo height={startupLogoHeight} fill="white" />
              </View>
              <View style={[styles.half, { minHeight: footHeight }]} />
            </View>
            <SafeAreaView
              edges={['bottom']}
              style={styles.foot}
              onLayout={({ nativeEvent }) => setFootHeight(nativeEvent.layout.height)}
            >
              <View style={[styles.content, contentContainerStyle]} testID={contentTestID}>
                {children}
              </View>
            </SafeAreaView>
          </SafeAreaView>
        </ScrollView>
      </SplashScreen>
    </OverrideThemeProvider>
  )
}

/**
 * The halves share what the logo leaves. In a layer 600 high, each gets 276. A foot of 200 changes
 * nothing, but one of 400 leaves 152 above the logo, which moves up. The page's top padding keeps
 * room for the logo above the foot, so when both no longer fit, the page grows and scrolls. The
 * logo layer takes no touches.
 */
const styles = StyleSheet.create({
  fill: { flexGrow: 1 },
  page: { flexGrow: 1, paddingTop: spacing(2) + startupLogoHeight },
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
