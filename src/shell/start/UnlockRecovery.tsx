/*
 * Offers the two ways on after an unlock has failed, over the startup splash: try again or sign
 * out. Both go through run, which owns the one busy flag, so neither can be started while the
 * other is pending. Success is not handled here: the component only calls its props and signOut,
 * and whoever renders it decides when it goes away.
 */
import { useEffect, useState } from 'react'
import { Keyboard, StyleSheet } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import { AppLogger } from '@/observability/AppLogger'
import { useAuthActions } from '@/session/records/useSession'
import LumoPressableText from '@/ui/kit/LumoPressableText'
import LumoRoundedButton from '@/ui/kit/LumoRoundedButton'
import { StartupSplashShell } from '@/ui/kit/splash/StartupSplashShell'
import { useIntl } from '@wisp/intl'
import { appLayoutMessages } from './appLayoutMessages'

type UnlockRecoveryProps = {
  /**
   * The boolean is not read here, so a retry that resolves to false just makes the buttons usable
   * again.
   */
  retryAppUnlock: () => Promise<boolean>
  /** Called when the user chooses to sign out, before the sign-out starts. */
  onLeave: () => void
}

/** Shown after a failed unlock: retry or sign out. */
export function UnlockRecovery({ retryAppUnlock, onLeave }: UnlockRecoveryProps) {
  const intl = useIntl()
  const { signOut } = useAuthActions()
  const [isBusy, setIsBusy] = useState(false)
  // On iOS, a field beneath the cover keeps its keyboard, which would hide the buttons.
  useEffect(() => Keyboard.dismiss(), [])

  // Marks the screen busy until the step settles. A rejection ends in the log, and since finally
  // comes after catch, the buttons return after a failure too.
  const run = (step: () => Promise<unknown>) => {
    setIsBusy(true)
    step()
      .catch((error: unknown) => AppLogger.error('[BiometricAuth] Recovery failed', error))
      .finally(() => setIsBusy(false))
  }

  // If signing out fails, onLeave has already been called and is not undone.
  const leave = () => {
    onLeave()
    run(signOut)
  }

  return (
    <StartupSplashShell>
      <LumoText typography="body.medium" color="color.text.onAction.primary" style={styles.text}>
        {intl.formatMessage(appLayoutMessages.unlockFailed)}
      </LumoText>
      <LumoRoundedButton
        testID="unlock-retry"
        size="large"
        label={intl.formatMessage(appLayoutMessages.unlock)}
        style={[styles.button, isBusy && styles.busy]}
        onPress={isBusy ? undefined : () => run(retryAppUnlock)}
      />
      <LumoPressableText
        testID="unlock-log-out"
        typography="label.large.emphasized"
        color="color.text.onAction.primary"
        colorPressed="color.text.onAction.primary.pressed"
        colorDisabled="color.text.onAction.primary"
        disabled={isBusy}
        style={styles.textButton}
        textStyle={styles.centred}
        onPress={leave}
      >
        {intl.formatMessage(appLayoutMessages.logOut)}
      </LumoPressableText>
    </StartupSplashShell>
  )
}

const styles = StyleSheet.create({
  text: { textAlign: 'center', marginBottom: spacing(3) },
  centred: { textAlign: 'center' },
  button: { width: '100%' },
  busy: { opacity: 0.72 },
  textButton: { minHeight: 44, justifyContent: 'center', marginTop: spacing(1) },
})
