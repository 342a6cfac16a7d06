/*
 * Publishes the launcher's shortcuts in an effect, which runs again when the `intl` object or the
 * user's cardholder-only status changes.
 */
import { useEffect } from 'react'
import { AppLogger } from '@/observability/AppLogger'
import { shortcuts } from '@/platform/shortcuts'
import { useIsCardholderOnlyUser } from '@/session/records/useSession'
import { useIntl } from '@wisp/intl'
import { setMerchantQuickActions } from './merchantQuickActions'

/** Keeps the launcher's shortcuts in the user's language. A cardholder-only user gets none. */
export function useExperienceQuickActions(): void {
  const intl = useIntl()
  const isCardholderOnly = useIsCardholderOnlyUser()
  useEffect(() => {
    // Sets an empty list instead of skipping the call, so that shortcuts published earlier do not
    // remain.
    const publishing = isCardholderOnly ? shortcuts.setItems([]) : setMerchantQuickActions(intl)
    publishing.catch((error: unknown) =>
      AppLogger.error('useExperienceQuickActions: failed to set items', error),
    )
  }, [intl, isCardholderOnly])
}
