import { useState } from 'react'
import { Platform } from 'react-native'
import { AppInteractionHost } from '@/security/biometrics/AppInteractionHost'
import { useBiometricInteractionSnapshot } from '@/security/biometrics/BiometricInteractionContext'
import { useIntl } from '@wisp/intl'
import { appLayoutMessages } from './appLayoutMessages'
import { UnlockRecovery } from './UnlockRecovery'

type UnlockCoverProps = {
  /** The launch ended without an unlock, even if no prompt was ever shown. */
  hasLaunchFailed: boolean
  isSignedOut: boolean
  retryAppUnlock: () => Promise<boolean>
}

/** Covers the whole app while a biometric prompt is pending, and offers a retry after a failure. */
export function UnlockCover({ hasLaunchFailed, isSignedOut, retryAppUnlock }: UnlockCoverProps) {
  const intl = useIntl()
  const { blocksInput, unlock } = useBiometricInteractionSnapshot()
  // The lock ends with the login, but the screens beneath stay mounted a little longer and must stay covered.
  const [isLeaving, setIsLeaving] = useState(false)
  if (isLeaving && isSignedOut) setIsLeaving(false)
  // A deferred intent does not cover the app: it is waiting for a screen that the user must be able to use.
  const isPending = unlock.kind === 'waiting' || unlock.kind === 'failed'
  const isRecovering = hasLaunchFailed || isLeaving || (isPending && unlock.backdrop === 'recovery')
  return (
    <AppInteractionHost
      visible={blocksInput || isRecovering}
      recovery={isRecovering && Platform.OS !== 'ios'}
      accessibilityLabel={intl.formatMessage(appLayoutMessages.unlockPrompt)}
    >
      {isRecovering && (
        <UnlockRecovery retryAppUnlock={retryAppUnlock} onLeave={() => setIsLeaving(!isSignedOut)} />
      )}
    </AppInteractionHost>
  )
}
