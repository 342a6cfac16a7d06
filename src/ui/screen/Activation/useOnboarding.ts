/*
 * Opens the onboarding form on request and closes it again. A start gets the publishable key,
 * initialises the native payments SDK, builds or reuses the instance and only then makes the form
 * visible. The key and instance outlive the form, so a second start is shorter. Closing refreshes
 * the account, since the form may have changed it.
 */
import { randomUUID } from 'expo-crypto'
import { useRef, useState } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import showToast from '@/design-system/toast/showToast'
import { AppLogger } from '@/observability/AppLogger'
import { paymentsSdk } from '@/platform/paymentsSdk'
import { useAuthActions } from '@/session/records/useSession'
import { useIntl } from '@wisp/intl'
import { activationMessages } from './activationMessages'
import { loadPlexaAndInitialize, type PlexaInstance } from './embedded/plexaInstance'
import { useFetchPublishableKey, usePlexaOptions } from './embedded/usePlexaAndInitialize'

/** Starts and ends the form for the business's details. */
export function useOnboarding() {
  const intl = useIntl()
  const { track } = useAnalytics()
  const { refreshAccount } = useAuthActions()
  const fetchPublishableKey = useFetchPublishableKey()
  const options = usePlexaOptions()
  const [flowId, setFlowId] = useState('')
  const [isStarting, setIsStarting] = useState(false)
  const [isVisible, setIsVisible] = useState(false)
  const [loaded, setLoaded] = useState<{ publishableKey: string; plexaInstance: PlexaInstance }>()
  // A ref, because a second tap can come before the render that would show it new state.
  const isBusy = useRef(false)

  const start = async () => {
    // Fetched until one start has stored it, then reused for as long as the screen stays mounted.
    const publishableKey = loaded?.publishableKey ?? (await fetchPublishableKey())
    // The fetch gives "" for an account without a key. Throwing sends that case to the same log
    // and toast as a failed request.
    if (!publishableKey) throw new Error('The account has no publishable key')
    paymentsSdk.initZorvak({
      publishableKey,
      zorvakAccountId: options.overrides.merchantId,
      urlScheme: 'zorvak',
    })
    void track('session.native_sdk_reinitialized', { key_type: 'pk', source: 'activation_onboarding' })
    // A reauthentication replaces the session key, and the instance holds a copy of it.
    if (loaded?.plexaInstance.overrides.apiKey !== options.overrides.apiKey) {
      setLoaded({ publishableKey, plexaInstance: loadPlexaAndInitialize({ ...options, publishableKey }) })
    }
    // Comes last, so a start that throws on the way leaves the form closed.
    setIsVisible(true)
  }

  const handleStartOnboarding = async () => {
    if (isBusy.current) return
    isBusy.current = true
    void track('account_activation.business_details_opened')
    // Each attempt gets its own id, which tells the events of a reopened form apart.
    setFlowId(randomUUID())
    setIsStarting(true)
    // Catching here lets the two resets below run after a failure too, so the user can try again.
    await start().catch((error: unknown) => {
      AppLogger.error('[EmbeddedComponent] Failed to start onboarding', error)
      showToast('error', intl.formatMessage(activationMessages.onboardingLoadError))
    })
    setIsStarting(false)
    isBusy.current = false
  }

  const handleExit = () => {
    setIsVisible(false)
    void refreshAccount()
  }

  return {
    flowId,
    isStarting,
    isVisible,
    plexaInstance: loaded?.plexaInstance,
    handleStartOnboarding,
    handleExit,
  }
}
