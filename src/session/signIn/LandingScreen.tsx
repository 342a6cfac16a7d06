import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { StyleSheet, View, type ViewProps } from 'react-native'
import Animated, { FadeIn, ReduceMotion } from 'react-native-reanimated'
import { useAnalytics } from '@/analytics/useAnalytics'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import { MOTION } from '@/design-system/tokens2026/motion'
import { router } from '@/navigation/router'
import { endEarlyLanding } from '@/shell/launch/endEarlyLanding'
import { launch } from '@/shell/launch/launch'
import { useOptionalAppPhase } from '@/shell/phases/useOptionalAppPhase'
import { StartupSplashShell } from '@/shell/start/StartupSplashShell'
import { useIntl } from '@wisp/intl'
import { Authentication } from './Authentication'
import { authenticationMessages } from './authenticationMessages'
import { LandingPage, type WayIn } from './LandingPage'
import { landingMessages } from './landingMessages'
import { type SignedOutNoticeKind, useStoredSessionSignedOutNotice } from './setStoredSessionSignedOutNotice'
import { useInterruptedSignIn } from './useInterruptedSignIn'
import { useSignInPreload } from './useSignInPreload'

/** The landing page with all that hangs on it. A start often shows the bare page before this screen exists. */
export function LandingScreen() {
  const { formatMessage } = useIntl()
  const { track } = useAnalytics()
  const phase = useOptionalAppPhase()
  const isSignedOut = !phase || phase.kind === 'signed_out'
  const { isPreloading, handOverPage } = useSignInPreload(isSignedOut)
  const notice = useNotice()
  const isInterrupted = useInterruptedSignIn(phase?.kind)

  const choose = (wayIn: WayIn) => {
    if (wayIn === 'signIn') {
      handOverPage()
      router.push('/(signedOut)/(signIn)')
    } else {
      void track('create_account.tapped', {})
      router.push('/(signedOut)/(signUp)')
    }
  }
  const isContinued = useContinuedLanding(isSignedOut, choose)

  if (!isSignedOut) return <StartupSplashShell />
  const { lead, signIn, createAccount } = landingMessages
  return (
    <LandingPage
      texts={{
        lead: formatMessage(lead),
        signIn: formatMessage(signIn),
        createAccount: formatMessage(createAccount),
      }}
      onChoose={choose}
      notice={
        notice ? (
          <Notice {...notices[notice]} />
        ) : (
          isInterrupted && <Notice text={authenticationMessages.signInInterrupted} />
        )
      }
      Frame={isContinued ? View : ArrivingView}
    >
      {isPreloading && <Authentication type="signIn" preloadOnly />}
    </LandingPage>
  )
}

/** Takes over from the page that stood here while the app was loading, with what the person has tapped on it. */
function useContinuedLanding(isSignedOut: boolean, choose: (wayIn: WayIn) => void): boolean {
  const [isContinued] = useState(() => launch.getState().landing !== null)
  const chosen = useRef<WayIn | null>(null)
  // Not from under a finger, whose tap would be lost.
  const isDue = launch.useSelector(({ landing }) => !landing?.isTouched) && isSignedOut
  // Before the next frame, so that there are never two of them.
  useLayoutEffect(() => {
    if (isDue) chosen.current ??= endEarlyLanding()
  }, [isDue])
  const follow = useEffectEvent(() => {
    if (chosen.current) choose(chosen.current)
    chosen.current = null
  })
  // After the screen's own effects, which would begin to load the page that this hands over, and those of its stack:
  // until that has said where it stands, the sign-in would open in a second one.
  useEffect(() => {
    const timer = setTimeout(follow)
    return () => clearTimeout(timer)
  }, [isDue])
  return isContinued
}

/** Why the person was signed out. The record is for one showing; this screen keeps it for as long as it stands. */
function useNotice(): SignedOutNoticeKind | null {
  const { kind, clearNotice } = useStoredSessionSignedOutNotice()
  const [shown, setShown] = useState(kind)
  if (kind && kind !== shown) setShown(kind)
  useEffect(() => {
    if (kind) clearNotice()
  }, [kind, clearNotice])
  return shown
}

type NoticeProps = { text: (typeof landingMessages)['lead']; testID?: string }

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

const arrival = FadeIn.duration(MOTION.entrance.duration).reduceMotion(ReduceMotion.System)

const ArrivingView = (props: ViewProps) => <Animated.View {...props} entering={arrival} />

const styles = StyleSheet.create({ notice: { textAlign: 'center', marginBottom: spacing(3) } })
