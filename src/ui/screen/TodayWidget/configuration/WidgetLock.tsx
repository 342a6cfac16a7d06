/*
 * Holds back the set-up until the user has passed the app lock. On mount, an effect runs `verify`
 * and gives its result to `finish`: success renders the children, and any other result cancels the
 * configuration. Until then a spinner shows inside the interaction host.
 */
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import { AppLogger } from '@/observability/AppLogger'
import { launchSplash } from '@/platform/launchSplash'
import { showLongSystemToast } from '@/platform/systemToast'
import { todayWidget } from '@/platform/todayWidget'
import { AppInteractionHost } from '@/security/biometrics/AppInteractionHost'
import { isExpectedError } from '@/security/biometrics/biometricErrors'
import {
  type BiometricInteractionActions,
  useBiometricInteractionActions,
} from '@/security/biometrics/BiometricInteractionContext'
import type { BiometricVerificationResult } from '@/security/biometrics/contracts'
import { setBiometricPromptMessage } from '@/security/biometrics/setBiometricPromptMessage'
import { unlockPrompt } from '@/security/biometrics/unlockPrompt'
import { mustPerformBiometricAuth } from '@/security/reauth/biometricRules'
import { initDevicePreferences } from '@/security/reauth/initDevicePreferences'
import { verifyLocalIdentity } from '@/security/reauth/verifyLocalIdentity'
import { useIntl } from '@wisp/intl'
import { configurationMessages as messages } from '../todayWidgetMessages'
import { LoadingView } from './WidgetConfigContent'

type Props = { widgetId: number; children: ReactNode }

/** With the app lock on, renders and loads nothing before the user is verified. A refusal cancels the set-up. */
export function WidgetLock({ widgetId, children }: Props) {
  const intl = useIntl()
  const { runVerification } = useBiometricInteractionActions()
  const [isOpen, setIsOpen] = useState(false)
  const prompt = intl.formatMessage(unlockPrompt)

  const verify = useEffectEvent((isCurrent: () => boolean) => {
    // Set before the verification starts, because that may show the prompt.
    setBiometricPromptMessage(prompt)
    return passAppLock(isCurrent, runVerification)
  })
  const finish = useEffectEvent((result: BiometricVerificationResult) => {
    if (result.success) return setIsOpen(true)
    // On this path the children never mount, so the splash is hidden here; after a success
    // `WidgetConfigContent` hides it.
    launchSplash.hide()
    // The app signs the user out when it is opened next.
    if (result.reason === 'enrollment_changed') showLongSystemToast(intl.formatMessage(messages.signIn))
    todayWidget.onWidgetConfigureCanceled(widgetId)
  })
  useEffect(() => {
    // Unmounting turns `isCurrent` false for the running verification and drops its result, so a
    // closed set-up is not cancelled a second time.
    let isMounted = true
    void verify(() => isMounted).then((result) => isMounted && finish(result))
    return () => void (isMounted = false)
  }, [])

  // Nothing sets `isOpen` back to false, so one success lasts until the set-up unmounts.
  if (isOpen) return children
  return (
    <AppInteractionHost visible recovery={false} accessibilityLabel={prompt}>
      <LoadingView />
    </AppInteractionHost>
  )
}

/** Never rejects. Shows no prompt if the lock is off, or was passed a moment ago. */
async function passAppLock(
  isCurrent: () => boolean,
  runVerification: BiometricInteractionActions['runVerification'],
): Promise<BiometricVerificationResult> {
  // The main root, which otherwise loads the preferences, may not be running.
  const { biometricAuthEnabled, lastBiometricAuthTime } = await initDevicePreferences()
  if (!biometricAuthEnabled || !mustPerformBiometricAuth(lastBiometricAuthTime)) return { success: true }
  // The lock asks once per mount, so the generation is fixed and only `isCurrent` can change.
  const owner = { generation: 0, isCurrent }
  try {
    return await runVerification({ owner, purpose: 'app-unlock' }, (steps) =>
      verifyLocalIdentity(isCurrent, steps),
    )
  } catch (error) {
    // Only unexpected errors are logged, but both kinds return a failure, which `finish` turns
    // into a cancellation.
    if (!isExpectedError(error)) AppLogger.error('[WidgetLock] Verification failed', error)
    return { success: false, reason: 'failed' }
  }
}
