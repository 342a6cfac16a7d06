import { type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import { AppLogger } from '@/observability/AppLogger'
import { launchSplash } from '@/platform/launchSplash'
import { showLongSystemToast } from '@/platform/systemToast'
import { todayWidget } from '@/platform/todayWidget'
import { AppInteractionHost } from '@/security/biometrics/AppInteractionHost'
import { isExpectedError } from '@/security/biometrics/biometricErrors'
import { useBiometricInteractionActions } from '@/security/biometrics/BiometricInteractionContext'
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

  const verify = async (isCurrent: () => boolean): Promise<BiometricVerificationResult> => {
    // The main root, which otherwise loads the preferences, may not be running.
    const { biometricAuthEnabled, lastBiometricAuthTime } = await initDevicePreferences()
    if (!biometricAuthEnabled || !mustPerformBiometricAuth(lastBiometricAuthTime)) return { success: true }
    setBiometricPromptMessage(prompt)
    const owner = { generation: 0, isCurrent }
    return runVerification({ owner, purpose: 'app-unlock' }, (steps) => verifyLocalIdentity(isCurrent, steps))
  }

  const unlock = useEffectEvent(async (isCurrent: () => boolean) => {
    const result = await verify(isCurrent).catch((error: unknown) => {
      if (!isExpectedError(error)) AppLogger.error('[WidgetLock] Verification failed', error)
      return { success: false, reason: 'failed' } as const
    })
    if (!isCurrent()) return
    if (result.success) return setIsOpen(true)
    launchSplash.hide()
    // The app signs the user out when it is opened next.
    if (result.reason === 'enrollment_changed') showLongSystemToast(intl.formatMessage(messages.signIn))
    todayWidget.onWidgetConfigureCanceled(widgetId)
  })
  useEffect(() => {
    let isMounted = true
    void unlock(() => isMounted)
    return () => void (isMounted = false)
  }, [])

  if (isOpen) return children
  return (
    <AppInteractionHost visible recovery={false} accessibilityLabel={prompt}>
      <LoadingView />
    </AppInteractionHost>
  )
}
