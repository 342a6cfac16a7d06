/*
 * Covers the app with a veil for as long as the phase is transitioning. Transition derives
 * everything it shows from that phase: a flip card or a merchant icon, a spinner and a status
 * text. The veil fades in on mount and fades out when the animation phase becomes hiding, and
 * useTransitionSteps receives the same phase alongside. Touches are blocked only during the
 * switching step.
 */
import { useSegments } from 'expo-router'
import { useEffect, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated'
import { withAlpha } from '@/design-system/classic/colorValues'
import LumoText from '@/design-system/classic/LumoText'
import { useSurfaceColor } from '@/design-system/classic/Surface'
import { closeOpenModals } from '@/design-system/modal/modalPresentation'
import { spacing } from '@/design-system/theme/spacing'
import { WindowOverlay } from '@/platform/windowOverlay'
import { MerchantIcon } from '@/ui/headers/MerchantIcon'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { useIntl } from '@wisp/intl'
import type { TransitioningPhase } from '../phase/AppPhase'
import { useAppPhase } from '../phase/AppStateContext'
import { AccountFlipCard, accountIconSize } from './AccountFlipCard'
import { switchingMessages } from './switchingMessages'
import { TRANSITION, useTransitionSteps } from './useTransitionSteps'

/** Covers the app with a progress overlay during a switch of account, environment or mode. */
export function SwitchingAccountOverlay() {
  const phase = useAppPhase()
  // Transition mounts when the phase becomes transitioning and unmounts when it ends, so the next
  // transition starts with a newly captured account and an opacity of 0.
  return phase.kind === 'transitioning' && <Transition phase={phase} />
}

function Transition({ phase }: { phase: TransitioningPhase }) {
  const { animationPhase, transitionKind, toAccount } = phase
  const surfaceColor = useSurfaceColor()
  // Captured at mount: on success, the phase holds the new session.
  const [from] = useState(() => findFromAccount(phase))
  const fade = useFade(animationPhase === 'hiding')
  const text = useTransitionText(phase)
  useTransitionSteps(phase)
  useEffect(closeOpenModals, [])

  // The switch may be waiting for the user's password.
  const segments: readonly string[] = useSegments()
  // This return has to stay below the hooks, which React must call in the same order on each
  // render. The fade and useTransitionSteps therefore keep running while the overlay is hidden for
  // reauthentication.
  if (segments.includes('reauthentication')) return null

  const isSwitching = animationPhase === 'switching'
  // An alpha of 230 / 255, about 0.9, lets a little of the app show through.
  const backgroundColor = withAlpha(surfaceColor, 230 / 255)
  // The spinner turns transparent instead of being removed, because the content is centred and the
  // icon above it would shift if the spinner's space were lost.
  return (
    <WindowOverlay blocksTouches={isSwitching}>
      <Animated.View style={[styles.veil, { backgroundColor }, fade]}>
        {transitionKind === 'test_mode_toggle' ? (
          <MerchantIcon account={from} size={accountIconSize} />
        ) : (
          <AccountFlipCard from={from} to={toAccount} isTurned={!isSwitching} />
        )}
        <LumoSpinner size="large" style={[styles.spinner, !isSwitching && styles.transparent]} />
        <View style={styles.foot}>
          <LumoText accessibilityLiveRegion="polite" typography="body.medium" color="color.text">
            {text}
          </LumoText>
        </View>
      </Animated.View>
    </WindowOverlay>
  )
}

/**
 * The account to leave is identified by its token. If none of the other accounts has that token,
 * the session's current account is used.
 */
function findFromAccount({ session, fromAccount }: TransitioningPhase) {
  return session.otherAccounts.find(({ token }) => token === fromAccount) ?? session.account
}

/**
 * Opacity rises from 0 to 1 over the appear time. Once isHiding is true, it holds for
 * beforeDisappearing and then falls to 0 over the disappear time, which leaves a moment to read
 * the final text.
 */
function useFade(isHiding: boolean) {
  const opacity = useSharedValue(0)
  useEffect(() => {
    const { appear, beforeDisappearing, disappear } = TRANSITION
    if (isHiding) opacity.set(withDelay(beforeDisappearing, withTiming(0, { duration: disappear })))
    else opacity.set(withTiming(1, { duration: appear }))
  }, [isHiding, opacity])
  return useAnimatedStyle(() => ({ opacity: opacity.get() }))
}

function useTransitionText({ animationPhase, transitionKind, toAccount }: TransitioningPhase): string {
  const { formatMessage } = useIntl()
  const isSwitching = animationPhase === 'switching'
  // One value fills two placeholders: nickname in the account text and name in the environment
  // texts. The keys passed below must match those in the messages.
  const name = toAccount?.nickname ?? ''
  const { switchingAccounts, switchedTo, switchingEnvironment, switchedEnvironment } = switchingMessages
  switch (transitionKind) {
    case 'account_switch':
      return isSwitching ? formatMessage(switchingAccounts) : formatMessage(switchedTo, { nickname: name })
    case 'environment_switch':
      return formatMessage(isSwitching ? switchingEnvironment : switchedEnvironment, { name })
    case 'test_mode_toggle':
      return isSwitching ? formatMessage(switchingMessages.togglingTestMode) : ''
  }
}

const styles = StyleSheet.create({
  // Only browsers blur what lies behind an element.
  veil: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backdropFilter: 'blur(16px)',
  } as ViewStyle,
  spinner: { marginTop: spacing(4) },
  transparent: { opacity: 0 },
  foot: { position: 'absolute', bottom: spacing(10), width: '100%', alignItems: 'center' },
})
