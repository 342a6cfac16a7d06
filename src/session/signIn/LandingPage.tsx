import type { ComponentType, ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View, type ViewProps } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import { startupLogoHeight, StartupSplashShell } from '@/shell/start/StartupSplashShell'
import LumoPressableText from '@/ui/kit/LumoPressableText'
import LumoRoundedButton from '@/ui/kit/LumoRoundedButton'
import { LedgerLines } from './LedgerLines'

export type WayIn = 'signIn' | 'createAccount'

export type LandingTexts = Record<WayIn | 'lead', string>

type LandingPageProps = {
  texts: LandingTexts
  onChoose: (wayIn: WayIn) => void
  /** A tap has been taken, and what it opens is on its way. */
  isOpening?: boolean
  /** Why the person is here again, in place of the lead. */
  notice?: ReactNode
  /** Holds the words and buttons. */
  Frame?: ComponentType<ViewProps>
  /** Lies unseen beneath the page. */
  children?: ReactNode
}

/**
 * Who we are, and the two ways in. It is drawn before the rest of the app has loaded, so it may import nothing that
 * brings the rest along.
 */
export function LandingPage({
  texts,
  onChoose,
  isOpening,
  notice,
  Frame = View,
  children,
}: LandingPageProps) {
  const { height } = useWindowDimensions()
  const { bottom } = useSafeAreaInsets()
  return (
    <StartupSplashShell behindLogo={<LedgerLines />} contentContainerStyle={styles.page}>
      {children}
      <Frame
        style={[styles.lowerHalf, { minHeight: (height - startupLogoHeight) / 2 - bottom - spacing(4) }]}
      >
        <View style={styles.lead}>
          <LumoText typography="heading.large" color="color.text.onAction.primary" accessibilityRole="header">
            Tillbook
          </LumoText>
          {!notice && (
            <LumoText typography="body.medium" color="color.text.onAction.primary" style={styles.text}>
              {texts.lead}
            </LumoText>
          )}
        </View>
        {notice}
        <LumoRoundedButton
          testID="sign-in-button"
          type="secondary"
          size="large"
          label={texts.signIn}
          style={[styles.button, isOpening && styles.opening]}
          onPress={() => onChoose('signIn')}
        />
        <LumoPressableText
          testID="sign-up-button"
          typography="label.large.emphasized"
          color="color.text.onAction.primary"
          colorPressed="color.text.onAction.primary.pressed"
          style={[styles.textButton, isOpening && styles.opening]}
          textStyle={styles.centred}
          onPress={() => onChoose('createAccount')}
        >
          {texts.createAccount}
        </LumoPressableText>
      </Frame>
    </StartupSplashShell>
  )
}

const styles = StyleSheet.create({
  page: { paddingBottom: 0 },
  // The name follows beneath the logo, the buttons stand at the foot.
  lowerHalf: { width: '100%', alignItems: 'center' },
  lead: {
    flexGrow: 1,
    alignItems: 'center',
    gap: spacing(1),
    paddingTop: spacing(3),
    paddingBottom: spacing(3),
  },
  text: { textAlign: 'center', maxWidth: 280 },
  button: { width: '100%', maxWidth: 480 },
  textButton: { minHeight: 44, justifyContent: 'center', marginTop: spacing(1) },
  opening: { opacity: 0.6 },
  centred: { textAlign: 'center' },
})
