/*
 * Runs the "enable" action: it asks for location access, then leads to the instructions or the
 * completion route. The feature flag skips the guide, and a missing or failing native guide falls
 * back to the app's own instructions.
 */
import { useState } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import { router } from '@/navigation/router'
import { AppLogger } from '@/observability/AppLogger'
import { locationPermission } from '@/platform/locationPermission'
import { ProximityReaderDiscovery } from '@/platform/proximityReaderDiscovery'
import { useHasFeatureFlag } from '@/session/access/useHasFeatureFlag'
import { useLocationAccess } from '../useLocationAccess'

const instructions = '/(signedIn)/(merchant_root)/tapToPayOnboarding/instructions'
const completion = '/(signedIn)/(merchant_root)/tapToPayOnboarding/complete'

/** Obtains the location permission, then shows the platform's guide or the app's own. */
export function useEnableTapToPay() {
  const { track } = useAnalytics()
  const isGuideDisabled = useHasFeatureFlag('ivro_mobile_disable_tap_to_pay_onboarding_education')
  const [isLoading, setIsLoading] = useState(false)
  const location = useLocationAccess(async () => (await locationPermission.request()).status)

  const showGuide = async () => {
    if (isGuideDisabled) return router.replace(completion)
    if (!ProximityReaderDiscovery.isAvailable()) {
      void track('tap_to_pay_onboarding.instructions_fallback_shown', { reason: 'android' })
      // `push` keeps the current screen in the history, whereas the `replace` calls remove it.
      return router.push(instructions)
    }
    try {
      // Completion is reached only after this promise resolves. A rejection is handled here and
      // does not reach the caller's catch.
      await ProximityReaderDiscovery.showHowToTapContent()
    } catch (error) {
      AppLogger.error('ProximityReaderDiscovery failed', error)
      void track('tap_to_pay_onboarding.instructions_fallback_shown', { reason: 'native_error' })
      return router.replace(instructions)
    }
    void track('tap_to_pay_onboarding.instructions_native_success')
    router.replace(completion)
  }

  const handleEnableTapToPay = async () => {
    void track('tap_to_pay_onboarding.onboarding_enable_clicked', { source: 'detail' })
    setIsLoading(true)
    try {
      // Any status other than `granted` ends the action without navigation.
      if ((await location.request()) === 'granted') await showGuide()
    } catch (error) {
      AppLogger.error('Error enabling Tap to Pay', error)
    }
    // Runs after success, refusal and failure alike, since the catch does not rethrow.
    setIsLoading(false)
  }

  return { isLoading, handleEnableTapToPay, locationDialog: location.dialog }
}
