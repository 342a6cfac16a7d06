import { useState } from 'react'
import { AppInteractionHost } from '@/security/biometrics/AppInteractionHost'
import { useBiometricInteractionSnapshot } from '@/security/biometrics/BiometricInteractionContext'
import { useIntl } from '@wisp/intl'
import { appLayoutMessages } from './appLayoutMessages'
import { UnlockRecovery } from './UnlockRecovery'

type UnlockCoverProps = {
  /** The launch ended without an unlock, also when the lock never came to ask. */
  hasLaunchFailed: boolean
  isSignedOut: boolean
  retryAppUnlock: () => Promise<boolean>
}

/** Lies over the whole app while a biometric prompt is due, and offers another try after one that failed. */
export function UnlockCover({ hasLaunchFailed, isSignedOut, retryAppUnlock }: UnlockCoverProps) {
  const intl = useIntl()
  const { blocksInput, unlock } = useBiometricInteractionSnapshot()
  // The lock ends with the login, but the screens that it hides stay open a moment longer.
  const [isLeaving, setIsLeaving] = useState(false)
  if (isLeaving && isSignedOut) setIsLeaving(false)
  // A deferred intent waits for what lies beneath, which must stay in reach.
  const isPending = unlock.kind === 'waiting' || unlock.kind === 'failed'
  const isRecovering = hasLaunchFailed || isLeaving || (isPending && unlock.backdrop === 'recovery')
  return (
    <AppInteractionHost
      visible={blocksInput || isRecovering}
      recovery={isRecovering}
      accessibilityLabel={intl.formatMessage(appLayoutMessages.unlockPrompt)}
    >
      {isRecovering && (
        <UnlockRecovery retryAppUnlock={retryAppUnlock} onLeave={() => setIsLeaving(!isSignedOut)} />
      )}
    </AppInteractionHost>
  )
}
