/*
 * Shows the brand with buttons to sign in or create an account while no user is signed in, and a
 * bare splash shell in any other phase. Meanwhile useSignInPreload decides whether a preload-only
 * Authentication is mounted, and the sign-in button hands that page over before navigating.
 * Beneath the name stands one of three texts: the reason for a sign-out, else a note that sign-in
 * was interrupted, else the lead.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import Animated, { FadeIn, ReduceMotion } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useAnalytics } from '@/analytics/useAnalytics'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import { MOTION } from '@/design-system/tokens2026/motion'
import { router } from '@/navigation/router'
import LumoPressableText from '@/ui/kit/LumoPressableText'
import LumoRoundedButton from '@/ui/kit/LumoRoundedButton'
import { startupLogoHeight, StartupSplashShell } from '@/ui/kit/splash/StartupSplashShell'
import { useIntl } from '@wisp/intl'
import { useOptionalAppPhase } from '../phase/AppStateContext'
import { Authentication } from './Authentication'
import { authenticationMessages } from './authenticationMessages'
import { landingMessages } from './landingMessages'
import { LedgerLines } from './LedgerLines'
import { type SignedOutNoticeKind, useStoredSessionSignedOutNotice } from './setStoredSessionSignedOutNotice'
import { useInterruptedSignIn } from './useInterruptedSignIn'
import { useSignInPreload } from './useSignInPreload'

/** The first screen when signed out: the brand, and buttons to sign in or create an account. */
export function LandingScreen() {
  const intl = useIntl()
  const { track } = useAnalytics()
  const phase = useOptionalAppPhase()
  // Without a phase the user counts as signed out, so the screen also works where no app phase is
  // provided.
  const isSignedOut = !phase || phase.kind === 'signed_out'
  const { isPreloading, handOverPage } = useSignInPreload(isSignedOut)
  const notice = useNotice()
  const isInterrupted = useInterruptedSignIn(phase?.kind)
  // The lower part is at least half the height the logo leaves, less the bottom inset and a
  // margin. If the window were 800 high, the logo 100 and the inset 34, that would be 316 less
  // spacing(4).
  const { height } = useWindowDimensions()
  const { bottom } = useSafeAreaInsets()

  const signIn = () => {
    // Comes before the push, so that the preloaded page is given up by the time the sign-in screen
    // wants it.
    handOverPage()
    router.push('/(signedOut)/(signIn)')
  }
  const createAccount = () => {
    // Not awaited, so navigation does not wait for the event to be sent.
    void track('create_account.tapped', {})
    router.push('/(signedOut)/(signUp)')
  }

  // Stands after the hooks, since React needs them to run in the same order on every render.
  if (!isSignedOut) return <StartupSplashShell />
  return (
    <StartupSplashShell behindLogo={<LedgerLines />} contentContainerStyle={styles.page}>
      {isPreloading && <Authentication type="signIn" preloadOnly />}
      <Animated.View
        entering={arrival}
        style={[styles.lowerHalf, { minHeight: (height - startupLogoHeight) / 2 - bottom - spacing(4) }]}
      >
        <View style={styles.lead}>
          <LumoText typography="heading.large" color="color.text.onAction.primary" accessibilityRole="header">
            Tillbook
          </LumoText>
          {!notice && !isInterrupted && (
            <LumoText typography="body.medium" color="color.text.onAction.primary" style={styles.text}>
              {intl.formatMessage(landingMessages.lead)}
            </LumoText>
          )}
        </View>
        {notice && <Notice {...notices[notice]} />}
        {isInterrupted && !notice && <Notice text={authenticationMessages.signInInterrupted} />}
        <LumoRoundedButton
          testID="sign-in-button"
          type="secondary"
          size="large"
          label={intl.formatMessage(landingMessages.signIn)}
          style={styles.button}
          onPress={signIn}
        />
        <LumoPressableText
          testID="sign-up-button"
          typography="label.large.emphasized"
          color="color.text.onAction.primary"
          colorPressed="color.text.onAction.primary.pressed"
          style={styles.textButton}
          textStyle={styles.centred}
          onPress={createAccount}
        >
          {intl.formatMessage(landingMessages.createAccount)}
        </LumoPressableText>
      </Animated.View>
    </StartupSplashShell>
  )
}

/** Why the user was signed out. The stored notice is cleared once read; this screen keeps it while mounted. */
function useNotice(): SignedOutNoticeKind | null {
  const { kind, clearNotice } = useStoredSessionSignedOutNotice()
  const [shown, setShown] = useState(kind)
  // Keeps the last kind seen: when clearing turns kind to null, shown stays as it was. A new kind
  // is taken over during render, so React renders again at once, and the comparison with shown
  // stops that from looping.
  if (kind && kind !== shown) setShown(kind)
  // Clearing changes state outside this component, so it has to wait for an effect and may not
  // happen during render.
  useEffect(() => {
    if (kind) clearNotice()
  }, [kind, clearNotice])
  return shown
}

/**
 * testID is optional because the note about an interrupted sign-in passes none.
 */
type NoticeProps = { text: (typeof landingMessages)['lead']; testID?: string }

/**
 * The Record type makes a new notice kind a compile error until it is given a text here.
 */
const notices: Record<SignedOutNoticeKind, NoticeProps> = {
  saved_session_invalid: {
    text: landingMessages.savedSessionInvalid,
    testID: 'saved-session-invalid-message',
  },
  biometric_enrollment_changed: {
    text: landingMessages.biometricEnrollmentChanged,
    testID: 'biometric-enrollment-changed-message',
  },
}

/**
 * The polite live region lets Android's screen reader announce the text without cutting off
 * current speech.
 */
function Notice({ text, testID }: NoticeProps) {
  const { formatMessage } = useIntl()
  return (
    <LumoText
      testID={testID}
      accessibilityLiveRegion="polite"
      typography="body.medium"
      color="color.text.onAction.primary"
      style={styles.notice}
    >
      {formatMessage(text)}
    </LumoText>
  )
}

/**
 * Built once, outside the component, as it depends on no props. With reduced motion switched on in
 * the system settings, the fade is skipped.
 */
const arrival = FadeIn.duration(MOTION.entrance.duration).reduceMotion(ReduceMotion.System)

/**
 * The lead's flexGrow takes up the spare height, which is what pushes the buttons to the foot.
 */
const styles = StyleSheet.create({
  page: { paddingBottom: 0 },
  // The name is below the logo, and the buttons are at the bottom.
  lowerHalf: { width: '100%', alignItems: 'center' },
  lead: {
    flexGrow: 1,
    alignItems: 'center',
    gap: spacing(1),
    paddingTop: spacing(3),
    paddingBottom: spacing(3),
  },
  text: { textAlign: 'center', maxWidth: 280 },
  notice: { textAlign: 'center', marginBottom: spacing(3) },
  button: { width: '100%', maxWidth: 480 },
  textButton: { minHeight: 44, justifyContent: 'center', marginTop: spacing(1) },
  centred: { textAlign: 'center' },
})
