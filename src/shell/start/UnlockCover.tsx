import { AppInteractionHost } from '@/security/biometrics/AppInteractionHost'
import { useBiometricInteractionSnapshot } from '@/security/biometrics/BiometricInteractionContext'
import { useIntl } from '@wisp/intl'
import { appLayoutMessages } from './appLayoutMessages'
import { UnlockRecovery } from './UnlockRecovery'

type UnlockCoverProps = {
  /** The launch ended without an unlock, also when the lock never came to ask. */
  hasLaunchFailed: boolean
  retryAppUnlock: () => Promise<boolean>
}

/** Lies over the whole app while a biometric prompt is due, and offers another try after one that failed. */
export function UnlockCover({ hasLaunchFailed, retryAppUnlock }: UnlockCoverProps) {
  const intl = useIntl()
  const { blocksInput, unlock } = useBiometricInteractionSnapshot()
  // A deferred intent waits for what lies beneath, which must stay in reach.
  const isPending = unlock.kind === 'waiting' || unlock.kind === 'failed'
  const isRecovering = hasLaunchFailed || (isPending && unlock.backdrop === 'recovery')
  return (
    <AppInteractionHost
      visible={blocksInput || isRecovering}
      recovery={isRecovering}
      accessibilityLabel={intl.formatMessage(appLayoutMessages.unlockPrompt)}
    >
      {isRecovering && <UnlockRecovery retryAppUnlock={retryAppUnlock} />}
    </AppInteractionHost>
  )
}
