/*
 * Wraps the sign-in and sign-up routes in the same modal stack with a single index screen,
 * differing in the title. The sign-in layout also sets the app's quick actions.
 */
import { useEffect } from 'react'
import createScreenOptions from '@/navigation/createScreenOptions'
import LumoStack from '@/navigation/LumoStack'
import { setMerchantQuickActions } from '@/navigation/quickActions/merchantQuickActions'
import { AppLogger } from '@/observability/AppLogger'
import LumoRootStackWrapper from '@/ui/flow/LumoRootStackWrapper'
import { useIntl } from '@wisp/intl'
import { authenticationMessages } from './authenticationMessages'

/** The layout of the sign-in and sign-up modals. */
export function AuthenticationLayout({ title }: { title: string }) {
  return (
    <LumoRootStackWrapper>
      <LumoStack initialRouteName="index" isModal>
        <LumoStack.Screen name="index" options={createScreenOptions({ title })} />
      </LumoStack>
    </LumoRootStackWrapper>
  )
}

export function SignUpLayout() {
  return <AuthenticationLayout title={useIntl().formatMessage(authenticationMessages.signUpTitle)} />
}

export function SignInLayout() {
  const intl = useIntl()
  // Runs on mount and again when intl changes, so the quick actions follow the current language. A
  // failure is logged and leaves the sign-in screen usable.
  useEffect(() => {
    setMerchantQuickActions(intl).catch((error: unknown) =>
      AppLogger.error('SignInLayout: failed to set quick actions', error),
    )
  }, [intl])
  return <AuthenticationLayout title={intl.formatMessage(authenticationMessages.signInTitle)} />
}
