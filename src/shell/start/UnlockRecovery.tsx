import { useState } from 'react'
import { StyleSheet } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import { AppLogger } from '@/observability/AppLogger'
import { useAuthActions } from '@/session/records/useSession'
import LumoButton from '@/ui/kit/LumoButton'
import { useIntl } from '@wisp/intl'
import { appLayoutMessages } from './appLayoutMessages'
import { StartupSplashShell } from './StartupSplashShell'

/** After an unlock that failed: another try, or out. */
export function UnlockRecovery({ retryAppUnlock }: { retryAppUnlock: () => Promise<boolean> }) {
  const intl = useIntl()
  const { signOut } = useAuthActions()
  const [isBusy, setIsBusy] = useState(false)

  const run = (step: () => Promise<unknown>) => {
    setIsBusy(true)
    step()
      .catch((error: unknown) => AppLogger.error('[BiometricAuth] Recovery failed', error))
      .finally(() => setIsBusy(false))
  }

  return (
    <StartupSplashShell contentContainerStyle={styles.content}>
      <LumoText typography="body.medium" color="color.text.onAction.primary" style={styles.text}>
        {intl.formatMessage(appLayoutMessages.unlockFailed)}
      </LumoText>
      <LumoButton
        testID="unlock-retry"
        size="large"
        type="secondary"
        label={intl.formatMessage(appLayoutMessages.unlock)}
        isLoading={isBusy}
        onPress={() => run(retryAppUnlock)}
      />
      <LumoButton
        testID="unlock-log-out"
        size="large"
        type="secondary"
        label={intl.formatMessage(appLayoutMessages.logOut)}
        enabled={!isBusy}
        onPress={() => run(signOut)}
      />
    </StartupSplashShell>
  )
}

const styles = StyleSheet.create({
  content: { alignItems: 'stretch', gap: spacing(2) },
  text: { textAlign: 'center' },
})
