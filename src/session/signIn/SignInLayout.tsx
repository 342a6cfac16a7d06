import { useEffect } from 'react'
import { setMerchantQuickActions } from '@/navigation/quickActions/setMerchantQuickActions'
import { AppLogger } from '@/observability/AppLogger'
import { useIntl } from '@wisp/intl'
import { authenticationMessages } from './authenticationMessages'
import { AuthenticationLayout } from './AuthenticationLayout'

export function SignInLayout() {
  const intl = useIntl()
  useEffect(() => {
    setMerchantQuickActions(intl).catch((error: unknown) =>
      AppLogger.error('SignInLayout: failed to set quick actions', error),
    )
  }, [intl])
  return <AuthenticationLayout title={intl.formatMessage(authenticationMessages.signInTitle)} />
}
